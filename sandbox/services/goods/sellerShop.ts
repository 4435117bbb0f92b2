import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { diceFor } from '#/sandbox/art/dice';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { typeIdsOf } from '#/sandbox/world/goods/listing';
import { toShopSummary } from '#/sandbox/world/goods/wire';

export const sellerShop = serve(sellerShopApi, {
  info({ ShopNumber }, { world }) {
    const goods = world.goods.get(ShopNumber);
    const owner = goods && world.users.byId(goods.ownerId);
    if (!owner) return refuse('商品不存在');
    return {
      SellerAvatar: owner.avatar,
      SellerReputation: world.sellers.of(owner).praiseCount,
      SelfdataRate: diceFor(owner.handle).between(9500, 9990) / 100,
    };
  },

  similarGoods(query, { world }) {
    const goods = world.goods.get(query.ShopNumber);
    if (!goods) return refuse('商品不存在');
    const { GoodsType } = typeIdsOf(goods);
    const similar = world.goods
      .onSale()
      .filter((other) => other !== goods && other.ownerId === goods.ownerId)
      .filter((other) => typeIdsOf(other).GoodsType === GoodsType);
    return pageOf(similar, query, (other) => toShopSummary(other, world.merchants));
  },
});
