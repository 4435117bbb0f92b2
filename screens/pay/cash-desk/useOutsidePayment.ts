import { useEffect, useRef, useState } from 'react';
import type { PaySubmitResult } from '#/core/api/newpay/cashier';
import { PAID, type PayResultState, payResultApi } from '#/core/api/newpay/payResult';
import { OrderStatus } from '#/core/api/order/codes';
import { NO_SUCH_ORDER, ordersApi } from '#/core/api/order/orders';
import { OrderPaySuccess } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { isCharged, notePayer, noteSent, recallSent, sentFor, sentPayOrders } from '#/core/pay/sentPayments';
import { businessPaidBy, hasResult, isUnpaid, type Trace, tracePayment } from '#/core/pay/tracePayment';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import { type PayRoute, replaceWithPayResult } from '#/screens/pay/road/payRoad';
import { useAlipayPage } from './useAlipayPage';

const POLL_INTERVAL_MS = 1000;

/** What meets a user who comes back from an outside payer unpaid. */
type Prompt =
  | { kind: 'reminder' }
  | { kind: 'checking' }
  /** Nobody could say whether the payment has been made. */
  | { kind: 'unknown' }
  | { kind: 'cancelled'; businessOrderId: string };

/** From an accepted submission to leaving the cashier: the hand-off, the poll and the checks on coming back. */
export function useOutsidePayment(route: PayRoute) {
  const isMounted = useIsMounted();
  const isFocused = useScreenFocused();
  const poll = usePoll();
  const alipayPage = useAlipayPage();
  const [prompt, setPrompt] = useState<Prompt>();
  const [qrAddress, setQrAddress] = useState<string>();
  /** Own funds have been taken, and the poll has yet to say so. */
  const [isConfirming, setConfirming] = useState(false);
  const handOffs = useRef(0);
  /** A payer was opened who sends the user back to the app. A QR code alone does not. */
  const wasRedirected = useRef(false);
  /** The user knows that nobody can say whether the payment has been made, and pays all the same. */
  const isInsisting = useRef(false);
  /** The pay order that has the money, or may have. It can be another one for the same thing. */
  const paidBy = useRef<string>(undefined);

  const isWaiting = () => isMounted() && !paidBy.current;
  const announcePaid = () => appEvents.emit(OrderPaySuccess, '');
  const hidePrompt = () => setPrompt(undefined);
  const hideQrCode = () => setQrAddress(undefined);

  function stopWaiting(next?: Prompt) {
    poll.stop();
    alipayPage.hideSpinner();
    setConfirming(false);
    setPrompt(next);
  }

  function notePaid(payOrderId = route.params.orderId) {
    paidBy.current = payOrderId;
    noteSent(route.params.orderId, { isCharged: false });
    hideQrCode();
    stopWaiting();
    appEvents.emit('PayOrderCharged', route.params.orderId);
  }

  const showResult = () => replaceWithPayResult(route, paidBy.current);

  const leadOn = (result: PayResultState) =>
    getReturnInfo(businessOrderIdOf(result), {
      route,
      isMounted,
      leaveThrough: (address) => paySuccessGoPage(route.key, address, route.params.title),
    });

  /** No payer has the money. But the order can have been cancelled meanwhile, or paid on another device. */
  async function getOrderInfoLite(result: PayResultState, isQuiet = false): Promise<Prompt | undefined> {
    const businessOrderId = businessOrderIdOf(result);
    const order = await call(ordersApi.infoLite, { OrderId: businessOrderId }, { quiet: true });
    if (!order.ok) {
      if (isQuiet || (order.kind === 'refusal' && order.code === NO_SUCH_ORDER)) return { kind: 'reminder' };
      toastFailure(order);
      return undefined;
    }
    const status = Number(order.data?.OrderStatus);
    if (status === OrderStatus.Cancelled) return { kind: 'cancelled', businessOrderId };
    const isOwed = !status || status === OrderStatus.Unpaid || sentFor(route.params.orderId).isAddition;
    if (isOwed) return { kind: 'reminder' };
    if (!isWaiting()) return undefined;
    hideQrCode();
    stopWaiting();
    appEvents.emit('PayOrderCharged', route.params.orderId);
    await leadOn(result);
    return undefined;
  }

  async function getPayResult(occasion: 'poll' | 'return' | 'refusal' = 'poll') {
    const handOff = handOffs.current;
    const isLatest = () => isWaiting() && handOff === handOffs.current;
    const result = await call(payResultApi.state, { OrderId: route.params.orderId }, { quiet: true });
    if (paidBy.current || !result.ok) return;
    noteSent(route.params.orderId, { state: result.data });

    if (result.data?.State === PAID) {
      notePaid();
      if (!isMounted()) announcePaid();
      else if (occasion === 'return') await leadOn(result.data);
      else showResult();
    } else if (occasion !== 'poll' && isLatest()) {
      if (occasion === 'return') stopWaiting();
      const next = await getOrderInfoLite(result.data, true);
      if (isLatest() && (occasion === 'return' || next?.kind === 'cancelled')) setPrompt(next);
    }
  }

  // A "立即支付" above this cashier makes a pay order of its own, which can have paid for the same.
  useAppEvent('PayOrderCharged', async (payOrderId) => {
    const { orderId } = route.params;
    const paidFor = payOrderId === orderId ? undefined : businessPaidBy(payOrderId);
    if (!paidFor || !isWaiting() || sentFor(orderId).isAddition) return;
    const own = await call(payResultApi.state, { OrderId: orderId }, { isSilent: true });
    if (!own.ok || businessOrderIdOf(own.data) !== paidFor) return;
    appEvents.emit('PayOrderCharged', orderId);
    closeChargingPages([orderId]);
  });

  /** Asked before each press that can move money: a payer to whom the order was handed before may have been paid. */
  async function isKnownUnpaid() {
    if (isInsisting.current) return true;
    await recallSent();
    if (sentPayOrders().length === 0) return true;
    const trace = await tracePayment(route.params.orderId);
    if (!isWaiting()) return false;
    if (hasResult(trace)) {
      notePaid(trace.payOrderId);
      showResult();
      return false;
    }
    return !isOpenQuestion(trace);
  }

  /** Puts it to the user, who knows whether they have paid. */
  function isOpenQuestion({ state }: Trace) {
    if (isUnpaid(state)) return false;
    if (!state.ok) toastFailure(state);
    setPrompt({ kind: 'unknown' });
    return true;
  }

  async function queryThirdPayResult() {
    setPrompt({ kind: 'checking' });
    const trace = await tracePayment(route.params.orderId);
    const { state } = trace;
    if (!isWaiting()) return;
    if (hasResult(trace)) {
      notePaid(trace.payOrderId);
      if (state.ok && state.data?.State === PAID) await leadOn(state.data);
      else showResult();
    } else if (!isOpenQuestion(trace) && state.ok) {
      const reminder = await getOrderInfoLite(state.data);
      if (isWaiting()) setPrompt(reminder);
    }
  }

  const onResume = useStableCallback(() => {
    // Under the binding screens the user comes back from a bank, not from this cashier's payer.
    if (wasRedirected.current && isFocused && isWaiting()) getPayResult('return');
  });
  useEffect(() => appState.onReturn(onResume), [onResume]);

  /** A new payment is under way, about which nobody has been asked yet. */
  function noteUnderWay() {
    handOffs.current++;
    isInsisting.current = false;
  }

  function handOff(
    { ActionType, Action, VelThirdOrderId }: PaySubmitResult,
    { byOwnFunds, isStillThere }: { byOwnFunds: boolean; isStillThere: IsStillThere },
  ) {
    noteUnderWay();
    notePayer(route.params.orderId, VelThirdOrderId);
    const takesOwnFunds = ActionType === 'redirect' && !Action && byOwnFunds;
    // Whoever has left the cashier looks at an order that still asks for payment.
    if (takesOwnFunds && !isMounted()) {
      notePaid();
      announcePaid();
    }
    // No payer opens over what the user has gone on to, but own funds have been taken all the same.
    if (!isWaiting() || !(takesOwnFunds || isStillThere())) return;
    if (ActionType === 'redirect') {
      wasRedirected.current = Boolean(VelThirdOrderId);
      if (Action) {
        alipayPage.open(Action);
      } else if (takesOwnFunds) {
        setConfirming(true);
      }
    } else if (ActionType === 'qrcode') {
      setQrAddress(Action ?? '');
    } else {
      ToastUtil.showText('不支持的跳转方式！');
    }
    poll.start({ intervalMs: POLL_INTERVAL_MS, onTick: () => getPayResult() });
  }

  /** No answer came to a submission, so the order may be paid. */
  function noteUnheard() {
    noteUnderWay();
    notePayer(route.params.orderId);
    return getPayResult();
  }

  function payAllTheSame() {
    isInsisting.current = prompt?.kind === 'unknown';
    hidePrompt();
  }

  function closePrompt() {
    const isCancelled = prompt?.kind === 'cancelled';
    hidePrompt();
    // Another try can only fail again.
    if (isCancelled) closeChargingPages([route.params.orderId]);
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
    noteUnheard,
    isKnownUnpaid,
    /** Or may be. */
    isMoneyGone: () => paidBy.current !== undefined || isCharged(route.params.orderId),
    showResult,
    noteUnderWay,
    handOff,
    stopPolling: poll.stop,
    /** Another way is being confirmed, for which the user may leave the app to read a code. */
    forgetRedirect() {
      wasRedirected.current = false;
    },
    hidePrompt,
    closePrompt,
    hideQrCode,
    /** Of a QR code, which sends nobody back. */
    checkResult: () => getPayResult(),
    /** The order may have been paid or cancelled elsewhere. */
    noteRefusal: () => getPayResult('refusal'),
    payAllTheSame,
    queryThirdPayResult,
    gotoOrderDetail,
  };
}
