/** A phone's covered screens keep their place by themselves. */
export function keepCoveredScreensLaidOut() {}
