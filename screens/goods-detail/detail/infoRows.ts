import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsDealType } from '#/core/api/goods/codes';
import type { ShopDetail } from '#/core/api/goods/shopDetail';
import { goodsTypesOf, propertyOf } from '#/core/goods/shopSummary';
import type { FlatGameInfo } from '#/core/queries/gameInfo';
import { isFilled } from '#/core/validation/emptiness';
import { serverTextOf } from './facts';

export interface GoodsInfoRow {
  key: string;
  value: string;
}

export const GOODS_NUMBER_KEY = '商品编号';

const DEAL_TYPE_NAMES: Record<GoodsDealType, string> = {
  [GoodsDealType.ServiceDelivery]: '客服代发',
  [GoodsDealType.SellerDelivery]: '卖家发货',
  [GoodsDealType.Account]: '账号',
  [GoodsDealType.FirstCharge]: '首充',
  [GoodsDealType.Renewal]: '续充',
  [GoodsDealType.TopUp]: '代充',
};

const backTardeType = (dealType: GoodsDealType) => DEAL_TYPE_NAMES[dealType] ?? '';

/** The table "商品信息". The rows that need the game or the prompt join it when those arrive. */
export function infoRowsOf(detail: ShopDetail, game?: FlatGameInfo, prompt?: string): GoodsInfoRow[] {
  const { DealType, ProductDescription } = detail;
  const rows: GoodsInfoRow[] = [];
  const add = (key: string, value: unknown) => rows.push({ key, value: String(value ?? '') });
  const server = serverTextOf(game);

  if (DealType === GoodsDealType.Account) add('出售次数', detail.NumberOfTransactions);
  if (propertyOf(detail) === GoodsTypeProperty.Equipment) add('交易类型', backTardeType(DealType));
  add(GOODS_NUMBER_KEY, detail.ShopNumber);
  if (server) add('游戏区服', server);
  if (game?.goodsTypeInfo) {
    add('商品类型', [game.goodsTypeInfo, goodsTypesOf(detail)[1]?.Name].filter(Boolean).join('/'));
  }
  for (const [name, value] of Object.entries(detail.ShopAttributesList ?? {})) add(name, value);
  if (isFilled(ProductDescription))
    add('卖家描述', `<div>${ProductDescription.replaceAll('&nbsp;', ' ')}</div>`);
  if (isFilled(prompt)) add('系统描述', prompt);
  return rows;
}
