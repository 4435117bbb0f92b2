/** Names the row at a place of a list. A key stays with its row as the list changes; a row without one has its place. */
export type KeyAt = (index: number) => string;

export interface RowFocus {
  onFocus?: (event: { target: unknown; currentTarget: unknown }) => void;
  onCommitLayoutEffect?: () => void;
}

/** Lets no key press what a list has put in the place of the focused control. Only a browser has such a focus. */
export const useRowFocus = (_keyAt: KeyAt): RowFocus => ({});
