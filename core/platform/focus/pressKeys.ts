/** Lets the keyboard press every kind of control. Only a browser needs the help. */
export function listenToPressKeys() {}
