/**
 * The key of the row at this index. A key stays with its row when the list changes. If a row has no key, returns its
 * index.
 */
export type KeyAt = (index: number) => string;

export interface RowFocus {
  onFocus?: (event: { target: unknown; currentTarget: unknown }) => void;
  onCommitLayoutEffect?: () => void;
}

/**
 * Keeps a key from pressing a control that a list has put in the place of the focused one. Only needed in a browser,
 * since phones have no such focus.
 */
export const useRowFocus = (_keyAt: KeyAt): RowFocus => ({});
