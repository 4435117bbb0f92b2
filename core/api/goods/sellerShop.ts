import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** The seller of a goods item, as buyers see them. */
export interface SellerInfo {
  /** May lack its scheme. */
  SellerAvatar?: string;
  SellerReputation?: number | string | null;
  /** The deal rate, in percent. */
  SelfdataRate?: number | string | null;
}

export const sellerShopApi = service('goods', {
  info: get<{ ShopNumber: string }, SellerInfo>('/Api/Seller/Info'),
  similarGoods: get<{ ShopNumber: string } & PageQuery, Page<ShopSummary>>(
    '/Api/Seller/GetSellerSimilarShop',
  ),
});
