/*
 * Reads the refunds of an order or of a buyer's request for a lower price, and the goods and
 * prices of such a request. Both refund calls answer with a `RefundDetail`, so the same view can
 * show either.
 */
import type { OrderDealType } from '#/core/api/order/codes';
import { get, service } from '#/core/api/service';

export interface RefundRecord {
  RefundTime?: string;
  RefundStatus?: string;
  /** In yuan. */
  RefundMoneyCount?: number;
  RefundDestination?: string;
}

export interface RefundDetail {
  Records?: RefundRecord[] | null;
  /** One text for all records. */
  RefundReason?: string;
}

/** A buyer's request for a lower price. */
export interface ReducedPriceRecord {
  LastOtherId: string;
  /** The goods type's id. */
  GoodsType: string;
  DealType: OrderDealType;
  Title: string;
  DealPrice: number;
  GoodsCount?: number;
  DealNum?: number;
  Price?: number;
  TotalPrice?: number;
}

/**
 * `ofPriceReduction` takes an `OrderId` as well, because a request's refunds are filed under the
 * order that it becomes.
 */
export const refundsApi = service('order', {
  ofOrder: get<{ OrderId: string }, RefundDetail | null>('/Api/Order/UserCenter/GetOrderRefundDetail'),
  ofPriceReduction: get<{ OrderId: string }, RefundDetail | null>(
    '/Api/ReducedPrice/GetReducedPriceRefundDetail',
  ),
  priceReduction: get<{ id: string }, ReducedPriceRecord | null>(
    '/Api/ReducedPrice/UserCenter/ReducedPriceDetail',
  ),
});
