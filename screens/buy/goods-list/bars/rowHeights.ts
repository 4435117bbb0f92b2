/** The drop-downs hang 70 and 100 points below the header, so these three must add up to that. */
export const ROW_HEIGHTS = { tabs: 36, filterBar: 34, chips: 30 };
