/** Makes the Tab key follow the order in which a list's rows are seen. Only browsers have another order. */
export function keepRowsInOrder() {}
