/** Phones keep the scroll positions in a covered screen by themselves. */
export function keepCoveredScreensLaidOut() {}
