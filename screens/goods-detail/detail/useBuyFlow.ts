import { useOrderConfirmation } from '#/components/goods/useOrderConfirmation';
import { gamesApi } from '#/core/api/game/games';
import type { GoodsDealType } from '#/core/api/goods/codes';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { changeTip, type GoodsTip, maintenanceTip } from './tips';

interface GoodsToBuy {
  shopNumber: string;
  gameId: string;
  dealType: GoodsDealType;
  goodsVersion?: number;
  /** The goods are sold out only because of the user's own unpaid order. A new order may replace that one. */
  allowsOrder?: boolean;
}

export type BuyFlow = ReturnType<typeof useBuyFlow>;

/** Leads from the goods to the order. For the action bar, and for a purchase that continues after a login. */
export function useBuyFlow({ gameId, allowsOrder, ...goods }: GoodsToBuy) {
  const openConfirmation = useOrderConfirmation();
  const getGameModel = () => call(gamesApi.model, { id: gameId });

  /** Opens the confirmation if the goods and their game can still be bought. If not, `onTip` is told why. */
  async function buy(isStillThere: IsStillThere, onTip: (tip: GoodsTip) => void, isReduction?: boolean) {
    const buyable = await call(shopDetailApi.buyable, { ShopNumber: goods.shopNumber });
    if (!buyable.ok || !isStillThere()) return;
    const change = buyable.data?.ChangeInfo;
    const tip = change?.IsChange ? changeTip(change) : undefined;
    if (tip && (tip.shopId || !allowsOrder)) {
      if (change?.Message) ToastUtil.showText(change.Message);
      return onTip(tip);
    }

    const game = await getGameModel();
    if (!game.ok || !isStillThere()) return;
    const maintenance = maintenanceTip(game.data);
    if (maintenance) return onTip(maintenance);

    void LoginTool.asyncGetChildToken('order');
    await openConfirmation(isStillThere, isReduction === undefined ? goods : { ...goods, isReduction });
  }

  // Call `buy` only under this lock. Otherwise two presses would open two confirmations.
  const exclusively = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  return { buy, exclusively };
}
