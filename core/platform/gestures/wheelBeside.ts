/** On a phone nothing lies beside the app. */
export function followWheelBeside() {}
