import { CurrentRole, OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { Fate } from '#/core/pay/useSubmissions';
import { call } from '#/core/request/call';

const QUIET = { quiet: true };

export async function fateOfOrder(OrderId: string): Promise<Fate | undefined> {
  const order = await call(ordersApi.infoLite, { OrderId }, QUIET);
  if (!order.ok || !order.data) return undefined;
  const status = Number(order.data.OrderStatus);
  if (!status) return undefined;
  if (status === OrderStatus.Cancelled) return 'cancelled';
  return status === OrderStatus.Unpaid ? 'unpaid' : 'paid';
}

const FATES_OF_BIDS: Partial<Record<PriceReductionStatus, Fate>> = {
  [PriceReductionStatus.Unpaid]: 'unpaid',
  [PriceReductionStatus.Withdrawn]: 'cancelled',
  [PriceReductionStatus.Failed]: 'cancelled',
};

/** No service tells the status of a single bid as a code. One made just now heads the list. */
export async function fateOfBid(id: string): Promise<Fate | undefined> {
  const bids = await call(
    priceReductionsApi.list,
    { TabStatus: '-1', OrderBy: '1', RoleType: CurrentRole.Buyer, PageIndex: 1, PageSize: PAGE_SIZE },
    QUIET,
  );
  const bid = bids.ok && bids.data?.PageResult?.find(({ Id, OrderId }) => [Id, OrderId].includes(id));
  return bid ? (FATES_OF_BIDS[bid.Status] ?? 'paid') : undefined;
}
