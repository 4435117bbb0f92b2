import { useEffect, useRef, useState } from 'react';
import { BindStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { closeScreen, isScreenInFront, navigateTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOnFront } from '#/core/navigation/useOnFront';
import { carriedParams } from '#/core/pay/carriedParams';
import { recall, sentPayOrders } from '#/core/pay/ledger';
import { ask, hasResult } from '#/core/pay/standing';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { LONG_PATIENCE_MS, replaceWithPayResult } from '#/screens/pay/road/payRoad';
import { useCardPayment } from '#/screens/pay/road/useCardPayment';

const POLL_INTERVAL_MS = 500;
const POLL_LIMIT_MS = 50_000;

/** Waits for the bank's word on the binding, and pays with the new card for a user who has waited here too. */
export function useBindResult(route: ScreenProps<'QueryBindBanKResult'>['route']) {
  const { velThirdOrderId, requestNo } = route.params;
  const isMounted = useIsMounted();
  const nextQuery = useTimeout();
  const [result, setResult] = useState<'bound' | 'failed'>();
  /** Why the new card has not been charged. */
  const [refusal, setRefusal] = useState<string>();
  const hasFailed = useRef(false);
  /** What the user must see, while something else is in front. */
  const postponed = useRef<() => void>(undefined);

  function returnToBanks(msg: string) {
    navigateTo(
      'SpeedBindCard',
      { ...carriedParams(route.params), velThirdOrderId, msg },
      (open) => open.velThirdOrderId === velThirdOrderId,
    );
  }

  /** Whoever went elsewhere meanwhile may have paid another way, or no longer wants to: the cashier lets them choose. */
  function returnToCashier(newCardId: string) {
    navigateTo(
      'CashDesk',
      { ...carriedParams(route.params), newCardId },
      ({ orderId }) => orderId === route.params.orderId,
    );
    ToastUtil.showText('银行卡已绑定，请确认后支付');
  }

  function onceInFront(proceed: () => void) {
    if (isScreenInFront(route.key)) proceed();
    else postponed.current = proceed;
  }

  useOnFront(() => {
    const proceed = postponed.current;
    postponed.current = undefined;
    proceed?.();
  });

  const JDPayProcess = useCardPayment(route, {
    // The way back to the banks would close what the user has opened above this page.
    onDeclined: (msg) => onceInFront(() => returnToBanks(msg)),
    onRefused: setRefusal,
    onUnknownStatus: () => closeScreen(route.key),
  });

  async function payWith(bindId: string) {
    // While the bank's pages were open, the money may have come from a payer that was opened before.
    await recall();
    if (isScreenInFront(route.key) && sentPayOrders().length > 0) {
      const { standing, payOrderId } = await ask(route.params.orderId, LONG_PATIENCE_MS);
      if (!isMounted()) return;
      if (hasResult(standing)) return replaceWithPayResult(route, payOrderId);
      if (standing === 'silent') return onceInFront(() => returnToCashier(bindId));
    }
    // Only this page says what is being paid.
    if (isScreenInFront(route.key)) return JDPayProcess(bindId, velThirdOrderId);
    postponed.current = () => returnToCashier(bindId);
  }

  // Each query waits for the answer to the last: two "bound" answers would charge the card twice.
  const start = useStableCallback(() => {
    const deadline = Date.now() + POLL_LIMIT_MS;
    hasFailed.current = false;

    async function getPayResult(isSilent = false) {
      const query = { ReqNo: requestNo, VelThirdOrderId: velThirdOrderId };
      const answer = await call(quickPayApi.bindResult, query, { isSilent });
      if (isSilent && !answer.ok) toastFailure(answer);
      hasFailed.current = !answer.ok && !isUnheard(answer);
      if (!isMounted() || hasFailed.current) return;
      // A lost answer is no word from the bank.
      const binding = answer.ok ? answer.data : { JDBindCardStatus: BindStatus.InProgress };
      const status = Number(binding?.JDBindCardStatus);

      if (status === BindStatus.Bound) {
        setResult('bound');
        appEvents.emit('RefreshJDPayCardList');
        void payWith(binding.BindId ?? '');
      } else if (status !== BindStatus.InProgress) {
        setResult('failed');
      } else if (Date.now() + POLL_INTERVAL_MS < deadline) {
        // The user reads only once that the network is down.
        nextQuery.start(() => getPayResult(!answer.ok), POLL_INTERVAL_MS);
      }
    }
    getPayResult();
  });
  useEffect(start, [start]);
  // The query may have failed for want of a session.
  useAppEvent(UserLoginSuccessNoti, () => hasFailed.current && start());

  return { result, refusal };
}
