import { ordersApi } from '#/core/api/order/orders';
import { openOrderChat } from '#/core/chat/openOrderChat';
import { gameSearchesOf } from '#/core/orders/completeOrder';
import { findGamesInOrder } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';

/** Replaces the screen `hostKey` with the chat of a paid order. Returns false if a request failed. */
export async function openPaidOrderChat(orderId: string, hostKey: string, isMounted: () => boolean) {
  const order = await call(ordersApi.detail, { OrderId: orderId });
  if (!order.ok || !isMounted()) return order.ok;
  const lines = order.data?.Goods ?? [];
  const [first] = lines;
  if (!first) return true;

  const games = await findGamesInOrder(gameSearchesOf(lines));
  if (!games.ok || !isMounted()) return games.ok;

  return openOrderChat(
    {
      orderId,
      currentRole: order.data.CurrentRole,
      dealType: first.DealType,
      lastId: first.LastOtherId,
      shopTypeId: first.ShopType,
      gameIcon: games.data[0]?.GameInfo?.GameInfo?.Icon,
    },
    { replace: hostKey, isStillThere: isMounted },
  );
}
