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
import { hear, note, paymentOf } from '#/core/pay/ledger';
import { ask } from '#/core/pay/standing';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isRefused } from '#/core/request/outcome';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import { type PayRoute, replaceWithPayResult } from '#/screens/pay/road/payRoad';

const POLL_INTERVAL_MS = 5000;
const POLL_LIMIT_MS = 500_000;
const COUNTDOWN_SECONDS = 5;

export const DECLINED = '支付失败';
const ASKING = '正在查询支付结果...';

/** Asks until it is known what came of the payment, and then tries until it has led on. The first paid answer is final. */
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
    // Goods that still cannot be looked up by then never will be. Below another screen, the next attempt closes the page.
    if (isOpen && Date.now() - openedAt < POLL_LIMIT_MS) countdown.start(COUNTDOWN_SECONDS);
  });

  function leaveThrough(address: string) {
    setReturnAddress(address);
    countdown.start(COUNTDOWN_SECONDS);
  }

  const leadOn = useSubmitLock(async (_, businessOrderId: string, options?: CallOptions) => {
    if (await getReturnInfo(businessOrderId, { route, isMounted, leaveThrough, options })) poll.stop();
  });

  const getPayResult = useStableCallback(async (options?: CallOptions) => {
    if (paidOrderId.current !== undefined) return leadOn(paidOrderId.current, options);
    const result = await call(payResultApi.userState, { OrderId: orderId }, options);
    if (!result.ok && !isRefused(result)) return setStatusText((shown) => shown || ASKING);
    // What the service has closed can have been declined.
    if (result.ok) hear(orderId, result.data);
    const { standing, payOrderId } = await ask(orderId);
    if (paidOrderId.current !== undefined || !isMounted()) return;
    if (standing === 'paid' && payOrderId !== orderId) return replaceWithPayResult(route, payOrderId);

    const { businessId, charges } = paymentOf(orderId);
    if (standing === 'paid') {
      paidOrderId.current = businessId ?? '';
      note(orderId, { isShown: true });
      setStatusText(PAID);
      closeChargingPages([orderId]);
      await leadOn(paidOrderId.current, options);
    } else if ((standing === 'unpaid' || standing === 'closed') && wasCharged && charges.length === 0) {
      poll.stop();
      setStatusText(DECLINED);
      countdown.start(COUNTDOWN_SECONDS);
    } else setStatusText(ASKING);
  });

  const isLeaving = returnAddress !== undefined || statusText === DECLINED;
  const startPoll = useStableCallback(() => {
    if (isLeaving) return;
    void getPayResult();
    // Whoever waits here reads only once that the network is down.
    const onTick = () => getPayResult({ isSilent: true });
    poll.start({ intervalMs: POLL_INTERVAL_MS, limitMs: POLL_LIMIT_MS, onTick });
  });
  useEffect(startPoll, [startPoll]);
  // The bank's own app may have been in front for longer than the limit.
  useOnFront(startPoll);
  return { statusText, seconds: isLeaving ? Math.max(countdown.seconds, 1) : undefined };
}
