/*
 * Searches the goods on sale and returns a page of summaries, unless the list is locked.
 */
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { serve } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { searchGoods } from '#/sandbox/world/goods/search';
import { toShopSummary } from '#/sandbox/world/goods/wire';

export const goodsQuery = serve(goodsQueryApi, {
  list: (query, { world, user }) => {
    // Recorded before the lock is checked, so a blocked search also enters the history.
    world.browseHistories.record(user, query);
    // An obstacle becomes the answer and the search does not run.
    return (
      world.listLock.obstacle() ??
      pageOf(searchGoods(world.goods.onSale(), query), query, (goods) =>
        toShopSummary(goods, world.merchants),
      )
    );
  },
});
