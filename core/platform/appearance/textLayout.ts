/** A phone's own rules need no help. */
export function layTextsOutAsOnPhones() {}
