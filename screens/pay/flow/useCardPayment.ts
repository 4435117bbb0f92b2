import { useEffect, useRef } from 'react';
import { cashierApi } from '#/core/api/newpay/cashier';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useTimeout } from '#/core/hooks/useTimeout';
import { closeScreen } from '#/core/navigation/navigate';
import { recordCharge, recordDeclined, recordPaid } from '#/core/pay/paymentRecords';
import { followCharge } from '#/core/pay/paymentState';
import { call } from '#/core/request/call';
import { NO_NETWORK } from '#/core/request/failures';
import { hasNoAnswer, mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type PayRoute, replaceWithPayResult } from './payFlow';

const STATUS_INTERVAL_MS = 500;
/** After this long the result page takes over the waiting. */
const HAND_OVER_MS = 3000;
const FAILED = '支付失败';

interface CardOutcomes {
  /** The bank declined at once. `reason` says why. */
  onDeclined(reason: string): void;
  /** The service did not take the charge, and its message has been shown. */
  onRefused?(message: string): void;
  onUnknownStatus?(): void;
  onInProgress?(): void;
}

/**
 * Returns the function that charges a quick-pay card. Its promise stays pending while the bank is still deciding. So a
 * lock around it lasts until the user has left the screen.
 */
export function useCardPayment(route: PayRoute, outcomes: CardOutcomes) {
  const { orderId } = route.params;
  const isMounted = useIsMounted();
  const nextQuery = useTimeout();
  const handOver = useTimeout();
  const hideSpinner = useRef<() => void>(undefined);
  useEffect(
    () => () => {
      hideSpinner.current?.();
      followCharge(orderId);
    },
    [orderId],
  );

  /** Asks the bank until it decides, or until the result page takes over. */
  function getPayNunResult(VelThirdOrderId: string, onOver: () => void) {
    let isOver = false;

    function end(leave: () => void) {
      isOver = true;
      nextQuery.cancel();
      handOver.cancel();
      ToastUtil.hideAllTips();
      leave();
      onOver();
    }
    const toResultPage = () => end(() => replaceWithPayResult(route));
    const giveUp = () => {
      recordDeclined(orderId, VelThirdOrderId);
      ToastUtil.showText(FAILED);
      closeScreen(route.key);
    };

    async function JDPayResult() {
      const answer = await call(quickPayApi.payResult, { VelThirdOrderId });
      if (isOver || !isMounted() || !answer.ok) return;
      const status = answer.data?.PayStatus;
      if (status === CardPayStatus.Paid) recordPaid(orderId);
      if (status === CardPayStatus.Paid) toResultPage();
      else if (status === CardPayStatus.Failed) end(giveUp);
      else if (status === CardPayStatus.InProgress) nextQuery.start(JDPayResult, STATUS_INTERVAL_MS);
    }

    nextQuery.start(JDPayResult, STATUS_INTERVAL_MS);
    handOver.start(toResultPage, HAND_OVER_MS);
  }

  async function charge(BindId: string, VelThirdOrderId: string) {
    recordCharge(orderId, VelThirdOrderId);
    const answer = await call(cashierApi.chargeCard, { BindId, VelThirdOrderId });
    const status = answer.ok ? answer.data?.ResultData?.PayStatus : undefined;
    const isRefused = !answer.ok && !mayBeDone(answer);
    if (isRefused || status === CardPayStatus.Failed) recordDeclined(orderId, VelThirdOrderId);
    if (status === CardPayStatus.Paid) recordPaid(orderId);
    return { answer, status };
  }

  return async function JDPayProcess(BindId: string, VelThirdOrderId: string) {
    const hide = ToastUtil.showLoadingWithText('支付中...');
    hideSpinner.current = hide;
    const { answer, status } = await charge(BindId, VelThirdOrderId);
    if (!isMounted()) {
      hide();
      return;
    }
    if (!answer.ok) {
      hide();
      // The charge may have been made. The result page finds out.
      if (mayBeDone(answer)) return replaceWithPayResult(route);
      return outcomes.onRefused?.(hasNoAnswer(answer) ? NO_NETWORK : answer.message);
    }
    if (status === CardPayStatus.InProgress) {
      outcomes.onInProgress?.();
      return new Promise<void>((resolve) => getPayNunResult(VelThirdOrderId, resolve));
    }
    ToastUtil.hideAllTips();
    if (status === CardPayStatus.Failed) outcomes.onDeclined(answer.data.ResultMsg || FAILED);
    else if (status !== CardPayStatus.Paid && outcomes.onUnknownStatus) outcomes.onUnknownStatus();
    else replaceWithPayResult(route);
  };
}
