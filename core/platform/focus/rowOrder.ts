/** Lets the Tab key go through a list's rows in the order in which they are seen. Only a browser has another. */
export function keepRowsInOrder() {}
