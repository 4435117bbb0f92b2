import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { changeInfoOf } from '#/sandbox/world/goods/listing';
import { toShopDetail } from '#/sandbox/world/goods/wire';

/** The same for every goods type. `GOODS.noPictures` costs less, so it takes no bid. */
const MIN_PRICE = 10;

export const shopDetail = serve(shopDetailApi, {
  get({ ShopNumber }, { world }) {
    const goods = world.goods.get(ShopNumber);
    return goods ? toShopDetail(goods, world.users) : refuse('商品不存在');
  },
  buyable({ ShopNumber }, { world }) {
    const goods = world.goods.get(ShopNumber);
    return goods ? { ChangeInfo: changeInfoOf(goods) } : refuse('商品不存在');
  },
  certifiedPictures: ({ ShopNumber }, { world }) => world.goods.get(ShopNumber)?.officialPictures ?? [],
  minPrice: signedIn(() => MIN_PRICE),
});
