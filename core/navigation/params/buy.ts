import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';

export interface BuyParams {
  /** The presets are written as for `GoodsListViewNew`. */
  GoodsList: {
    gameId?: string;
    name?: string;
    shopType?: string;
    gameRoute?: string;
    isLastLy?: string | number | boolean;
    searchWord?: string;
    advancedFilter?: string;
    /** A sort code. */
    Order?: string | number;
  };
  GoodsListViewNew: {
    gameId?: string;
    name?: string;
    property?: string;
    /** Presets the search text. */
    seacherTitle?: string;
    /** The goods type and its child type, joined by "-". */
    shopType?: string;
    /** The `Identify` of each place on the route (region, server), joined by "-". */
    gameRoute?: string;
    isLastLy?: string | boolean;
    /** Deal type, lowest and highest price, guarantees and attributes, joined by "-". */
    advancedFilter?: string;
  };
  BuyGameSearch: undefined;
  ShopAttributeSelectView: {
    proList: ShopAttributeFilter[];
    /** Called with the edited list once the sheet has left the stack. */
    filterConfirm?: (list: ShopAttributeFilter[]) => void;
  };
}
