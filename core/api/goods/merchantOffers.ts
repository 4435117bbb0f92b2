import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

// A merchant's offers as the merchant sees and changes them. `offers.ts` has them as everyone else sees them.

export enum OfferStatus {
  OnShelf = 1,
  OffShelf = 2,
}

/** The `MerchantType` that is sent with a mall offer. There, it is not the kind of merchant. */
export enum MallKind {
  HotSale = 1,
  Coupons = 2,
}

interface OwnOffer {
  Status?: OfferStatus;
  /** The last place on the route, usually a server, or else the game. */
  LastId: string;
  /** The child type when there is one. */
  GoodsType: string;
  /** Units per yuan. If 0, the next two fields state the price. */
  SingleUnitPrice?: number;
  /** Units per yuan. */
  UnitPriceByMoney?: number;
  /** Yuan per unit. */
  UnitPrice?: number;
  Unit?: string;
  /** Why the platform objects to the offer. Empty if it does not. */
  FailRemark?: string;
}

/** The merchant buys. */
export interface ReceiveOffer extends OwnOffer {
  ShopNo: string;
  TotalQuantity?: number;
  /** The limits of one sale. */
  MinQuantity?: number;
  MaxQuantity?: number;
}

/** The merchant sells. */
export interface MallOffer extends OwnOffer {
  ShopNumber: string;
  Inventory?: number;
  /** Whether customer service can deliver for the merchant. */
  IsSupportTrusteeship?: boolean;
  IsTrusteeship?: boolean;
  IsSetTrusteeshipData?: boolean;
  /** How the goods are handed over, when the offer names a way. */
  TransactionModel?: string;
  /** The object type of the form that trusteeship asks for. */
  MerchantType?: number;
}

export interface ShelfQuery extends PageQuery {
  /** -1 asks for all. */
  Status: OfferStatus | -1;
}

/** The numbers of the chosen offers. */
interface Chosen {
  ListShopNumber: string[];
}

export interface NewReceiveOffer {
  State: '收货中' | '下架';
  LastId: string;
  GoodsType: string;
  /** Yuan per unit. */
  SinglePrice: number;
  TotalNum: number;
  MinNum: number;
  MaxNum: number;
  PcOrMove: 'RN';
  /** Units per yuan, as typed. */
  SingleCount: string;
}

export interface NewMallOffer {
  Status: OfferStatus;
  MerchantType: MallKind;
  LastId: string;
  GoodsType: string;
  /** Yuan per unit. */
  UnitPrice: number;
  Inventory: number;
  /** Units per yuan. */
  SingleCount: number;
  /** The `ValueId` of a way to hand the goods over. */
  TradeType?: number;
}

interface OfferChange {
  GoodsStatus: OfferStatus;
  /** Units per yuan, as typed. */
  UnitPrice: string;
  ShopNumber: string;
}

export interface ReceiveOfferChange extends OfferChange {
  MaxQuantity: number;
  MinQuantity: number;
  TotalQuantity: number;
}

export interface MallOfferChange extends OfferChange {
  Inventory: number;
  IsTrusteeship?: boolean;
}

/** The data of a refused save. */
export interface SaveErrors {
  ErrorMsges?: { MsgInfo?: string }[];
}

export const receivingOffersApi = service('goods', {
  list: get<ShelfQuery, Page<ReceiveOffer>>('/Api/Receive/UserCenter/List'),
  add: postJson<NewReceiveOffer>('/Api/Receive/UserCenter/Add'),
  save: postJson<{ Goods: ReceiveOfferChange[] }>('/Api/Receive/UserCenter/Save'),
  onShelf: postJson<Chosen>('/Api/Receive/UserCenter/OnShelf'),
  offShelf: postJson<Chosen>('/Api/Receive/UserCenter/OffShelf'),
  deleteGoods: postJson<Chosen>('/Api/Receive/UserCenter/Delete'),
});

export const mallOffersApi = service('goods', {
  list: get<ShelfQuery & { MerchantType: MallKind }, Page<MallOffer>>('/Api/MallGoods/UserCenter/List'),
  add: postJson<NewMallOffer>('/Api/MallGoods/UserCenter/Add'),
  save: postJson<{ Goods: MallOfferChange[] }>('/Api/MallGoods/UserCenter/Save'),
  onShelf: postJson<Chosen>('/Api/MallGoods/UserCenter/OnShelf'),
  offShelf: postJson<Chosen>('/Api/MallGoods/UserCenter/OffShelf'),
  deleteGoods: postJson<Chosen>('/Api/MallGoods/UserCenter/Delete'),
});
