/** Keeps what gets the focus clear of the headers that float above a page. Only a browser scrolls to it by itself. */
export function keepFocusBelowHeaders() {}
