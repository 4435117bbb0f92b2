import { collectionApi } from '#/core/api/goods/collection';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

export const collection = serve(collectionApi, {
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
