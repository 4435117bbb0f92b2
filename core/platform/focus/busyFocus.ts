/** Returns the focus to a button that was disabled while busy. Only needed in a browser, which takes it away. */
export function useFocusAfterwards(_isBusy: boolean) {}
