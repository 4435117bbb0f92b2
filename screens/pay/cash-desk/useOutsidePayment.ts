import { useEffect, useRef, useState } from 'react';
import type { PaySubmitResult } from '#/core/api/newpay/cashier';
import { OrderStatus } from '#/core/api/order/codes';
import { NO_SUCH_ORDER, ordersApi } from '#/core/api/order/orders';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { payStateOfBid } from '#/core/orders/payStates';
import { closeChargingPages } from '#/core/pay/chargingPages';
import {
  hasUnseenResult,
  loadStoredPayments,
  paymentOf,
  recordPaid,
  recordPayment,
  recordProvider,
  recordUnanswered,
  sentPayOrders,
} from '#/core/pay/paymentRecords';
import { askPaymentState, askPayService, type PaymentState } from '#/core/pay/paymentState';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { isRefused } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getReturnInfo } from '#/screens/pay/flow/getReturnInfo';
import { LONG_TIMEOUT_MS, type PayRoute, replaceWithPayResult } from '#/screens/pay/flow/payFlow';
import { NEXT, type Occasion, type Step, TIMEOUT_MS } from './nextSteps';
import { useAlipayPage } from './useAlipayPage';

const POLL_INTERVAL_MS = 1000;

/** The dialog for a user whose payment is not confirmed, such as after coming back from an outside provider. */
type Prompt =
  | { kind: 'reminder' }
  | { kind: 'checking' }
  /** It is unknown whether the payment has been made. */
  | { kind: 'unknown' }
  | { kind: 'cancelled'; businessOrderId: string };

/**
 * Handles a payment from its accepted submission until the user leaves the cashier. Opens the provider, polls for the
 * result, and checks when the user comes back.
 */
export function useOutsidePayment(route: PayRoute) {
  const { orderId } = route.params;
  const isMounted = useIsMounted();
  const isFocused = useScreenFocused();
  const poll = usePoll();
  const alipayPage = useAlipayPage();
  const [prompt, setPrompt] = useState<Prompt>();
  const [qrAddress, setQrAddress] = useState<string>();
  /** Own funds have been accepted, and the poll has yet to confirm the payment. */
  const [isConfirming, setConfirming] = useState(false);
  /** Rises with each press that can move money, and with each payment. Late answers to earlier checks are dropped. */
  const attempts = useRef(0);
  /** A provider was opened that sends the user back to the app. A QR code alone does not. */
  const wasRedirected = useRef(false);
  /** The user was warned that the payment may have been made already, and chose to pay all the same. */
  const isInsisting = useRef(false);
  /**
   * The pay order that has the money, or is being charged. It can be another pay order for the same thing. Once it is
   * set, this cashier asks for no more money.
   */
  const paidBy = useRef<string>(undefined);

  const isWaiting = () => isMounted() && !paidBy.current;
  const hidePrompt = () => setPrompt(undefined);
  const hideQrCode = () => setQrAddress(undefined);
  const showResult = () => replaceWithPayResult(route, paidBy.current);

  function markLatest() {
    const attempt = attempts.current;
    return () => isWaiting() && attempt === attempts.current;
  }

  function stopWaiting() {
    // Late answers to the poll are dropped as well.
    attempts.current++;
    poll.stop();
    alipayPage.hideSpinner();
    setConfirming(false);
    hidePrompt();
  }

  function end(payOrderId: string) {
    paidBy.current = payOrderId;
    recordPayment(orderId, { isShown: true });
    hideQrCode();
    stopWaiting();
  }

  /** Leaves the cashier of a paid order. If a request fails, the result page takes over and tries again. */
  async function openNext() {
    const hasOpened = await getReturnInfo(paymentOf(paidBy.current ?? orderId).businessId ?? '', {
      route,
      isMounted,
      // If the goods have opened, the cashier is gone, and `showResult` does nothing.
      leaveThrough: (address) => paySuccessGoPage(route.key, address, route.params.title)?.then(showResult),
    });
    if (!hasOpened) showResult();
  }

  /** No provider has the money. But the order or bid may have been cancelled meanwhile, or paid on another device. */
  async function checkOrder(occasion: Occasion) {
    const isLatest = markLatest();
    const { businessId = '', isAddition } = paymentOf(orderId);
    const quiet = occasion === 'claim' ? [NO_SUCH_ORDER] : true;
    const order = await call(ordersApi.infoLite, { OrderId: businessId }, { quiet });
    const isNone = isRefused(order) && order.code === NO_SUCH_ORDER;
    const bid = isNone && businessId ? await payStateOfBid(businessId) : undefined;
    if (!isLatest()) return;

    const status = order.ok ? Number(order.data?.OrderStatus) : undefined;
    const isPaidElsewhere = status && status !== OrderStatus.Unpaid && !isAddition;
    if (status === OrderStatus.Cancelled) {
      setPrompt({ kind: 'cancelled', businessOrderId: businessId });
    } else if (bid === 'closed') {
      ToastUtil.showText('求降价已取消');
      closeChargingPages([orderId]);
    } else if (bid === 'paid' || isPaidElsewhere) {
      recordPaid(orderId);
      end(orderId);
      await openNext();
    } else if (occasion === 'claim' && !order.ok && !isNone) {
      // The failed request has told the user why.
      hidePrompt();
    } else if (occasion !== 'refusal') {
      setPrompt({ kind: 'reminder' });
    }
  }

  async function askState(occasion: Occasion) {
    const timeoutMs = TIMEOUT_MS[occasion];
    if (timeoutMs !== undefined) return askPaymentState(orderId, timeoutMs);
    return { state: await askPayService(orderId, { isSilent: true }), payOrderId: orderId };
  }

  /**
   * Checks whether the payment has been made, and takes the next step. Returns whether the user can go on paying here.
   */
  async function checkPayment(occasion: Occasion, isLatest = markLatest()): Promise<boolean> {
    const { state, payOrderId } = await askState(occasion);
    if (paidBy.current || !isMounted()) return false;
    const next: Partial<Record<PaymentState, Step>> = NEXT[occasion];
    const step = next[state];
    if (step === 'showResult' || step === 'openNext') {
      end(payOrderId);
      await (step === 'openNext' ? openNext() : showResult());
    } else if (isLatest()) {
      // If the order has been cancelled meanwhile, keep saying so.
      if (step === 'askUser') setPrompt((now) => (now?.kind === 'cancelled' ? now : { kind: 'unknown' }));
      if (step === 'checkOrder') await checkOrder(occasion);
      if (step === 'askProviders') {
        stopWaiting();
        await checkPayment('unpaidReturn');
      }
    }
    return !step;
  }

  // A "立即支付" on a page above this cashier makes its own pay order. That pay order may have paid for the same thing.
  useAppEvent('PayOrderCharged', async (charged) => {
    if (charged === orderId || !isWaiting()) return;
    const { state, payOrderId } = await askPaymentState(orderId, LONG_TIMEOUT_MS);
    if (state === 'paid' && payOrderId !== orderId) closeChargingPages([orderId]);
  });

  /** Whether the money has been taken, or is being taken. */
  const isMoneyGone = () => paidBy.current !== undefined || hasUnseenResult(paymentOf(orderId));

  /**
   * Call before anything that can move money, and go on only if it returns true. Otherwise the user could pay twice:
   * here, and at a provider opened earlier.
   */
  async function mayPay() {
    attempts.current++;
    if (isMoneyGone()) {
      showResult();
      return false;
    }
    if (isInsisting.current) return true;
    await loadStoredPayments();
    // The user waits for this answer, so it counts even if a check on return has ended meanwhile.
    return sentPayOrders().length === 0 || checkPayment('press', isWaiting);
  }

  const startPoll = (occasion: 'poll' | 'return') =>
    poll.start({
      intervalMs: POLL_INTERVAL_MS,
      immediate: occasion === 'return',
      onTick: () => checkPayment(occasion),
    });

  const onResume = useStableCallback(() => {
    // Only while the cashier is in front. On the binding screens above it, the user comes back from a bank, not from
    // the cashier's provider. Poll, since the phone may still be offline.
    if (wasRedirected.current && isFocused && isWaiting()) startPoll('return');
  });
  useEffect(() => appState.onReturn(onResume), [onResume]);

  /** Call when a new payment starts. The next press checks this payment, even if the user insisted on paying before. */
  function markStarted() {
    attempts.current++;
    isInsisting.current = false;
  }

  function handOff(
    { ActionType, Action, VelThirdOrderId }: PaySubmitResult,
    { byOwnFunds, isStillThere }: { byOwnFunds: boolean; isStillThere: IsStillThere },
  ) {
    markStarted();
    recordProvider(orderId, VelThirdOrderId);
    const takesOwnFunds = ActionType === 'redirect' && !Action && byOwnFunds;
    // If the user has opened another screen, don't open a provider over it. Go on if own funds have been taken.
    if (!isWaiting() || !(takesOwnFunds || isStillThere())) return;
    if (ActionType === 'redirect') {
      wasRedirected.current = Boolean(VelThirdOrderId);
      if (Action) {
        void alipayPage.open(Action);
      } else if (takesOwnFunds) {
        setConfirming(true);
      }
    } else if (ActionType === 'qrcode') {
      setQrAddress(Action ?? '');
    } else {
      ToastUtil.showText('不支持的跳转方式！');
    }
    startPoll('poll');
  }

  /** Call when a submission got no answer: the order may be paid. */
  function recordLostAnswer() {
    markStarted();
    recordUnanswered(orderId);
    startPoll('poll');
  }

  function payAllTheSame() {
    isInsisting.current = prompt?.kind === 'unknown';
    hidePrompt();
  }

  function closePrompt() {
    const isCancelled = prompt?.kind === 'cancelled';
    hidePrompt();
    // A cancelled order can't be paid, so close its cashier.
    if (isCancelled) closeChargingPages([orderId]);
  }

  function gotoOrderDetail() {
    if (prompt?.kind !== 'cancelled') return;
    hidePrompt();
    NavigationHelper.replaceNextComponent(route.key, 'BuyerOrderDetial', '订单详情', {
      orderId: prompt.businessOrderId,
    });
  }

  return {
    prompt,
    hiddenPage: alipayPage.hiddenPage,
    qrAddress,
    isConfirming,
    recordLostAnswer,
    mayPay,
    isMoneyGone,
    markStarted,
    handOff,
    stopPolling: poll.stop,
    /** Call before the user confirms by a code. If they leave the app to read it, they don't return from a provider. */
    forgetRedirect() {
      wasRedirected.current = false;
    },
    closePrompt,
    hideQrCode,
    /** Call when the user says that they have paid by QR code. */
    checkResult: () => checkPayment('press'),
    /** Call after a refusal: the order may have been paid or cancelled elsewhere. */
    checkAfterRefusal: () => checkPayment('refusal'),
    payAllTheSame,
    queryThirdPayResult() {
      setPrompt({ kind: 'checking' });
      return checkPayment('claim');
    },
    gotoOrderDetail,
  };
}
