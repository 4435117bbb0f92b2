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
import { fateOfBid } from '#/core/orders/fates';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { note, notePaid, notePayer, owesResult, paymentOf, recall, sentPayOrders } from '#/core/pay/ledger';
import { ask, askService, type Standing } from '#/core/pay/standing';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { isRefused } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import { LONG_PATIENCE_MS, type PayRoute, replaceWithPayResult } from '#/screens/pay/road/payRoad';
import { NEXT, type Occasion, PATIENCE_MS, type Step } from './nextSteps';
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
  const { orderId } = route.params;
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
  const hidePrompt = () => setPrompt(undefined);
  const hideQrCode = () => setQrAddress(undefined);
  const showResult = () => replaceWithPayResult(route, paidBy.current);

  function markLatest() {
    const handOff = handOffs.current;
    return () => isWaiting() && handOff === handOffs.current;
  }

  function stopWaiting() {
    // What the poll has asked and not heard yet has no say either.
    handOffs.current++;
    poll.stop();
    alipayPage.hideSpinner();
    setConfirming(false);
    hidePrompt();
  }

  function end(payOrderId: string) {
    paidBy.current = payOrderId;
    note(orderId, { isShown: true });
    hideQrCode();
    stopWaiting();
  }

  const leadOn = () =>
    getReturnInfo(paymentOf(paidBy.current ?? orderId).businessId ?? '', {
      route,
      isMounted,
      leaveThrough: (address) => paySuccessGoPage(route.key, address, route.params.title),
    });

  /** No payer has the money. But the order, or the bid, can have been cancelled meanwhile, or paid on another device. */
  async function lookAtOrder(occasion: Occasion) {
    const isLatest = markLatest();
    const { businessId = '', isAddition } = paymentOf(orderId);
    const quiet = occasion === 'claim' ? [NO_SUCH_ORDER] : true;
    const order = await call(ordersApi.infoLite, { OrderId: businessId }, { quiet });
    const isNone = isRefused(order) && order.code === NO_SUCH_ORDER;
    const bid = isNone && businessId ? await fateOfBid(businessId) : undefined;
    if (!isLatest()) return;

    const status = order.ok ? Number(order.data?.OrderStatus) : undefined;
    const isPaidElsewhere = status && status !== OrderStatus.Unpaid && !isAddition;
    if (status === OrderStatus.Cancelled) {
      setPrompt({ kind: 'cancelled', businessOrderId: businessId });
    } else if (bid === 'closed') {
      ToastUtil.showText('求降价已取消');
      closeChargingPages([orderId]);
    } else if (bid === 'paid' || isPaidElsewhere) {
      notePaid(orderId);
      end(orderId);
      await leadOn();
    } else if (occasion === 'claim' && !order.ok && !isNone) {
      // The user has been told why nobody can say.
      hidePrompt();
    } else if (occasion !== 'refusal') {
      setPrompt({ kind: 'reminder' });
    }
  }

  async function hear(occasion: Occasion) {
    const patienceMs = PATIENCE_MS[occasion];
    if (patienceMs !== undefined) return ask(orderId, patienceMs);
    return { standing: await askService(orderId, { isSilent: true }), payOrderId: orderId };
  }

  /** Gives whether the cashier goes on. */
  async function follow(occasion: Occasion): Promise<boolean> {
    const isLatest = markLatest();
    const { standing, payOrderId } = await hear(occasion);
    if (paidBy.current || !isMounted()) return false;
    const steps: Partial<Record<Standing, Step>> = NEXT[occasion];
    const step = steps[standing];
    if (step === 'showResult' || step === 'leadOn') {
      end(payOrderId);
      await (step === 'leadOn' ? leadOn() : showResult());
    } else if (step === 'askUser') {
      setPrompt({ kind: 'unknown' });
    } else if (step === 'lookAtOrder' && isLatest()) {
      await lookAtOrder(occasion);
    } else if (step === 'askPayers' && isLatest()) {
      stopWaiting();
      await follow('unpaidReturn');
    }
    return !step;
  }

  // A "立即支付" above this cashier makes a pay order of its own, which can have paid for the same.
  useAppEvent('PayOrderCharged', async (charged) => {
    if (charged === orderId || !isWaiting()) return;
    const { standing, payOrderId } = await ask(orderId, LONG_PATIENCE_MS);
    if (standing === 'paid' && payOrderId !== orderId) closeChargingPages([orderId]);
  });

  /** A payer to whom the order was handed before may have been paid. */
  async function mayPay() {
    if (isInsisting.current) return true;
    await recall();
    return sentPayOrders().length === 0 || follow('press');
  }

  const startPoll = (occasion: 'poll' | 'return') =>
    poll.start({
      intervalMs: POLL_INTERVAL_MS,
      immediate: occasion === 'return',
      onTick: () => follow(occasion),
    });

  const onResume = useStableCallback(() => {
    // Under the binding screens the user comes back from a bank, not from this cashier's payer. A phone that comes back from
    // another app may have no line at first.
    if (wasRedirected.current && isFocused && isWaiting()) startPoll('return');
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
    notePayer(orderId, VelThirdOrderId);
    const takesOwnFunds = ActionType === 'redirect' && !Action && byOwnFunds;
    // No payer opens over what the user has gone on to, but own funds have been taken all the same.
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

  /** No answer came to a submission, so the order may be paid. */
  function noteUnheard() {
    noteUnderWay();
    notePayer(orderId);
    startPoll('poll');
  }

  function payAllTheSame() {
    isInsisting.current = prompt?.kind === 'unknown';
    hidePrompt();
  }

  function closePrompt() {
    const isCancelled = prompt?.kind === 'cancelled';
    hidePrompt();
    // Another try can only fail again.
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
    noteUnheard,
    mayPay,
    /** Or may be. */
    isMoneyGone: () => paidBy.current !== undefined || owesResult(paymentOf(orderId)),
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
    /** The user has paid by a QR code, as they say. */
    checkResult: () => follow('press'),
    /** The order may have been paid or cancelled elsewhere. */
    noteRefusal: () => follow('refusal'),
    payAllTheSame,
    queryThirdPayResult() {
      setPrompt({ kind: 'checking' });
      return follow('claim');
    },
    gotoOrderDetail,
  };
}
