/** Spread on the button. */
export const leadsOn = {};

/**
 * Moves the focus from a button that has been turned off to the field beside it, also when a dialog gives it back. Only
 * a browser would lose it.
 */
export function useFocusOnwards(_isOff: boolean) {}
