import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { changeInfoOf } from '#/sandbox/world/goods/listing';
import { toShopDetail } from '#/sandbox/world/goods/wire';
import { minPriceOf } from '#/sandbox/world/publishing/terms';

export const shopDetail = serve(shopDetailApi, {
  get({ ShopNumber }, { world }) {
    const goods = world.goods.get(ShopNumber);
    return goods ? toShopDetail(goods, world.merchants) : refuse('商品不存在');
  },
  buyable({ ShopNumber }, { world }) {
    const goods = world.goods.get(ShopNumber);
    return goods ? { ChangeInfo: changeInfoOf(goods) } : refuse('商品不存在');
  },
  certifiedPictures: ({ ShopNumber }, { world }) => world.goods.get(ShopNumber)?.officialPictures ?? [],
  minPrice: signedIn(({ GoodsTypeId }) => minPriceOf(GoodsTypeId)),
});
