/*
 * Opens after-sale cases on orders and reports them to the parties of the order. `toServiceInfo`
 * joins a case with its order and the chat groups the user may see, and `batch` and `list` share
 * it. It returns an array so that `flatMap` drops cases that are missing or belong to others.
 */
import { type AfterSaleServiceInfo, CASE_WITHDRAWN, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { Refusal } from '#/sandbox/gateway/refusal';
import { withOrder } from '#/sandbox/services/order/withOrder';
import type { Chats } from '#/sandbox/world/chats/chats';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { groupFields, groupsSeenBy } from '#/sandbox/world/chats/trade';
import type { AfterSaleCase } from '#/sandbox/world/orders/afterSales';
import { roleIn } from '#/sandbox/world/orders/record';

/** Empty for a user who is no party of the case. */
function toServiceInfo(
  chats: Chats,
  found: AfterSaleCase | undefined,
  userId: string,
): AfterSaleServiceInfo[] {
  // The user's role in the order doubles as the access check: no role means no row.
  const UserType = found && roleIn(found.order, userId);
  if (!found || !UserType) return [];
  // `IsChatBuyAndSell` is 1 only while the case is not withdrawn and `mayTalk` holds. An order
  // without lines gives an undefined `LastId`.
  return [
    {
      Id: found.id,
      OrderId: found.order.id,
      UserType,
      ...groupFields(groupsSeenBy(chats, ChatBusiness.AfterSale, found.id, userId)),
      IsChatBuyAndSell: found.state === CASE_WITHDRAWN || !found.mayTalk ? 0 : 1,
      State: found.state,
      LastId: found.order.lines[0]?.listing.lastId,
      Title: found.description,
    },
  ];
}

export const serviceInfo = serve(serviceInfoApi, {
  create: signedIn(({ OrderId, Title, ImageList }, { world, user }) =>
    withOrder({ world, user }, OrderId, (order) => {
      // A refusal from `apply` is passed on unchanged; otherwise the caller gets the new case's
      // id.
      const opened = world.afterSales.apply(order, user.id, Title, ImageList);
      return opened instanceof Refusal ? opened : opened.id;
    }),
  ),
  briefs: signedIn(({ OrderIds }, { world, user }) =>
    OrderIds.flatMap((OrderId) => {
      // The order must be visible to this user before its case is looked up. Orders that are
      // hidden or have no case are left out, so three ids may give one brief.
      const found = world.orders.seenBy(user.id, OrderId) && world.afterSales.ofOrder(OrderId);
      return found ? [{ OrderId, ServiceInfoId: found.id, ServiceState: found.state }] : [];
    }),
  ),
  batch: signedIn((ids, { world, user }) =>
    ids.flatMap((id) => toServiceInfo(world.chats, world.afterSales.get(id), user.id)),
  ),
  list: signedIn((query, { world, user }) => {
    const cases = world.afterSales
      .all()
      .filter(({ id, order }) => (!query.id || id === query.id) && (!query.Code || order.id === query.Code))
      .flatMap((found) => toServiceInfo(world.chats, found, user.id));
    // Reversing in place is harmless here because `filter` and `flatMap` have made a new array, so
    // the world's own order stays as it was.
    return pageOf(cases.reverse(), query, (row) => row);
  }),
});
