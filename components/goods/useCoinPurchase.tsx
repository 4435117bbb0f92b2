import { useRef } from 'react';
import {
  FunctionFrozenModal,
  type FunctionFrozenModalHandle,
} from '#/components/dialogs/FunctionFrozenModal';
import { goodsCardApi } from '#/core/api/goods/goodsCard';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { BUY_FROZEN_TITLE } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { checkCanBuy } from '#/core/queries/gates';
import { call } from '#/core/request/call';

type Coins = Pick<ShopSummary, 'ShopNumber' | 'GoodsVersion'>;

/**
 * Buying game coins straight from a list. The screen draws `frozenModal` once; `frozenReason` takes the place
 * of the service's own words in it. `gotoBuyCoin` never changes, so it redraws no row.
 */
export function useCoinPurchase({ frozenReason }: { frozenReason?: string } = {}) {
  const modal = useRef<FunctionFrozenModalHandle>(null);

  const paymentProcess = useSubmitLock(async (isStillThere, { ShopNumber, GoodsVersion }: Coins) => {
    const orderable = await call(goodsCardApi.canCreateOrder, { shopNum: ShopNumber });
    if (!orderable.ok) return;
    const permission = await checkCanBuy();
    if (!permission.ok || !isStillThere()) return;

    const { CanBuyShop, Remark, ExpirationTime } = permission.data;
    if (CanBuyShop)
      navigateTo(
        'OrdinaryOrderSureModal',
        { shopNumber: ShopNumber, goodsVersion: GoodsVersion },
        (open) => open.shopNumber === ShopNumber,
      );
    else modal.current?.showModal(BUY_FROZEN_TITLE, frozenReason ?? Remark, ExpirationTime, true);
  });
  const gotoBuyCoin = useStableCallback(paymentProcess);

  return { gotoBuyCoin, frozenModal: <FunctionFrozenModal ref={modal} /> };
}
