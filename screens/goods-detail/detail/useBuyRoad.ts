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
  /** Also when they are sold out: to this very user, whose order the new one replaces. */
  allowsOrder?: boolean;
}

export type BuyRoad = ReturnType<typeof useBuyRoad>;

/** The page's one road to a purchase, which the action bar and a finished login both take. */
export function useBuyRoad({ gameId, allowsOrder, ...goods }: GoodsToBuy) {
  const openConfirmation = useOrderConfirmation();
  const getGameModel = () => call(gamesApi.model, { id: gameId });

  /** Opens the confirmation if the goods and their game are as the buyer saw them, and else tells `onTip` why not. */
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

  // All who call `buy` do so under this lock: each would open a confirmation of its own.
  const travel = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  return { buy, travel };
}
