/** Loads the parameters for the chat of an order or an after-sale case: `undefined` if there is no such chat. */
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { orderChatApi } from '#/core/api/order/orderChat';
import { splitGroupIds } from '#/core/chat/groups';
import { partnerChatOf } from '#/core/chat/openOrderChat';
import type { AfterSaleChatParams, OrderChatParams } from '#/core/navigation/params/message';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import type { RemoteNotiPayload } from './payload';

/**
 * Adds the game, whose icon the chat shows. If that fails, the chat opens without the icon: the user can't tap again.
 */
async function getOrderGameInfos<Own extends { LastId?: string }>(record: Own) {
  const { LastId = '' } = record;
  const found = await findGames([{ LastId }], { quiet: true });
  return { ...record, gameInfo: found.ok ? gameAt(found.data, LastId) : undefined };
}

async function getOrderInfo(payload: RemoteNotiPayload) {
  const order = dataOrNull(await call(orderChatApi.orderInfo, { orderId: payload.businessCode ?? '' }));
  return order && getOrderGameInfos({ ...payload, ...order });
}

async function getAfterSalesOrderList<Own extends { OrderId: string; LastId?: string }>(record: Own) {
  const orders = dataOrNull(await call(afterSalesOrdersApi.list, [record.OrderId], { quiet: true }));
  return getOrderGameInfos({ ...orders?.[0], ...record });
}

async function getAfterOrderInfos(payload: RemoteNotiPayload) {
  const found = dataOrNull(await call(serviceInfoApi.batch, [payload.businessCode ?? '']))?.[0];
  return found && getAfterSalesOrderList({ ...found, ...payload });
}

export async function orderChatParams(payload: RemoteNotiPayload): Promise<OrderChatParams | undefined> {
  const record = await getOrderInfo(payload);
  if (!record?.groupIdModels) return undefined;
  const groups = await call(orderChatApi.groups, { id: record.Id, type: 1 }, { quiet: true });
  return {
    orderId: record.Id,
    roleType: record.CurrentRole,
    lastId: record.LastId,
    shopTypeId: record.ShopTypeId,
    dealType: record.DealType,
    gameIcon: record.gameInfo?.GameInfo?.Icon,
    ...splitGroupIds(record.groupIdModels),
    isBuyerSeller: record.GroupType === ChatGroupType.BuyerSeller,
    ...partnerChatOf(dataOrNull(groups), record.State),
  };
}

export async function afterSaleChatParams(
  payload: RemoteNotiPayload,
): Promise<AfterSaleChatParams | undefined> {
  const record = await getAfterOrderInfos(payload);
  if (!record?.groupIdModels) return undefined;
  return {
    orderId: record.OrderId,
    roleType: record.UserType,
    goodPrice: record.GoodsPrice,
    goodTitle: record.GoodsTitle,
    lastId: record.LastId,
    isChatBuyAndSell: record.IsChatBuyAndSell,
    orderState: record.State,
    dealType: record.OrderType,
    gameIcon: record.gameInfo?.GameInfo?.Icon,
    ...splitGroupIds(record.groupIdModels),
    afterID: record.Id,
  };
}
