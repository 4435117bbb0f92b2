/**
 * Opens screens that only the order detail leads to. If the screen is already open for the same order, returns to it.
 */

import { OrderDealType } from '#/core/api/order/codes';
import { orderChatApi } from '#/core/api/order/orderChat';
import { openOrderChat } from '#/core/chat/openOrderChat';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { currentRouteName, isRouteOpen, returnOrPush, returnTo } from '#/core/navigation/navigate';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

const showing = (orderId: string) => (open: { orderId: string }) => open.orderId === orderId;

export const openTransactionProof = (orderId: string) =>
  returnOrPush('TransactionProof', '交易证明', { orderId }, showing(orderId));

export const openTransfer = (orderId: string) =>
  returnOrPush('TransferAccount', '追加过户', { orderId }, showing(orderId));

export const openCommented = ({ Id: orderId, CurrentRole: role }: CompletedOrder) =>
  returnOrPush('OrderCommented', '评价详情', { orderId, role }, showing(orderId));

export const openCheckAccount = ({ Id: orderId, Goods: [line] }: CompletedOrder) =>
  returnOrPush('CheckAccount', '查看账号', { orderId, route: line?.countRoutes }, showing(orderId));

export const openSubmitShipment = (orderDetail: CompletedOrder) =>
  returnOrPush(
    'SubmitShipment',
    '提交发货信息',
    { orderDetail },
    (open) => open.orderDetail.Id === orderDetail.Id,
  );

export const openRecharge = (account = '') =>
  returnOrPush('FirstChargeVerification', '', { account }, (open) => open?.account === account);

export const openFlowPackets = () => returnOrPush('MerchantFlowPacket', '收货流量包');

/** Goods without a page: ordered from a merchant's offer, or on top of an earlier order. */
const WITHOUT_GOODS_PAGE = [
  OrderDealType.Mall,
  OrderDealType.Receiving,
  OrderDealType.Renewal,
  OrderDealType.Coupon,
];

export const goodsPageOf = ({ DealType, Goods: [line] }: CompletedOrder) =>
  WITHOUT_GOODS_PAGE.includes(DealType) ? undefined : line?.GoodsId;

function chatOrderOf({ CurrentRole, DealType, Goods: [line] }: CompletedOrder) {
  return {
    currentRole: CurrentRole,
    dealType: DealType,
    lastId: line?.LastOtherId ?? '',
    shopTypeId: line?.ShopType ?? '',
    gameIcon: line?.icon,
  };
}

async function askChatOrder(orderId: string) {
  const info = dataOrNull(await call(orderChatApi.orderInfo, { orderId }));
  if (!info) return undefined;
  return {
    currentRole: info.CurrentRole,
    dealType: info.DealType,
    lastId: info.LastId,
    shopTypeId: info.ShopTypeId,
  };
}

export const isInChat = (orderId: string) =>
  currentRouteName() === 'OrderServiceChatDetail' && isRouteOpen('OrderServiceChatDetail', showing(orderId));

/** Customer service can be reached even when the order itself could not be loaded. */
export async function contactService(
  orderId: string,
  order: CompletedOrder | undefined,
  isStillThere: IsStillThere,
) {
  if (returnTo('OrderServiceChatDetail', showing(orderId))) return;
  const about = order ? chatOrderOf(order) : await askChatOrder(orderId);
  if (about) await openOrderChat({ orderId, ...about }, { isStillThere });
}
