/** Whether paging needs arrows to click, because there may be no finger to swipe with. */
export const hasPointer: boolean = false;

/** Reports the left and right arrow keys as -1 and 1. Phones have none. */
export function useArrowKeys(_onStep: (step: -1 | 1) => void) {}
