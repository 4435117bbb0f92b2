// Checks for a merchant's offer. An offer in a list may be outdated, so it is fetched and checked again before its
// confirmation opens. Each check returns the message that stops the trade, or `undefined`.
import type { GameModel } from '#/core/api/game/games';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import type { ChangeInfo } from '#/core/api/goods/shopDetail';

export const whyFull = (leastQuantity: number, { TotalNum }: Pick<ReceiveOffer, 'TotalNum'>) =>
  Number(leastQuantity) > Number(TotalNum) ? '收货数量已满或已下架' : undefined;

/** An empty text stops the trade too: the service gave no reason. */
export function whyChanged(change: ChangeInfo | undefined) {
  if (!change?.IsChange) return undefined;
  const hasSuccessor = Number(change.ShopNumber ?? 0) !== 0;
  return hasSuccessor ? '商品已被卖家编辑' : (change.Message ?? '');
}

/** `tradesUnlessSaid` decides for a game under maintenance that has no `CanTrade`. */
export const whyClosed = (game: GameModel | null | undefined, { tradesUnlessSaid = true } = {}) =>
  game?.IsClose && !(game.CanTrade ?? tradesUnlessSaid) ? '游戏官方正在维护中' : undefined;
