import { useEffect, useRef, useState } from 'react';
import type { PaySubmitResult } from '#/core/api/newpay/cashier';
import { PAID, type PayResultState, payResultApi } from '#/core/api/newpay/payResult';
import { OrderStatus } from '#/core/api/order/codes';
import { NO_SUCH_ORDER, ordersApi } from '#/core/api/order/orders';
import { OrderPaySuccess } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { paySuccessGoPage } from '#/core/links/paySuccessGoPage';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { notePayer } from '#/core/pay/outsidePayers';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { chargedOrders } from '#/screens/pay/road/chargedOrders';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import { type PayRoute, replaceWithPayResult } from '#/screens/pay/road/payRoad';
import { useAlipayPage } from './useAlipayPage';

const POLL_INTERVAL_MS = 1000;

/** What meets a user who comes back from an outside payer unpaid. */
type Prompt = { kind: 'reminder' } | { kind: 'checking' } | { kind: 'cancelled'; businessOrderId: string };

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
  /** The payment made last. A QR code may come without an id. */
  const outsideId = useRef('');
  /** A payer was opened who sends the user back to the app. A QR code alone does not. */
  const wasRedirected = useRef(false);
  /** A submission got no answer, so the order may be paid. */
  const isInDoubt = useRef(false);
  const isPaid = useRef(false);

  const isWaiting = () => isMounted() && !isPaid.current;
  const announcePaid = () => appEvents.emit(OrderPaySuccess, '');
  const hidePrompt = () => setPrompt(undefined);
  const hideQrCode = () => setQrAddress(undefined);

  function stopWaiting(next?: Prompt) {
    poll.stop();
    alipayPage.hideSpinner();
    setConfirming(false);
    setPrompt(next);
  }

  function notePaid() {
    isPaid.current = true;
    chargedOrders.delete(route.params.orderId);
    hideQrCode();
    stopWaiting();
    appEvents.emit('PayOrderCharged', route.params.orderId);
  }

  const leadOn = (result: PayResultState) =>
    getReturnInfo(businessOrderIdOf(result), {
      route,
      isMounted,
      leaveThrough: (address) => paySuccessGoPage(route.key, address, route.params.title),
    });

  async function getPayResult(isFromResume = false) {
    const askedAbout = outsideId.current;
    const result = await call(payResultApi.state, { OrderId: route.params.orderId }, { quiet: true });
    if (isPaid.current || !result.ok) return result;

    if (result.data?.State === PAID) {
      notePaid();
      if (!isMounted()) announcePaid();
      else if (isFromResume) await leadOn(result.data);
      else replaceWithPayResult(route);
    } else if (isMounted() && isFromResume && askedAbout === outsideId.current) {
      stopWaiting({ kind: 'reminder' });
    }
    return result;
  }

  function noteUnheard() {
    isInDoubt.current = true;
    return getPayResult();
  }

  /** Asks once more before the next press: the first time, the service may still have been at work. */
  async function isKnownUnpaid() {
    if (!isInDoubt.current) return true;
    const result = await getPayResult();
    if (!result.ok) toastFailure(result);
    isInDoubt.current = !result.ok;
    return result.ok && isWaiting();
  }

  /** The payer has no money yet: which reminder that calls for depends on the order. */
  async function getOrderInfoLite(businessOrderId: string): Promise<Prompt | undefined> {
    const order = await call(ordersApi.infoLite, { OrderId: businessOrderId }, { quiet: [NO_SUCH_ORDER] });
    if (!order.ok)
      return order.kind === 'refusal' && order.code === NO_SUCH_ORDER ? { kind: 'reminder' } : undefined;
    const isCancelled = Number(order.data?.OrderStatus) === OrderStatus.Cancelled;
    return isCancelled ? { kind: 'cancelled', businessOrderId } : { kind: 'reminder' };
  }

  async function queryThirdPayResult() {
    setPrompt({ kind: 'checking' });
    const result = await call(payResultApi.askPayer, { velThirdOrderId: outsideId.current });
    if (!isWaiting()) return;
    if (!result.ok) return hidePrompt();

    if (result.data?.State === PAID) {
      notePaid();
      return leadOn(result.data);
    }
    const reminder = await getOrderInfoLite(businessOrderIdOf(result.data));
    if (isWaiting()) setPrompt(reminder);
  }

  const onResume = useStableCallback(() => {
    // Under the binding screens the user comes back from a bank, not from this cashier's payer.
    if (wasRedirected.current && isFocused && isWaiting()) getPayResult(true);
  });
  useEffect(() => appState.onReturn(onResume), [onResume]);

  function handOff(
    { ActionType, Action, VelThirdOrderId }: PaySubmitResult,
    { byOwnFunds, isStillThere }: { byOwnFunds: boolean; isStillThere: IsStillThere },
  ) {
    const takesOwnFunds = ActionType === 'redirect' && !Action && byOwnFunds;
    // Whoever has left the cashier looks at an order that still asks for payment.
    if (takesOwnFunds && !isMounted()) {
      notePaid();
      announcePaid();
    }
    // No payer opens over what the user has gone on to, but own funds have been taken all the same.
    if (!isWaiting() || !(takesOwnFunds || isStillThere())) return;
    if (VelThirdOrderId || ActionType === 'redirect') outsideId.current = VelThirdOrderId ?? '';
    if (VelThirdOrderId) notePayer(route.params.orderId, VelThirdOrderId);
    if (ActionType === 'redirect') {
      wasRedirected.current = outsideId.current !== '';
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
    isMoneyGone: () => isPaid.current || chargedOrders.has(route.params.orderId),
    handOff,
    stopPolling: poll.stop,
    hidePrompt,
    hideQrCode,
    getPayResult,
    queryThirdPayResult,
    gotoOrderDetail,
  };
}
