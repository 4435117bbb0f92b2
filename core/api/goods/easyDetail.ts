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
  /** Game coins: yuan for one unit, the units in one piece, and their name. */
  SinglePrice?: number;
  Num?: number;
  Unit?: string;
  /** The stock. */
  Count: number;
  /** Not 0 when the goods are covered already. */
  Security?: number;
  IsMerchant?: boolean;
  IsAutoSend?: boolean;
  /** Only a buyer who knows the purchase password may order. */
  IsAssign?: boolean;
  /** 1 when the account can be transferred. */
  Transfer?: number;
  /** How game coins change hands. */
  TransactionModel?: string;
  /** Game coins may name their own buyer's form; 0 when they do not. */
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
