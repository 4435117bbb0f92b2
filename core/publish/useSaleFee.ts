import { useEffect, useRef, useState } from 'react';
import { OrderDealType } from '#/core/api/order/codes';
import { ChargeType, feesApi, type SaleCharge, SaleService } from '#/core/api/order/fees';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import { isPositive } from '#/core/publish/priceRules';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer, isRefused } from '#/core/request/outcome';

const PAUSE_MS = 600;

/** What the fee depends on besides the price. */
export interface SaleTerms {
  lastId: string;
  goodsTypeId: string;
  dealType: number;
  /** What the seller adds to the sale, in the order in which the form names it. */
  addedServices: readonly SaleService[];
}

function chargeTypeOf(dealType: number): SaleCharge {
  if (dealType === OrderDealType.SellerDelivery) return ChargeType.SellerDelivery;
  // Sellers publish what they deliver directly under the mall's code.
  return dealType === OrderDealType.Mall ? ChargeType.SellerDirect : ChargeType.Sale;
}

const feeQuery = (price: string, terms: SaleTerms) => ({
  LastId: terms.lastId,
  GameGoodsTypeId: terms.goodsTypeId,
  ChargeType: chargeTypeOf(terms.dealType),
  AddedServiceType: [SaleService.None, ...terms.addedServices],
  OrderMoney: price,
});

/**
 * The platform's fee on a sale at this price. Undefined while it is unknown, but a refusal leaves the last fee. Follows
 * the price, with at most one request in 600 ms.
 */
export function useSaleFee(price: string, terms: SaleTerms, onFee?: (fee: number | undefined) => void) {
  const [fee, setFee] = useState<number>();
  const latest = useLatest();
  const pause = useTimeout();
  const newest = useRef(price);
  const isWaiting = useRef(false);
  const [isPending, setPending] = useState(false);

  const ask = useStableCallback(async (options?: CallOptions) => {
    isWaiting.current = false;
    const isCurrent = latest.begin();
    if (!isPositive(newest.current)) return setPending(false);
    const answer = await call(feesApi.fee, feeQuery(newest.current, terms), options);
    if (!isCurrent()) return;
    setPending(hasNoAnswer(answer));
    if (isRefused(answer) || !isPositive(newest.current)) return;
    const newFee = answer.ok ? (answer.data?.Fee ?? 0) : undefined;
    setFee(newFee);
    onFee?.(newFee);
  });
  useAutoRetry(() => isPending, ask, isPending);

  useEffect(() => {
    newest.current = price;
    if (isWaiting.current) return;
    isWaiting.current = true;
    pause.start(ask, PAUSE_MS);
  }, [price, pause, ask]);

  return isPositive(price) ? fee : 0;
}
