/** Sizes are in pixels here, which the browser's font setting does not enlarge. */
export function turnFontScalingOff() {}
