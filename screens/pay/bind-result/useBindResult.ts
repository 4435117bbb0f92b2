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
import { loadStoredPayments, sentPayOrders } from '#/core/pay/paymentRecords';
import { askPaymentState, hasResult } from '#/core/pay/paymentState';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { LONG_TIMEOUT_MS, replaceWithPayResult } from '#/screens/pay/flow/payFlow';
import { useCardPayment } from '#/screens/pay/flow/useCardPayment';

const POLL_INTERVAL_MS = 500;
const POLL_LIMIT_MS = 50_000;

/**
 * Waits until the bank has bound the card, then charges the card without another question. If the user has left this
 * page, nothing is charged: the cashier asks the user first.
 */
export function useBindResult(route: ScreenProps<'QueryBindBanKResult'>['route']) {
  const { velThirdOrderId, requestNo } = route.params;
  const isMounted = useIsMounted();
  const nextQuery = useTimeout();
  const [result, setResult] = useState<'bound' | 'failed'>();
  /** Why the new card has not been charged. */
  const [refusal, setRefusal] = useState<string>();
  const hasFailed = useRef(false);
  /** The next step, postponed while another screen is in front. */
  const postponed = useRef<() => void>(undefined);

  function returnToBanks(msg: string) {
    navigateTo(
      'SpeedBindCard',
      { ...carriedParams(route.params), velThirdOrderId, msg },
      (open) => open.velThirdOrderId === velThirdOrderId,
    );
  }

  /** Charges nothing: the user may have paid another way, or no longer want to pay. The cashier lets them choose. */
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
    // Going back to the banks at once would close what the user has opened above this page.
    onDeclined: (msg) => onceInFront(() => returnToBanks(msg)),
    onRefused: setRefusal,
    onUnknownStatus: () => closeScreen(route.key),
  });

  async function payWith(bindId: string) {
    // While the bank's pages were open, a provider that was opened before may have taken the money.
    await loadStoredPayments();
    if (isScreenInFront(route.key) && sentPayOrders().length > 0) {
      const { state, payOrderId } = await askPaymentState(route.params.orderId, LONG_TIMEOUT_MS);
      if (!isMounted()) return;
      if (hasResult(state)) return replaceWithPayResult(route, payOrderId);
      if (state === 'unknown') return onceInFront(() => returnToCashier(bindId));
    }
    // Charge the card only while this page is in front. Otherwise the cashier asks the user first.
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
      hasFailed.current = !answer.ok && !hasNoAnswer(answer);
      if (!isMounted() || hasFailed.current) return;
      // Without an answer, the binding counts as still in progress.
      const binding = answer.ok ? answer.data : { JDBindCardStatus: BindStatus.InProgress };
      const status = Number(binding?.JDBindCardStatus);

      if (status === BindStatus.Bound) {
        setResult('bound');
        appEvents.emit('RefreshJDPayCardList');
        void payWith(binding.BindId ?? '');
      } else if (status !== BindStatus.InProgress) {
        setResult('failed');
      } else if (Date.now() + POLL_INTERVAL_MS < deadline) {
        // Silent after a failure: the user reads only once that the network is down.
        nextQuery.start(() => getPayResult(!answer.ok), POLL_INTERVAL_MS);
      }
    }
    getPayResult();
  });
  useEffect(start, [start]);
  // The query may have failed because the session had ended.
  useAppEvent(UserLoginSuccessNoti, () => hasFailed.current && start());

  return { result, refusal };
}
