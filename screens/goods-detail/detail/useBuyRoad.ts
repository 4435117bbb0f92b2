import { useOrderConfirmation } from '#/components/goods/useOrderConfirmation';
import { gamesApi } from '#/core/api/game/games';
import type { GoodsDealType } from '#/core/api/goods/codes';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { changeTip, type GoodsTip, isUnderMaintenance, MAINTENANCE_TIP } from './tips';

export interface GoodsToBuy {
  shopNumber: string;
  gameId: string;
  dealType: GoodsDealType;
  goodsVersion?: number;
}

/** Makes sure that the goods and their game are as the buyer saw them, and opens the confirmation. */
export function useBuyRoad({ gameId, ...goods }: GoodsToBuy, onTip: (tip: GoodsTip) => void) {
  const { openConfirmation, frozenModal } = useOrderConfirmation();
  const isMounted = useIsMounted();

  async function buy(isReduction?: boolean) {
    const buyable = await call(shopDetailApi.buyable, { ShopNumber: goods.shopNumber });
    if (!buyable.ok || !isMounted()) return;
    const change = buyable.data?.ChangeInfo;
    if (change?.IsChange) {
      if (change.Message) ToastUtil.showText(change.Message);
      return onTip(changeTip(change));
    }

    const game = await call(gamesApi.model, { id: gameId });
    if (!game.ok || !isMounted()) return;
    if (isUnderMaintenance(game.data)) return onTip(MAINTENANCE_TIP);

    void LoginTool.asyncGetChildToken('order');
    await openConfirmation(isReduction === undefined ? goods : { ...goods, isReduction });
  }

  return { buy, frozenModal };
}
