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
    /** The ids of the route, joined by "-". */
    gameRoute?: string;
    isLastLy?: string | boolean;
  };
  BuyGameSearch: undefined;
  ShopAttributeSelectView: undefined;
}
