import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import type { ChangeInfo } from '#/core/api/goods/shopDetail';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** One of the user's favourites. It has only the ids of its game and goods type, not their names. */
export interface GoodsCollectionRow extends Omit<ShopSummary, 'GameInfo'> {
  /** Whether the goods have changed since they were collected. */
  ChangeInfo?: ChangeInfo;
}

/** The user's favourites. */
export const collectionApi = service('goods', {
  list: get<PageQuery, Page<GoodsCollectionRow>>('/Api/MyGoodsCollection/List'),
  check: get<{ ShopNumber: string }, { IsExist?: boolean }>('/Api/MyGoodsCollection/CheckCollectioned'),
  add: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Add'),
  remove: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Delete'),
});
