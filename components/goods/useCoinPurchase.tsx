import { useFreezeNotice } from '#/components/dialogs/useFreezeNotice';
import { goodsCardApi } from '#/core/api/goods/goodsCard';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { BUY_FROZEN_TITLE } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { openUnpaidOrder } from '#/core/orders/unpaidOrder';
import { checkCanBuy } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { hasNoAnswer } from '#/core/request/outcome';

type Coins = Pick<ShopSummary, 'ShopNumber' | 'GoodsVersion'>;

/**
 * Buys game coins straight from a list. A frozen user reads `frozenReason` instead of the service's reason. The
 * returned function never changes, so it redraws no row.
 */
export function useCoinPurchase({ frozenReason }: { frozenReason?: string } = {}) {
  const showFreeze = useFreezeNotice();

  const paymentProcess = useSubmitLock(async (isStillThere, { ShopNumber, GoodsVersion }: Coins) => {
    const orderable = await call(goodsCardApi.canCreateOrder, { shopNum: ShopNumber }, { quiet: true });
    if (!orderable.ok) {
      if (hasNoAnswer(orderable) || !(await openUnpaidOrder(ShopNumber, isStillThere)))
        toastFailure(orderable);
      return;
    }
    const permission = await checkCanBuy();
    if (!permission.ok || !isStillThere()) return;

    const { CanBuyShop, Remark, ExpirationTime } = permission.data;
    if (CanBuyShop)
      navigateTo(
        'OrdinaryOrderSureModal',
        { shopNumber: ShopNumber, goodsVersion: GoodsVersion },
        (open) => open.shopNumber === ShopNumber,
      );
    else showFreeze(BUY_FROZEN_TITLE, frozenReason ?? Remark, ExpirationTime);
  });
  return useStableCallback(paymentProcess);
}
