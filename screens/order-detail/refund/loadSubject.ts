import { ordersApi } from '#/core/api/order/orders';
import { refundsApi } from '#/core/api/order/refunds';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import type { SummarySubject } from '#/screens/order-detail/summary/useOrderSummary';

type Loaded = Promise<Outcome<SummarySubject | null>>;

async function loadOrder(orderId: string, options: CallOptions): Loaded {
  const answer = await call(ordersApi.detail, { orderId }, options);
  if (!answer.ok || !answer.data) return answer;
  const { Status, Price, TotalPrice, Goods } = answer.data;
  const lines = Goods?.map((line) => ({ ...line, GoodsCount: Number(line.GoodsCount) || line.DealNum }));
  return { ok: true, data: { Status, Price: Price || TotalPrice, Goods: lines } };
}

/**
 * A price reduction has no goods lines, so it serves as its own line. Its status comes from the list that opened it.
 */
async function loadPriceReduction(id: string, Status: number | undefined, options: CallOptions): Loaded {
  const answer = await call(refundsApi.priceReduction, { id }, options);
  if (!answer.ok || !answer.data) return answer;
  const request = answer.data;
  const line = { ...request, ShopType: request.GoodsType, GoodsCount: request.GoodsCount || request.DealNum };
  return { ok: true, data: { Status, Price: request.Price || request.TotalPrice, Goods: [line] } };
}

export const loadSubject = (
  { orderID, isPriceReduction, ID = '', Status }: RootStackParams['ReducePriceRefund'],
  options: CallOptions,
) => (isPriceReduction ? loadPriceReduction(ID, Status, options) : loadOrder(orderID, options));
