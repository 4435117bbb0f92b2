import { GoodsDealType } from '#/core/api/goods/codes';
import { PreSalesChatType, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { memberOf } from '#/sandbox/world/chats/chats';
import { ChatBusiness } from '#/sandbox/world/chats/record';

/** Top-ups are alike from every seller, so there is nothing to ask. */
const WITHOUT_CHAT = [GoodsDealType.FirstCharge, GoodsDealType.Renewal, GoodsDealType.TopUp];

export const preSalesChat = serve(preSalesChatApi, {
  info({ ShopNo }, { world }) {
    const goods = world.goods.get(ShopNo);
    const owner = goods && world.users.byId(goods.ownerId);
    if (!owner) return refuse('商品不存在');
    const serviceAnswers = owner.isMerchant || goods.dealType === GoodsDealType.ServiceDelivery;
    return {
      IsOpenChat: !WITHOUT_CHAT.includes(goods.dealType),
      ChatType: serviceAnswers ? PreSalesChatType.Service : PreSalesChatType.Seller,
      IsOnline: world.sellers.of(owner).isOnline,
    };
  },

  contactSeller: signedIn(({ ShopNo }, { world: { goods, chats }, user }) => {
    const sellerId = goods.get(ShopNo)?.ownerId;
    if (!sellerId) return refuse('商品不存在');
    if (sellerId === user.id) return refuse('不能咨询自己发布的商品');
    const group =
      chats.about(ChatBusiness.PreSale, ShopNo).find((each) => memberOf(each, user.id)) ??
      chats.open(ChatBusiness.PreSale, ShopNo, ChatGroupType.BuyerSeller, { buyerId: user.id, sellerId });
    return { GroupType: group.type };
  }),
});
