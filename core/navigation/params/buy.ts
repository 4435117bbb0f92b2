import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';

export interface BuyParams {
  GoodsList: undefined;
  GoodsListViewNew: {
    gameId?: string;
    name?: string;
    property?: string;
    /** Presets the search text. */
    seacherTitle?: string;
    /** The goods type and its child type, joined by "-". */
    shopType?: string;
    /** The identifies of the route, joined by "-". */
    gameRoute?: string;
    isLastLy?: string | boolean;
    /** Deal type, lowest and highest price, guarantees and attributes, joined by "-". */
    advancedFilter?: string;
  };
  BuyGameSearch: undefined;
  ShopAttributeSelectView: {
    proList: ShopAttributeFilter[];
    /** Gets the edited list, once the sheet has left the stack. */
    filterConfirm?: (list: ShopAttributeFilter[]) => void;
  };
}
