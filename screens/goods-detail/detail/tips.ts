import type { GameModel } from '#/core/api/game/games';
import type { ChangeInfo, ShopDetail } from '#/core/api/goods/shopDetail';
import { whyClosed } from '#/core/goods/offerCheck';
import { isFilled } from '#/core/validation/emptiness';

/** Why the goods cannot be bought now. An empty text means that they can. */
export interface GoodsTip {
  text: string;
  /** The number of a newer version, or empty. */
  shopId: string;
}

const NO_TIP: GoodsTip = { text: '', shopId: '' };

export function maintenanceTip(game: GameModel | undefined): GoodsTip | undefined {
  const text = whyClosed(game);
  return text ? { text, shopId: '' } : undefined;
}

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
  const maintenance = maintenanceTip(game);
  if (maintenance && !change?.IsChange) return maintenance;
  if (detail.IsThirdScreenshot && !detail.IsThirdScreenshotOver) {
    return { text: '官方正在截图中...', shopId: detail.ShopNumber };
  }
  return change?.IsChange ? changeTip(change, '商品已被卖家编辑 ') : NO_TIP;
}
