import { openAfterSaleChat } from '#/core/chat/openAfterSaleChat';
import type { ChatOpening } from '#/core/chat/opening';
import type { NamedOrder } from '#/core/orders/gameNames';

/** Opens the chat of the after-sale case that an order carries. */
export function getAfterOrderInfos(
  { Id, CurrentRole, ServiceInfoId, Goods }: NamedOrder,
  opening: ChatOpening,
) {
  const line = Goods?.[0];
  const shown = {
    orderId: Id,
    roleType: CurrentRole,
    goodPrice: line?.DealPrice,
    goodTitle: line?.Title,
    lastId: line?.LastOtherId,
    dealType: line?.DealType,
    gameIcon: line?.icon,
  };
  return openAfterSaleChat(ServiceInfoId ?? '', shown, opening);
}
