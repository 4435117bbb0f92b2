import type { GoodsDealType } from '#/core/api/goods/codes';
import { postJson, service } from '#/core/api/service';

/** A goods item as an order needs it. */
export interface GoodsEasyDetail {
  ShopNumber: string;
  LastId: string;
  GoodsType: string;
  /** The child type; empty when there is none. */
  GoodsTypeCate?: string;
  DealType: GoodsDealType;
  Title?: string;
  SubTitle?: string;
  /** What one piece costs. */
  PromotionPrice: number;
  OriginalPrice?: number;
  /** Coins: yuan per unit. */
  SinglePrice?: number;
  /** Coins: units per piece. */
  Num?: number;
  /** Coins: the unit's name. */
  Unit?: string;
  /** The stock. */
  Count: number;
  /** Not 0 if the goods are insured already. */
  Security?: number;
  IsMerchant?: boolean;
  IsAutoSend?: boolean;
  /** Only a buyer who knows the purchase password may order. */
  IsAssign?: boolean;
  /** 1 when the account can be transferred. */
  Transfer?: number;
  /** How game coins change hands. */
  TransactionModel?: string;
  /** The type of the coins' own order form; 0 if there is none. */
  BuyFormType?: number;
  /** Rises with every edit; lists and the detail call it `GoodsVersion`. */
  EditNo?: number | null;
  AppreciationIdList?: string[] | null;
  ShopFirstImg?: string;
}

export const easyDetailApi = service('goods', {
  /** Takes goods numbers, and answers in their order. An unknown number gets null. */
  list: postJson<string[], (GoodsEasyDetail | null)[] | null>('/Api/ShopDetail/ListEasyDetail'),
});
