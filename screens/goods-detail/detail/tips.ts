import type { GameModel } from '#/core/api/game/games';
import type { ChangeInfo, ShopDetail } from '#/core/api/goods/shopDetail';
import { isFilled } from '#/core/validation/emptiness';

/** Why the goods cannot be bought now. An empty text means that they can. */
export interface GoodsTip {
  text: string;
  /** The number of a newer version, or empty. */
  shopId: string;
}

export const MAINTENANCE_TIP: GoodsTip = { text: '游戏官方正在维护中', shopId: '' };
const NO_TIP: GoodsTip = { text: '', shopId: '' };

/** A game that does not say whether it can be traded can. */
export const isUnderMaintenance = (game: GameModel | undefined) =>
  Boolean(game?.IsClose) && game?.CanTrade === false;

/** Goods without a newer version were withdrawn or sold, and the service says which. */
export function changeTip(
  { ShopNumber, Message = '' }: ChangeInfo,
  editedText = '商品已被卖家编辑',
): GoodsTip {
  const hasNewer = isFilled(ShopNumber) && String(ShopNumber) !== '0';
  return hasNewer ? { text: editedText, shopId: String(ShopNumber) } : { text: Message ?? '', shopId: '' };
}

/** The tip of goods as they were loaded. */
export function judgeGoodsTip(detail: ShopDetail, game: GameModel | undefined): GoodsTip {
  const change = detail.ChangeInfo;
  if (!change?.IsChange && isUnderMaintenance(game)) return MAINTENANCE_TIP;
  if (detail.IsThirdScreenshot && !detail.IsThirdScreenshotOver) {
    return { text: '官方正在截图中...', shopId: detail.ShopNumber };
  }
  return change?.IsChange ? changeTip(change, '商品已被卖家编辑 ') : NO_TIP;
}
