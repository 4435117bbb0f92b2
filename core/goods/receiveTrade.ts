// A merchant's offer in a list may be stale, so it is fetched and judged again before its confirmation opens. The user
// is told what stands in the way. Await these inside the screen's `useSubmitLock`.

import { gamesApi } from '#/core/api/game/games';
import { offersApi, type ReceiveOffer } from '#/core/api/goods/offers';
import type { ChangeInfo } from '#/core/api/goods/shopDetail';
import { whyChanged, whyClosed, whyFull } from '#/core/goods/offerCheck';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface GameCheck {
  isStillThere: IsStillThere;
  gameId: string;
  /** Decides for a game under maintenance that does not say whether it trades. */
  tradesUnlessSaid?: boolean;
}

function passes(obstacle: string | undefined) {
  ToastUtil.showText(obstacle);
  return obstacle === undefined;
}

/** Judges an offer of either kind that has just been fetched, and its game. */
export async function isBuy(
  fresh: { ChangeInfo?: ChangeInfo },
  { isStillThere, gameId, tradesUnlessSaid }: GameCheck,
) {
  if (!passes(whyChanged(fresh.ChangeInfo))) return false;
  const game = await call(gamesApi.model, { id: gameId });
  return game.ok && isStillThere() && passes(whyClosed(game.data, { tradesUnlessSaid }));
}

/** Sells to a merchant: opens the confirmation of a receiving offer under `title`. */
export async function getReciveShopsBuy(
  { ShopNumber, SalesQuantity }: Pick<ReceiveOffer, 'ShopNumber' | 'SalesQuantity'>,
  goodsNum: string,
  { title = '', ...game }: GameCheck & { title?: string },
) {
  const fresh = await call(offersApi.receiveDetail, { ShopNumber });
  if (!fresh.ok || !fresh.data || !game.isStillThere() || !passes(whyFull(SalesQuantity, fresh.data))) return;
  if (!(await isBuy(fresh.data, game))) return;
  NavigationHelper.pushNextComponent('ShippingOrderSureNewModal', title, { goodsInfo: fresh.data, goodsNum });
}
