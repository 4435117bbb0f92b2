import { useEffect, useRef, useState } from 'react';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { isRouteOpen } from '#/core/navigation/navigate';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { noteSent } from '#/core/pay/sentPayments';
import { call } from '#/core/request/call';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import type { PayRoute } from '#/screens/pay/road/payRoad';

const POLL_INTERVAL_MS = 5000;
const POLL_LIMIT_MS = 500_000;
const COUNTDOWN_SECONDS = 5;

/** Asks until the pay order is paid, and then tries until it has led on. The first paid answer is final. */
export function usePayResult(route: PayRoute) {
  const isMounted = useIsMounted();
  const poll = usePoll();
  /** The business order, once it is known to be paid. */
  const paidOrderId = useRef<string>(undefined);
  const [statusText, setStatusText] = useState('');
  const [returnAddress, setReturnAddress] = useState<string>();
  const [openedAt] = useState(() => Date.now());
  const countdown = useCountdown(async () => {
    const lookup = paySuccessGoPage(route.key, returnAddress, route.params.title);
    if (!lookup) return;
    await lookup;
    const isOpen = isRouteOpen('PayResult', ({ orderId }) => orderId === route.params.orderId);
    // Goods that still cannot be looked up by then never will be. Below another screen, the next attempt closes the page.
    if (isOpen && Date.now() - openedAt < POLL_LIMIT_MS) countdown.start(COUNTDOWN_SECONDS);
  });

  function leaveThrough(address: string) {
    setReturnAddress(address);
    countdown.start(COUNTDOWN_SECONDS);
  }

  const leadOn = useSubmitLock(async (_, businessOrderId: string) => {
    if (await getReturnInfo(businessOrderId, { route, isMounted, leaveThrough })) poll.stop();
  });

  const getPayResult = useStableCallback(async () => {
    if (paidOrderId.current !== undefined) return leadOn(paidOrderId.current);
    const result = await call(payResultApi.userState, { OrderId: route.params.orderId });
    if (paidOrderId.current !== undefined || !isMounted() || !result.ok) return;
    if (result.data?.State !== PAID) return setStatusText('正在查询支付结果...');

    paidOrderId.current = result.data.OrderId ?? '';
    noteSent(route.params.orderId, { state: result.data });
    setStatusText(PAID);
    appEvents.emit('PayOrderCharged', route.params.orderId);
    closeChargingPages([route.params.orderId]);
    await leadOn(paidOrderId.current);
  });

  useEffect(() => {
    poll.start({
      intervalMs: POLL_INTERVAL_MS,
      limitMs: POLL_LIMIT_MS,
      immediate: true,
      onTick: getPayResult,
    });
  }, [poll, getPayResult]);

  return { statusText, seconds: returnAddress ? Math.max(countdown.seconds, 1) : COUNTDOWN_SECONDS };
}
