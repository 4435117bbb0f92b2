import type { GameModel } from '#/core/api/game/games';
import { isTopUpDeal } from '#/core/api/goods/codes';
import type { ChangeInfo, ShopDetail } from '#/core/api/goods/shopDetail';
import { whyClosed } from '#/core/goods/offerCheck';
import { hasNewerVersion } from '#/core/goods/soldOut';

/** Why the goods cannot be bought now. An empty text means that they can. */
export interface GoodsTip {
  text: string;
  /** The number of a newer version, or empty. */
  shopId: string;
  /** The user's own unpaid order, which holds the goods. */
  orderId?: string;
  /** Whether a new order may replace that order. */
  allowsOrder?: boolean;
  /** It isn't known yet whether the goods can be bought. */
  isAsking?: boolean;
}

/** The goods, with what is known of the user's own unpaid order of them. */
export interface GoodsWithOrder extends ShopDetail {
  /** The user's own unpaid order, when it holds the last piece. */
  ownOrderId?: string;
  /** The search for that order hasn't ended. */
  mayHaveOrder?: boolean;
}

const NO_TIP: GoodsTip = { text: '', shopId: '' };

export function maintenanceTip(game: GameModel | undefined): GoodsTip | undefined {
  const text = whyClosed(game);
  return text ? { text, shopId: '' } : undefined;
}

/** Goods without a newer version were withdrawn or sold, and the service says which. */
export const changeTip = (change: ChangeInfo, editedText = '商品已被卖家编辑'): GoodsTip =>
  hasNewerVersion(change)
    ? { text: editedText, shopId: String(change.ShopNumber) }
    : { text: change.Message ?? '', shopId: '' };

/** The tip of goods as they were loaded. */
export function judgeGoodsTip(detail: GoodsWithOrder, game: GameModel | undefined): GoodsTip {
  const change = detail.ChangeInfo;
  const maintenance = maintenanceTip(game);
  if (maintenance && !change?.IsChange) return maintenance;
  if (detail.IsThirdScreenshot && !detail.IsThirdScreenshotOver) {
    return { text: '官方正在截图中...', shopId: detail.ShopNumber };
  }
  if (detail.ownOrderId) {
    return {
      text: '您已下单该商品，请尽快支付',
      shopId: '',
      orderId: detail.ownOrderId,
      // The confirmation of a top-up doesn't offer goods that are sold out.
      allowsOrder: !isTopUpDeal(detail.DealType),
    };
  }
  if (detail.mayHaveOrder) return { ...NO_TIP, isAsking: true };
  return change?.IsChange ? changeTip(change, '商品已被卖家编辑 ') : NO_TIP;
}
