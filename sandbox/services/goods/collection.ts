/*
 * Manages the goods that a user has collected. The store keeps goods numbers, and `list` resolves
 * them against the shelf on each request, so prices and states are current. `add` takes the whole
 * list or nothing: one unknown number refuses it.
 */
import { collectionApi } from '#/core/api/goods/collection';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { changeInfoOf } from '#/sandbox/world/goods/listing';
import { toShopSummary } from '#/sandbox/world/goods/wire';

export const collection = serve(collectionApi, {
  list: signedIn((query, { world, user }) => {
    // Numbers without goods drop out here, before paging, so they leave no gaps in a page.
    const collected = world.collections.of(user).flatMap((number) => world.goods.get(number) ?? []);
    return pageOf(collected, query, (goods) => {
      // Takes `GameInfo` out of the shared summary, since rows of this list go without it.
      const { GameInfo: _GameInfo, ...row } = toShopSummary(goods, world.merchants);
      return { ...row, GoodsType: goods.goodsTypeId, ChangeInfo: changeInfoOf(goods) };
    });
  }),

  check: signedIn(({ ShopNumber }, { world, user }) => ({
    IsExist: world.collections.of(user).includes(ShopNumber),
  })),

  add: signedIn(({ ShopNumberList }, { world, user }) =>
    ShopNumberList.every(world.goods.get)
      ? world.collections.add(user, ShopNumberList)
      : refuse('商品不存在'),
  ),

  remove: signedIn(({ ShopNumberList }, { world, user }) => world.collections.remove(user, ShopNumberList)),
});
