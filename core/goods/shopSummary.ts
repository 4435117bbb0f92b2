import { type GameGoodsType, GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import type { Amount } from '#/core/money/decimal';
import { mathRound } from '#/core/money/format';

const TOP_UP_PROPERTIES: readonly (string | undefined)[] = [
  GoodsTypeProperty.MobileTopUp,
  GoodsTypeProperty.FirstCharge,
  GoodsTypeProperty.AgentTopUp,
  GoodsTypeProperty.Renewal,
];

export const ALL_SERVERS = '全区全服';

type Classified = Pick<ShopSummary, 'GameInfo'>;

export const goodsTypesOf = (goods: Classified) => goods.GameInfo?.GoodsType ?? [];

/** The `GoodsTypeProperty` word of the top-level type. */
export const propertyOf = (goods: Classified) => goodsTypesOf(goods)[0]?.Property;

export const isCoins = (goods: Classified) => propertyOf(goods) === GoodsTypeProperty.Coins;

export const isTopUp = (goods: ShopSummary) => TOP_UP_PROPERTIES.includes(propertyOf(goods));

export const isForAllServers = (type: GameGoodsType | undefined) => Number(type?.IsAll) === 1;

/** Judged by the top-level type alone. */
export const isAllServerGoods = (goods: ShopSummary) =>
  isForAllServers(goodsTypesOf(goods)[0]) || isTopUp(goods);

export const hasGuarantee = (goods: ShopSummary, code: GoodsSecurityCode) =>
  goods.SecurityList?.includes(code) ?? false;

export const hasMerchantCover = (goods: ShopSummary) =>
  Boolean(goods.IsMerchant) && hasGuarantee(goods, GoodsSecurityCode.MerchantCover);

/** The largest 32-bit integer, which the service sends for goods that were never delivered. */
const NO_DELIVERY_TIME = 2_147_483_647;
const PROMISED_SECONDS = 900;

export function deliverTime(DeliveryTime: Amount) {
  const seconds = Number(DeliveryTime);
  if (!(seconds > 0 && seconds < NO_DELIVERY_TIME)) return '';
  return seconds > PROMISED_SECONDS ? '平均15+分钟发货' : `${Math.ceil(seconds / 60)}分钟内发货`;
}

type Ratio = Pick<ShopSummary, 'SingleUnit' | 'SinglePrice' | 'NumUnit'>;

const RATIO_DECIMALS = 4;
const shortRatio = (value: Amount) => Number(mathRound(value, RATIO_DECIMALS));

/** "1元=12.5000金" */
export const unitsPerYuanText = ({ SingleUnit, NumUnit }: Ratio) =>
  `1元=${mathRound(SingleUnit, RATIO_DECIMALS)}${NumUnit ?? ''}`;

/** "1金=0.08元" */
export const yuanPerUnitText = ({ SinglePrice, NumUnit }: Ratio) =>
  `1${NumUnit ?? ''}=${shortRatio(SinglePrice)}元`;

/** The subtitle, followed by "1元=12.5金，1金=0.08元" for goods that are priced by the unit. */
export function subTitleWithRatio(goods: ShopSummary) {
  const ratio =
    goods.SinglePriceUnit &&
    `1元=${shortRatio(goods.SingleUnit)}${goods.NumUnit ?? ''}，${yuanPerUnitText(goods)}`;
  return [goods.SubTitle, ratio].filter(Boolean).join(' | ');
}
