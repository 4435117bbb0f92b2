export interface OrdersParams {
  GoodsBuyListNew: undefined;
  GoodsBuyListController: { initialIndex?: number };
  GoodsBuySearchList: undefined;
  GoodsSaleListNew: undefined;
  GoodsSaleListController: { initialIndex?: number };
  GoodsSaleSearchList: undefined;
}
