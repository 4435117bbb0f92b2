import { useFreezeNotice } from '#/components/dialogs/useFreezeNotice';
import { GoodsDealType, isTopUpDeal } from '#/core/api/goods/codes';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { BUY_FROZEN_REASON, BUY_FROZEN_TITLE } from '#/core/navigation/gates';
import { returnOrPush } from '#/core/navigation/navigate';
import { checkCanBuy } from '#/core/queries/gates';

interface Order {
  shopNumber: string;
  goodsVersion?: number;
  /** The buyer bids a lower price instead of paying the one asked. */
  isReduction?: boolean;
}

interface Purchase extends Order {
  dealType: GoodsDealType | undefined;
}

/**
 * Finds an order confirmation that is already open. Return to it, since it holds what the buyer has typed and ordered.
 */
const isSameOrder = (open: Order, wanted: Order) =>
  open.shopNumber === wanted.shopNumber &&
  open.goodsVersion === wanted.goodsVersion &&
  Boolean(open.isReduction) === Boolean(wanted.isReduction);

/**
 * Returns the function that opens the order confirmation for a deal type. Every purchase goes through it. Only
 * ordinary goods need the freeze check. Call it inside a submit lock.
 */
export function useOrderConfirmation() {
  const showFreeze = useFreezeNotice();

  return useStableCallback(async (isStillThere: IsStillThere, { dealType, ...order }: Purchase) => {
    if (!isStillThere()) return;
    if (isTopUpDeal(dealType)) {
      const isXc = dealType === GoodsDealType.Renewal;
      const { shopNumber } = order;
      returnOrPush(
        'NumChargeOrderSure',
        '',
        { shopNumber, isXc },
        (open) => open.shopNumber === shopNumber && Boolean(open.isXc) === isXc,
      );
      return;
    }

    const permission = await checkCanBuy();
    if (!permission.ok || !isStillThere()) return;
    const { CanBuyShop, ExpirationTime } = permission.data;
    if (CanBuyShop) returnOrPush('OrdinaryOrderSure', '', order, (open) => isSameOrder(open, order));
    else showFreeze(BUY_FROZEN_TITLE, BUY_FROZEN_REASON, ExpirationTime);
  });
}
