import type { CurrentRole } from '#/core/api/order/codes';
import type { OrderChatParams } from '#/core/navigation/params/message';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { createWorld, type World } from '#/sandbox/world/world';

/** The parameters with which a party opens a seeded order's buyer-seller chat. Every new world has the same ids. */
export function orderChatParams(
  orderId: string,
  party: 'buyer' | 'seller' = 'buyer',
  { orders, chats }: World = createWorld(),
): OrderChatParams & { title: string } {
  const order = orders.get(orderId);
  const listing = order?.lines[0]?.listing;
  if (!order || !listing) throw new Error(`There is no order "${orderId}".`);
  const [shared, buyers, sellers] = chats.about(ChatBusiness.Order, orderId);
  const isBuyer = party === 'buyer';
  const role: CurrentRole = isBuyer ? 1 : 2;

  return {
    title: isBuyer ? '与卖家聊天中' : '与买家聊天中',
    orderId,
    roleType: role,
    currentRole: role,
    dealType: order.dealType,
    lastId: listing.lastId,
    shopTypeId: listing.goodsTypeId,
    gameIcon: GAMES.flagship.Icon,
    buyerSellerGroupID: shared?.id,
    serviceGroupID: (isBuyer ? buyers : sellers)?.id,
    isBuyerSeller: true,
    isBuyerSellerCanChat: true,
    serviceMemberMark: shared?.members.at(-1)?.mark,
  };
}
