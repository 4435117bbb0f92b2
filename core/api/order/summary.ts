/*
 * Fetches a user's order counts as buyer and as seller in one call; either side may be absent.
 */
import { get, service } from '#/core/api/service';

export interface OrdersSummary {
  Buyer?: { WaitingForPay?: number; Payed?: number; Delivered?: number };
  Seller?: { Payed?: number; Delivered?: number; ReducedPrice?: number };
}

export const orderSummaryApi = service('order', {
  counts: get<undefined, OrdersSummary | null>('/Api/Order/GetOrdersSummarize'),
});
