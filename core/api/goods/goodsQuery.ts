import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { LevelType } from '#/core/api/game/routes';
import type { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { postJson, service } from '#/core/api/service';

export enum GoodsSortType {
  Overall = 1,
  Newest = 2,
  PriceAscending = 3,
  PriceDescending = 4,
  UnitPriceAscending = 5,
  UnitPriceDescending = 6,
  DiscountAscending = 7,
  DiscountDescending = 8,
  FastestDelivery = 9,
}

/** Codes may be sent as texts, and an empty text sets no condition. */
export interface GoodsQuery extends PageQuery {
  DealType?: GoodsDealType | string;
  /** The child type when one is chosen, else the goods type. */
  GoodsType?: string | null;
  /** The last chosen place on the route (region, server), or the game. */
  LastId: string;
  SecurityList?: (GoodsSecurityCode | string)[];
  SortType?: GoodsSortType | string;
  Title?: string;
  /** `Title` in Home's requests. */
  KeyWord?: string;
  MinPrice?: string;
  MaxPrice?: string;
  /**
   * Keyed by the attribute's `Identify`. Holds the `Identify` of each chosen value, or bounds such as "min60" and
   * "max".
   */
  ShopAttributeIdentifyList?: Record<string, string[]>;
}

/** One row of the goods lists. */
export interface ShopSummary {
  ShopNumber: string;
  Title: string;
  SubTitle?: string;
  ShowSuffix?: string;
  /** The place where the goods are sold, usually a server. */
  LastId: string;
  /** The id of the top-level goods type. */
  GoodsType?: string;
  CurrentLevelType?: LevelType;
  DealType: GoodsDealType;
  GameInfo?: GameInfoListEntry;
  SecurityList?: GoodsSecurityCode[];
  IsMerchant?: boolean;
  /** Pinned to the top. */
  IsDesktopIcon?: boolean;
  IsAutoSendShop?: boolean;
  IsAutoSendOpen?: boolean;
  /** Shows the tag "比例最佳". */
  IsRecommend?: boolean;
  ShopAttributesList?: Record<string, string>;
  ShopAttributesListAll?: Record<string, string>;
  KefuFirstImage?: string;
  GoodsImgList?: string[];
  PromotionPrice: number;
  OriginalPrice?: number;
  /** In tenths of the original price, as written before "折". */
  Discount?: number;
  /** The stock. */
  Count?: number;
  /** Game units per yuan. */
  SingleUnit?: number;
  NumUnit?: string;
  /** Yuan per game unit. */
  SinglePrice?: number;
  /** Set when goods other than coins are to show unit prices. */
  SinglePriceUnit?: string;
  /** The average, in seconds. */
  DeliveryTime?: number;
  GoodsVersion?: number;
  CreateDate?: string;
}

export const goodsQueryApi = service('goods', {
  list: postJson<GoodsQuery, Page<ShopSummary>>('/Api/Goods/UserCenter/QueryList'),
});
