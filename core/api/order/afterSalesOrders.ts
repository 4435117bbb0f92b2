import type { OrderDealType } from '#/core/api/order/codes';
import { postJson, service } from '#/core/api/service';

/** The order that an after-sale case is about. */
export interface AfterSalesOrderRow {
  OrderId?: string;
  GoodsTitle?: string;
  GoodsPrice?: number;
  OrderType?: OrderDealType;
  OrderPrice?: number;
  BuyCount?: number;
  /** As a word. */
  OrderState?: string;
}

export const afterSalesOrdersApi = service('order', {
  /** Takes the ids of the orders. */
  list: postJson<string[], AfterSalesOrderRow[] | null>('/Api/AfterSales/GetAfterSalesOrderList'),
});
