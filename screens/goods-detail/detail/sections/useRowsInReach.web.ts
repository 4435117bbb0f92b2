/** A browser sees for itself which pictures are near. */
export const useRowsInReach = (_rowHeight: number) => ({ frame: {}, isInReach: (_row: number) => true });
