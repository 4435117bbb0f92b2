import { get, service } from '#/core/api/service';

export enum GoodImgType {
  Seller = 1,
  Official = 2,
}

/** What a list asks about a goods item without opening it. */
export const goodsCardApi = service('goods', {
  pictures: get<{ goodsNumber: string }, { GoodImgs?: string[]; GoodImgType?: GoodImgType }>(
    '/Api/Goods/UserCenter/GetGoodsImg',
  ),
  /** Succeeds if the goods can be ordered, and is refused otherwise. */
  canCreateOrder: get<{ shopNum: string }>('/Api/Goods/UserCenter/CanCreateOrder'),
});
