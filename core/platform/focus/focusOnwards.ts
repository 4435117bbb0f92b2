/** Spread on the button. */
export const leadsOn = {};

/**
 * Moves the focus from a disabled button to the field beside it. Also does so when a dialog has returned the focus to
 * that button. Only needed in a browser, which would lose the focus.
 */
export function useFocusOnwards(_isOff: boolean) {}
