/** Browsers load far-off pictures lazily by themselves. */
export const useRowsInReach = (_rowHeight: number) => ({ frame: {}, isInReach: (_row: number) => true });
