/*
 * Answers queries about orders: one in detail, a filtered page, a lookup by id, the progress log
 * and a short status. Nothing here changes an order. Single orders are found with `seenBy` and the
 * page with `matches`, both given the user's id, and full records are shaped for that user by
 * `toOrderRecord`. An order that is not found ends in one shared refusal, except in `byIds`, which
 * returns an empty list.
 */
import { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { NO_SUCH_ORDER, type OrderListQuery, ordersApi } from '#/core/api/order/orders';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { type Query, toNumber } from '#/sandbox/gateway/params';
import { type Order, roleIn } from '#/sandbox/world/orders/record';
import { TABS, tabOf } from '#/sandbox/world/orders/tabs';
import { toOrderRecord } from '#/sandbox/world/orders/wire';

/**
 * Stands beside the order's own value in `matches`, so a filter of -1 is found in `[-1,
 * order.status]` whatever the status is.
 */
const ANY = -1;

/** The filter "卖家发货" stands for all three ways in which a seller delivers. */
const filterOf = ({ dealType }: Order) =>
  [OrderDealType.SellerDirect, OrderDealType.SellerDirectWithProof].includes(dealType)
    ? OrderDealType.SellerDelivery
    : dealType;

function matches(order: Order, userId: string, query: Query<OrderListQuery>) {
  // Any role other than the seller's is read as the buyer's, so `TABS` is indexed by one of these
  // two.
  const role = toNumber(query.RoleType) === CurrentRole.Seller ? CurrentRole.Seller : CurrentRole.Buyer;
  // An unknown tab number gives undefined, which switches the tab filter off.
  const tab = TABS[role][toNumber(query.TabStatus)];
  // The keyword must equal the whole order id but may be any part of a title, and its case
  // matters.
  const keyword = query.Keyword?.trim() ?? '';
  return (
    roleIn(order, userId) === role &&
    (!tab || tabOf(order, role) === tab) &&
    [ANY, order.status].includes(toNumber(query.Status, ANY)) &&
    [ANY, filterOf(order)].includes(toNumber(query.DealType, ANY)) &&
    order.createdAt.startsWith(query.QueryYear ?? '') &&
    (order.id === keyword || order.lines.some(({ listing }) => listing.title.includes(keyword)))
  );
}

const noSuchOrder = () => refuse('订单不存在', NO_SUCH_ORDER);

export const orders = serve(ordersApi, {
  detail: signedIn((params, { world, user }) => {
    const order = world.orders.seenBy(user.id, 'orderId' in params ? params.orderId : params.OrderId);
    if (!order) return noSuchOrder();
    // Without an after-sale case both service fields are undefined.
    const afterSale = world.afterSales.ofOrder(order.id);
    return {
      ...toOrderRecord(order, user.id, world.clock),
      ServiceInfoId: afterSale?.id,
      ServiceState: afterSale?.state,
    };
  }),
  list: signedIn((query, { world, user }) => {
    const found = world.orders.all().filter((order) => matches(order, user.id, query));
    return pageOf(found, query, (order) => toOrderRecord(order, user.id, world.clock));
  }),
  byIds: signedIn(({ OrderIds }, { world, user }) => {
    // `OrderIds` is used as a single id, so the answer holds one record at most.
    const order = world.orders.seenBy(user.id, OrderIds);
    return order ? [toOrderRecord(order, user.id, world.clock)] : [];
  }),
  progress: signedIn(({ OrderId }, { world, user }) => {
    const order = world.orders.seenBy(user.id, OrderId);
    // Only a missing order is refused: `??` lets an empty progress list through.
    return order?.progress.map(({ text, at }) => ({ RecordContent: text, RecordTime: at })) ?? noSuchOrder();
  }),
  infoLite: signedIn(({ OrderId }, { world, user }) => {
    const order = world.orders.seenBy(user.id, OrderId);
    return order ? { OrderStatus: String(order.status), OrderDealType: order.dealType } : noSuchOrder();
  }),
});
