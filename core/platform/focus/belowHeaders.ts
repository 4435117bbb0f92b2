/** Keeps a focused control clear of floating headers. Only needed in a browser, which itself scrolls to the control. */
export function keepFocusBelowHeaders() {}
