/*
 * Supplies the pictures of a goods card and decides whether the signed-in user may order the
 * goods.
 */
import { GoodImgType, goodsCardApi } from '#/core/api/goods/goodsCard';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { changeInfoOf } from '#/sandbox/world/goods/listing';

export const goodsCard = serve(goodsCardApi, {
  pictures({ goodsNumber }, { world }) {
    const goods = world.goods.get(goodsNumber);
    if (!goods) return refuse('商品不存在');
    // Official pictures replace the seller's completely; the two kinds are not mixed, as one type
    // describes the whole list.
    return goods.officialPictures.length > 0
      ? { GoodImgs: goods.officialPictures, GoodImgType: GoodImgType.Official }
      : { GoodImgs: goods.sellerPictures, GoodImgType: GoodImgType.Seller };
  },

  canCreateOrder: signedIn(({ shopNum }, { world, user }) => {
    const goods = world.goods.get(shopNum);
    const seller = goods && world.users.byId(goods.ownerId);
    if (!goods || !seller) return refuse('商品不存在');
    // The goods' own obstacle is reported first, ahead of reasons that concern the buyer or
    // seller.
    const { IsChange, Message = '' } = changeInfoOf(goods);
    if (IsChange) return refuse(Message);
    // Compares objects, not ids, so `byId` has to return the same instance as the session's user.
    if (seller === user) return refuse('不能购买自己发布的商品');
    return world.sellers.of(seller).isOnline || refuse('卖家当前不在线，暂时无法购买');
  }),
});
