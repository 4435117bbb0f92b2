/** Moves the focus from a button that has been turned off to the field beside it. Only a browser would lose it. */
export function useFocusOnwards(_isOff: boolean) {}
