/** On a phone a drag takes the touch away from what lies under it, so no press follows. */
export function swallowNextClick() {}
