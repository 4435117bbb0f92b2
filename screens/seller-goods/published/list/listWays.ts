/** The points in which the three lists of published goods differ. */
export interface ListWays {
  /** Game coins can be put on top. */
  topsCoins: boolean;
  /** Says why a review has failed, and why the platform took goods off the shelf. */
  showsFailRemark: boolean;
  /** Uses the shelf's operations that take a list of goods. */
  shelvesByList: boolean;
  returnsToTop: boolean;
  /** Lies above a list, which must hear of what is done here. */
  tellsLists: boolean;
  /** Goes back to an open form for the same goods. */
  returnsToForm: boolean;
  /** How soon a form can be asked for again. */
  editWaitMs: number;
  /** The first tap beside the keyboard only closes it; otherwise dragging does, and taps are taken. */
  tapsCloseKeyboard: boolean;
}

export const TABBED: ListWays = {
  topsCoins: false,
  showsFailRemark: true,
  shelvesByList: false,
  returnsToTop: true,
  tellsLists: false,
  returnsToForm: false,
  editWaitMs: 1000,
  tapsCloseKeyboard: false,
};

export const SEARCH: ListWays = {
  topsCoins: true,
  showsFailRemark: true,
  shelvesByList: true,
  returnsToTop: false,
  tellsLists: true,
  returnsToForm: true,
  editWaitMs: 0,
  tapsCloseKeyboard: true,
};

export const SINGLE_SCREEN: ListWays = {
  ...TABBED,
  topsCoins: true,
  showsFailRemark: false,
  returnsToForm: true,
  editWaitMs: 0,
};
