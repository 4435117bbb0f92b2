import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { get, service } from '#/core/api/service';

export enum ShopState {
  AwaitingReview = '等待审核',
  Approved = '审核成功',
  Rejected = '审核失败',
  OffShelf = '商品下架',
  Expired = '商品过期',
}

/** Whether a goods item or an offer was edited or withdrawn since it was listed. */
export interface ChangeInfo {
  IsChange: boolean;
  /** The number of the latest version; 0 or empty when there is none. */
  ShopNumber?: string | 0;
  Message?: string;
}

export interface ReportItem {
  Name: string;
  CheckedValues: string[];
}

export interface VerificationReport {
  /** Each check with its result texts. */
  ColumnList?: ReportItem[];
  /** Each group with its pictures. */
  ImageList?: ReportItem[];
  KefuInfo?: { Avatar?: string; NickName?: string; VerificationTime?: string };
}

export interface ShopDetail extends ShopSummary {
  GoodsType: string;
  /** The kind of the game: "手机游戏" or another. */
  Type?: string;
  ShopState?: ShopState;
  ChangeInfo?: ChangeInfo;
  /** How long the payout is delayed, for the guarantees that delay it. */
  SecurityDays?: string | number;
  IsAutoSend?: boolean;
  IsPriceCut?: boolean;
  /** Meant for one buyer, who knows its purchase password. */
  IsAssign?: boolean;
  /** Official screenshots were ordered. */
  IsThirdScreenshot?: boolean;
  IsThirdScreenshotOver?: boolean;
  SellerPrintscreenList?: string[];
  KefuPrintscreenList?: string[];
  VerificationReport?: VerificationReport;
  NumberOfTransactions?: number;
  /** The seller's HTML. */
  ProductDescription?: string;
}

export const shopDetailApi = service('goods', {
  get: get<{ ShopNumber: string }, ShopDetail>('/Api/ShopDetail/Get'),
  buyable: get<{ ShopNumber: string }, { ChangeInfo?: ChangeInfo }>('/Api/ShopDetail/Buyable'),
  /** The screenshots by which customer service certified an account. */
  certifiedPictures: get<{ ShopNumber: string }, string[]>('/Api/JieTuImg/List'),
  /** The lowest price that goods of a type may have. */
  minPrice: get<{ GoodsTypeId: string }, number | string>('/Api/Goods/UserCenter/GetMinShopPrice'),
});
