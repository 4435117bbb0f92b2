export interface OrdersParams {
  GoodsBuyListNew: { initialIndex?: number };
  GoodsBuyListController: { initialIndex?: number };
  GoodsBuySearchList: undefined;
  GoodsSaleListNew: { initialIndex?: number };
  GoodsSaleListController: { initialIndex?: number };
  GoodsSaleSearchList: undefined;
}
