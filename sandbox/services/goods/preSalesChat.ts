/*
 * Runs the chat between a buyer and a seller before an order exists. `info` tells whether chatting
 * is possible and who answers, `contactSeller` finds or opens the group, and `rows`, `goods` and
 * `pictures` supply what the chat window shows. Groups are keyed by goods number, so one item can
 * have a separate group for each interested buyer.
 */
import { GoodsDealType, isTopUpDeal } from '#/core/api/goods/codes';
import { PreSalesChatType, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ShopState } from '#/core/api/goods/shopDetail';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { memberOf, partnerIn } from '#/sandbox/world/chats/chats';
import { presenceOf } from '#/sandbox/world/chats/presence';
import { ChatBusiness } from '#/sandbox/world/chats/record';

export const preSalesChat = serve(preSalesChatApi, {
  info({ ShopNo }, { world }) {
    const goods = world.goods.get(ShopNo);
    const owner = goods && world.users.byId(goods.ownerId);
    if (!owner) return refuse('商品不存在');
    // Customer service answers for merchants, and also for goods delivered by the service whoever
    // owns them.
    const serviceAnswers =
      world.merchants.isMerchant(owner.id) || goods.dealType === GoodsDealType.ServiceDelivery;
    return {
      // Top-ups are alike from every seller, so there is nothing to ask.
      IsOpenChat: !isTopUpDeal(goods.dealType),
      ChatType: serviceAnswers ? PreSalesChatType.Service : PreSalesChatType.Seller,
      IsOnline: world.sellers.of(owner).isOnline,
    };
  },

  contactSeller: signedIn(({ ShopNo }, { world: { goods, chats, merchants }, user }) => {
    const sellerId = goods.get(ShopNo)?.ownerId;
    if (!sellerId) return refuse('商品不存在');
    // Checked before the lookup below, so a group found there has the user as its buyer.
    if (sellerId === user.id) return refuse('不能咨询自己发布的商品');
    // Reusing the user's group keeps its messages and avoids a second greeting. The membership
    // test matters because other buyers may have groups about the same goods.
    const known = chats.about(ChatBusiness.PreSale, ShopNo).find((each) => memberOf(each, user.id));
    if (known) return { GroupType: known.type };
    const parties = { buyerId: user.id, sellerId };
    const group = chats.open(ChatBusiness.PreSale, ShopNo, ChatGroupType.BuyerSeller, parties);
    // Greets just once, when the group is new.
    merchants.greet(group, sellerId);
    return { GroupType: group.type };
  }),

  rows: signedIn(({ GroupIds }, { world, user }) =>
    GroupIds.flatMap(({ ShopNo = '', GroupType }) => {
      const goods = world.goods.get(ShopNo);
      // Searches the user's own groups, so a number from a chat they are not in yields no row.
      const group = world.chats.of(user.id, ChatBusiness.PreSale).find(({ code }) => code === ShopNo);
      const partner = group && world.users.byId(partnerIn(group, user.id)?.userId ?? '');
      // An empty array makes `flatMap` leave the row out, so the answer can be shorter than the
      // request and has to be matched by `ShopNo`.
      if (!goods || !partner) return [];
      const { isOnline, awaySeconds } = presenceOf(world.connections, partner);
      // `UserType` is the partner's role, not the user's: the owner of the goods sees Buyer here.
      // `CurrentRole` in `goods` below is the other way round and gives the user's own role.
      return {
        ShopNo,
        GroupType,
        Title: goods.title,
        Price: goods.price,
        ShopPicture: goods.sellerPictures[0] ?? '',
        LastId: goods.lastId,
        GoodsType: goods.goodsTypeId,
        UserType: goods.ownerId === user.id ? CurrentRole.Buyer : CurrentRole.Seller,
        IsOnline: isOnline,
        OfflineMsg: awaySeconds,
      };
    }),
  ),

  goods: signedIn(({ ShopNo }, { world, user }) => {
    const goods = world.goods.get(ShopNo);
    if (!goods) return refuse('商品不存在');
    // Goods that are off the shelf or sold out are still described, but not enabled, so an old
    // chat keeps its title and price.
    return {
      DealType: goods.dealType,
      Title: goods.title,
      Price: goods.price,
      IsEnabled: goods.state === ShopState.Approved && goods.stock > 0,
      CurrentRole: goods.ownerId === user.id ? CurrentRole.Seller : CurrentRole.Buyer,
    };
  }),

  pictures: signedIn(({ ShopNos }, { world }) =>
    ShopNos.flatMap((ShopNo) => {
      const goods = world.goods.get(ShopNo);
      const [GoodImgUrl] = goods?.sellerPictures ?? [];
      // Goods without a seller picture are left out, as are unknown numbers.
      return goods && GoodImgUrl ? [{ ShopNo, GoodImgUrl, Title: goods.title }] : [];
    }),
  ),
});
