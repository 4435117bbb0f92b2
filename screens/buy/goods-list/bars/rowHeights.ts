/** The first two must add up to 70 and all three to 100, where `sheetOffsets.ts` hangs the drop-downs. */
export const ROW_HEIGHTS = { tabs: 36, filterBar: 34, chips: 30 };
