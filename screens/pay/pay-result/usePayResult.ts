import { useEffect, useRef, useState } from 'react';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { closeScreen, isRouteOpen } from '#/core/navigation/navigate';
import { useOnFront } from '#/core/navigation/useOnFront';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { paymentOf, recordAnswer, recordPayment } from '#/core/pay/paymentRecords';
import { askPaymentState } from '#/core/pay/paymentState';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isRefused } from '#/core/request/outcome';
import { getReturnInfo } from '#/screens/pay/flow/getReturnInfo';
import { type PayRoute, replaceWithPayResult } from '#/screens/pay/flow/payFlow';

const POLL_INTERVAL_MS = 5000;
const POLL_LIMIT_MS = 500_000;
const COUNTDOWN_SECONDS = 5;

export const DECLINED = '支付失败';
const ASKING = '正在查询支付结果...';

/**
 * Polls until the result of the payment is known, then opens what follows. Tries again if that fails. Once an answer
 * has said "paid", the result stays "paid".
 */
export function usePayResult(route: PayRoute) {
  const { orderId } = route.params;
  const isMounted = useIsMounted();
  const poll = usePoll();
  /** The business order, once it is known to be paid. */
  const paidOrderId = useRef<string>(undefined);
  const [wasCharged] = useState(() => paymentOf(orderId).charges.length > 0);
  const [statusText, setStatusText] = useState('');
  const [returnAddress, setReturnAddress] = useState<string>();
  const [openedAt] = useState(() => Date.now());
  const countdown = useCountdown(async () => {
    if (statusText === DECLINED) return closeScreen(route.key);
    const lookup = paySuccessGoPage(route.key, returnAddress, route.params.title);
    if (!lookup) return;
    await lookup;
    const isOpen = isRouteOpen('PayResult', (open) => open.orderId === orderId);
    // The page stays open if the goods failed to load, or if another screen came to the front. The next attempt then
    // closes it. Stop after the time limit, since the goods will never load.
    if (isOpen && Date.now() - openedAt < POLL_LIMIT_MS) countdown.start(COUNTDOWN_SECONDS);
  });

  function leaveThrough(address: string) {
    setReturnAddress(address);
    countdown.start(COUNTDOWN_SECONDS);
  }

  const openNext = useSubmitLock(async (_, businessOrderId: string, options?: CallOptions) => {
    if (await getReturnInfo(businessOrderId, { route, isMounted, leaveThrough, options })) poll.stop();
  });

  const getPayResult = useStableCallback(async (options?: CallOptions) => {
    if (paidOrderId.current !== undefined) return openNext(paidOrderId.current, options);
    const result = await call(payResultApi.userState, { OrderId: orderId }, options);
    if (!result.ok && !isRefused(result)) return setStatusText((shown) => shown || ASKING);
    // Go on after a refusal too: the pay order may have been closed after a declined charge.
    if (result.ok) recordAnswer(orderId, result.data);
    const { state, payOrderId } = await askPaymentState(orderId);
    if (paidOrderId.current !== undefined || !isMounted()) return;
    if (state === 'paid' && payOrderId !== orderId) return replaceWithPayResult(route, payOrderId);

    const { businessId, charges, isUnanswered } = paymentOf(orderId);
    const isDeclined = wasCharged && charges.length === 0 && !isUnanswered;
    if (state === 'paid') {
      paidOrderId.current = businessId ?? '';
      recordPayment(orderId, { isShown: true });
      setStatusText(PAID);
      closeChargingPages([orderId]);
      await openNext(paidOrderId.current, options);
    } else if (isDeclined && (state === 'unpaid' || state === 'closed')) {
      poll.stop();
      setStatusText(DECLINED);
      countdown.start(COUNTDOWN_SECONDS);
    } else setStatusText(ASKING);
  });

  const isLeaving = returnAddress !== undefined || statusText === DECLINED;
  const startPoll = useStableCallback(() => {
    if (isLeaving) return;
    void getPayResult();
    // Silent, so that a waiting user reads only once that the network is down.
    const onTick = () => getPayResult({ isSilent: true });
    poll.start({ intervalMs: POLL_INTERVAL_MS, limitMs: POLL_LIMIT_MS, onTick });
  });
  useEffect(startPoll, [startPoll]);
  // The bank's own app may have been in front for longer than the limit.
  useOnFront(startPoll);
  return { statusText, seconds: isLeaving ? Math.max(countdown.seconds, 1) : undefined };
}
