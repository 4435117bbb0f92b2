import type { OrderDealType, PublishedGoodsStatus } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** One of the user's own published goods. */
export interface PublishedGoodsRow {
  GoodsNumber: string;
  /** The server, or the game when the goods are valid everywhere. */
  LastId: string;
  /** The child type when there is one. */
  GoodsType: string;
  DealType: OrderDealType;
  Status: PublishedGoodsStatus;
  Title?: string;
  UnitPrice?: number;
  /** In pieces. */
  Inventory?: number;
  ExpireDate?: string;
  IsTop?: boolean;
  /** In seconds. */
  TopRemainTime?: number;
  /** The goods have a deposit, so their price cannot be changed. */
  IsCashPledge?: boolean;
  CashPledge?: number;
  RoleName?: string;
  AccountNo?: string;
  /** Why the review has failed, or why the platform took the goods off the shelf. */
  FailRemark?: string;
  /** The version that a change of price starts from. The service refuses an outdated one. */
  RowVer?: string | number;
  MinPublishQuantity?: number;
  MaxPublishQuantity?: number;
  IsAutoSend?: boolean;
}

export interface PublishedGoodsQuery extends PageQuery {
  LastId: string;
  GoodsType: string;
  /** "-1" sets no condition, here and in the next two. */
  DealType: string;
  Status: string;
  TabStatus: string;
  OrderBy: string;
  IsDelete: string;
  Keyword: string;
}

export interface PriceChange extends Pick<PublishedGoodsRow, 'GoodsNumber' | 'RowVer'> {
  UnitPrice: number;
  Inventory: number;
}

/** The user has no card that puts goods on top. */
export const NO_TOP_CARD = 6004;
/** These goods cannot be put on top. The message says why. */
export const NOT_TOPPABLE = 6005;

export const publishedGoodsApi = service('goods', {
  list: get<PublishedGoodsQuery, Page<PublishedGoodsRow>>('/Api/Goods/UserCenter/List'),
  setTop: get<{ GoodsNumber: string }>('/Api/Goods/UserCenter/SetTop'),
  changePrice: postJson<PriceChange>('/Api/Goods/UserCenter/ChangePrice'),
  /** The stock as it is now, which the list can lag behind. */
  inventory: get<{ GoodsNumber: string }, number | string>('/Api/Goods/UserCenter/GetGoodsInventory'),
  putOnShelf: postJson<{ ShopNo: string }>('/Api/Goods/UserCenter/OnShelfNew'),
  takeOffShelf: postJson<{ ShopNo: string }>('/Api/Goods/UserCenter/OffShelfNew'),
  putListOnShelf: postJson<{ ListGoodsNumber: string[] }>('/Api/Goods/UserCenter/OnShelf'),
  takeListOffShelf: postJson<{ ListGoodsNumber: string[] }>('/Api/Goods/UserCenter/OffShelf'),
});
