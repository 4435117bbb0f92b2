import { get, service } from '#/core/api/service';

export enum GoodImgType {
  Seller = 1,
  Official = 2,
}

/** What a goods item is asked straight from a list. */
export const goodsCardApi = service('goods', {
  pictures: get<{ goodsNumber: string }, { GoodImgs?: string[]; GoodImgType?: GoodImgType }>(
    '/Api/Goods/UserCenter/GetGoodsImg',
  ),
  /** Says no by refusing. */
  canCreateOrder: get<{ shopNum: string }>('/Api/Goods/UserCenter/CanCreateOrder'),
});
