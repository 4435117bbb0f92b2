import { CurrentRole, OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';

/**
 * Tells whether an order or a bid has been paid or closed, which can also happen elsewhere. Returns `undefined` if it
 * is unpaid, or if nobody can tell.
 */
export type PayStateLookUp = (businessId: string) => Promise<'paid' | 'closed' | undefined>;

const QUIET = { quiet: true };

export const payStateOfOrder: PayStateLookUp = async (OrderId) => {
  const order = await call(ordersApi.infoLite, { OrderId }, QUIET);
  const status = order.ok && Number(order.data?.OrderStatus);
  if (!status || status === OrderStatus.Unpaid) return undefined;
  return status === OrderStatus.Cancelled ? 'closed' : 'paid';
};

/** No service returns one bid's status as a code, so look in the list. New bids are at its top. */
export const payStateOfBid: PayStateLookUp = async (id) => {
  const bids = await call(
    priceReductionsApi.list,
    { TabStatus: '-1', OrderBy: '1', RoleType: CurrentRole.Buyer, PageIndex: 1, PageSize: PAGE_SIZE },
    QUIET,
  );
  const bid = bids.ok && bids.data?.PageResult?.find(({ Id, OrderId }) => [Id, OrderId].includes(id));
  if (!bid || bid.Status === PriceReductionStatus.Unpaid) return undefined;
  const hasEnded = [PriceReductionStatus.Withdrawn, PriceReductionStatus.Failed].includes(bid.Status);
  return hasEnded ? 'closed' : 'paid';
};
