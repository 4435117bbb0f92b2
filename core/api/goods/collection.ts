import { get, postJson, service } from '#/core/api/service';

/** The user's favourites. */
export const collectionApi = service('goods', {
  check: get<{ ShopNumber: string }, { IsExist?: boolean }>('/Api/MyGoodsCollection/CheckCollectioned'),
  add: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Add'),
  remove: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Delete'),
});
