import { CurrentRole, OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';

/** Tells of a business that can also be paid or ended elsewhere. Nothing while it is unpaid, or nobody can say. */
export type LookUp = (businessId: string) => Promise<'paid' | 'closed' | undefined>;

const QUIET = { quiet: true };

export const fateOfOrder: LookUp = async (OrderId) => {
  const order = await call(ordersApi.infoLite, { OrderId }, QUIET);
  const status = order.ok && Number(order.data?.OrderStatus);
  if (!status || status === OrderStatus.Unpaid) return undefined;
  return status === OrderStatus.Cancelled ? 'closed' : 'paid';
};

/** No service tells the status of a single bid as a code. One made just now heads the list. */
export const fateOfBid: LookUp = async (id) => {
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
