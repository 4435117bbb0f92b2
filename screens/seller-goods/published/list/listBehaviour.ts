/** The points in which the three lists of published goods differ. */
export interface ListBehaviour {
  /** Game coins can be put on top. */
  topsCoins: boolean;
  /** Says why a review has failed, and why the platform took goods off the shelf. */
  showsFailRemark: boolean;
  /** Puts goods on and off the shelf by the endpoints that take a list of goods. */
  shelvesByList: boolean;
  returnsToTop: boolean;
  /** The list was opened above another one, and must tell it to reload. */
  reloadsListBelow: boolean;
  /** Goes back to an open form for the same goods. */
  returnsToForm: boolean;
  /** How long "edit" ignores further presses. */
  editWaitMs: number;
  /** While the keyboard is open, the first tap only closes it. If false, taps work at once, and dragging closes it. */
  tapsCloseKeyboard: boolean;
}

export const TABBED: ListBehaviour = {
  topsCoins: false,
  showsFailRemark: true,
  shelvesByList: false,
  returnsToTop: true,
  reloadsListBelow: false,
  returnsToForm: false,
  editWaitMs: 1000,
  tapsCloseKeyboard: false,
};

export const SEARCH: ListBehaviour = {
  topsCoins: true,
  showsFailRemark: true,
  shelvesByList: true,
  returnsToTop: false,
  reloadsListBelow: true,
  returnsToForm: true,
  editWaitMs: 0,
  tapsCloseKeyboard: true,
};

export const SINGLE_SCREEN: ListBehaviour = {
  ...TABBED,
  topsCoins: true,
  showsFailRemark: false,
  returnsToForm: true,
  editWaitMs: 0,
};
