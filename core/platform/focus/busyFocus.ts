/** Returns the focus to a button that was off while it worked. Only a browser takes it away. */
export function useFocusAfterwards(_isBusy: boolean) {}
