import type { ChangeInfo } from '#/core/api/goods/shopDetail';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** A merchant's permanent offer of game currency. Quantities count units of that currency. */
interface MerchantOffer {
  ShopNumber: string;
  GameId: string;
  LastId: string;
  GoodsType: string;
  /** The child goods type, if any. */
  GoodsTypeCate?: string;
  NumUnit?: string;
  /** Units per yuan; 0 when the price is stated by the unit only. */
  SingleUnitPrice: number;
  /** Yuan per unit. */
  UnitPrice: number;
  /** The least quantity, as a list row names it. */
  SalesQuantity: number;
  /** What the least quantity costs. */
  SalesAmount: number;
  /** The least quantity, as a detail names it. */
  MinNum: number;
  IsTrusteeship?: boolean;
  ChangeInfo?: ChangeInfo;
}

/** The merchant sells. */
export interface MallOffer extends MerchantOffer {
  /** The stock, as a list row names it. */
  KucunNum: number;
  /** The stock, as a detail names it. */
  Inventory: number;
  /** A quantity must be a multiple of this number, unless the number is 0. */
  MinJsNum: number;
  Unit?: string;
  TradeType?: string;
}

/** The merchant buys. */
export interface ReceiveOffer extends MerchantOffer {
  /** Yuan per unit. */
  SinglePrice: number;
  /** The largest quantity of one order, as a list row names it. */
  MaxReceiveCount: number;
  /** The largest quantity of one order, as a detail names it. */
  MaxNum: number;
  /** How much the merchant still buys in all. */
  TotalNum: number;
}

interface OfferQuery extends PageQuery {
  LastId: string;
  GoodsType: string;
  SplitPage?: boolean;
}

/** A goods list's attribute map, as JSON text. Each list has its own spelling. */
export interface MallFilter {
  shopAttributeIdentifyList?: string;
  ShopAttributeIdentifyList?: string;
}

export const offersApi = service('goods', {
  mallList: get<OfferQuery & MallFilter, Page<MallOffer>>('/Api/MallGoods/UserCenter/QueryList'),
  mallDetail: get<{ ShopNumber: string }, MallOffer>('/Api/MallGoods/UserCenter/EasyDetail'),
  receiveList: get<OfferQuery, Page<ReceiveOffer>>('/Api/Receive/UserCenter/QueryList'),
  receiveDetail: get<{ ShopNumber: string }, ReceiveOffer>('/Api/Receive/UserCenter/EasyDetail'),
});
