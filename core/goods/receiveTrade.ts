// A merchant's offer in a list may be outdated. So these functions fetch and check it again before its confirmation
// opens. They tell the user why they can't go on. Await them inside the screen's `useSubmitLock`.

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
  /** Decides for a game under maintenance that has no `CanTrade`. */
  tradesUnlessSaid?: boolean;
}

function passes(obstacle: string | undefined) {
  ToastUtil.showText(obstacle);
  return obstacle === undefined;
}

/** Whether a freshly fetched offer and its game allow the trade. Tells the user if not. */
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
