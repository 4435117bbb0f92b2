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
import {
  isWithPayer,
  note,
  notePaid,
  notePayer,
  owesResult,
  paymentOf,
  recall,
  sentPayOrders,
} from '#/core/pay/ledger';
import { ask, askService, followCharge, type Standing } from '#/core/pay/standing';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { isRefused } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { getReturnInfo } from '#/screens/pay/road/getReturnInfo';
import { LONG_PATIENCE_MS, type PayRoute, replaceWithPayResult } from '#/screens/pay/road/payRoad';
import { useAlipayPage } from './useAlipayPage';

const POLL_INTERVAL_MS = 1000;

/** What meets a user who comes back from an outside payer unpaid. */
type Prompt =
  | { kind: 'reminder' }
  | { kind: 'checking' }
  /** Nobody could say whether the payment has been made. */
  | { kind: 'unknown' }
  | { kind: 'cancelled'; businessOrderId: string };

type Step = 'showResult' | 'leadOn' | 'lookAtOrder' | 'askUser';

/** When the cashier asks what has become of its pay order, and what follows. Where nothing does, it goes on. */
const NEXT = {
  /** While a payer is at work. */
  poll: { paid: 'showResult' },
  /** The service has refused a payment. */
  refusal: { paid: 'showResult', closed: 'lookAtOrder', unpaid: 'lookAtOrder' },
  /** The user is back from a payer's own app. */
  return: { paid: 'leadOn', closed: 'lookAtOrder', unpaid: 'lookAtOrder' },
  /** The user says that they have paid. */
  claim: {
    paid: 'leadOn',
    deciding: 'showResult',
    silent: 'askUser',
    closed: 'lookAtOrder',
    unpaid: 'lookAtOrder',
  },
  /** Before each press that can move money. */
  press: { paid: 'showResult', deciding: 'showResult', silent: 'askUser' },
} satisfies Record<string, Partial<Record<Standing, Step>>>;

type Occasion = keyof typeof NEXT;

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
  /** The last submission got no answer, so the user has yet to hear what came of it. */
  const isUnheard = useRef(false);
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

  async function endPaid(payOrderId = orderId) {
    end(payOrderId);
    await leadOn();
  }

  /** No payer has the money. But the order can have been cancelled meanwhile, or paid on another device. */
  async function lookAtOrder(occasion: Occasion) {
    if (occasion === 'return') stopWaiting();
    const isLatest = markLatest();
    // Whoever has just paid is often back before the payer's notice has arrived.
    const payers = occasion === 'return' ? await ask(orderId) : undefined;
    if (payers?.standing === 'paid') return isWaiting() ? endPaid(payers.payOrderId) : undefined;

    const { businessId = '', isAddition } = paymentOf(orderId);
    const order = await call(ordersApi.infoLite, { OrderId: businessId }, { quiet: true });
    const isNone = isRefused(order) && order.code === NO_SUCH_ORDER;
    const bid = isNone && businessId ? await fateOfBid(businessId) : undefined;
    if (!isLatest()) return undefined;
    if (occasion === 'claim' && !order.ok && !isNone) {
      toastFailure(order);
      return hidePrompt();
    }
    if (bid === 'closed') {
      ToastUtil.showText('求降价已取消');
      return closeChargingPages([orderId]);
    }
    const status = order.ok && Number(order.data?.OrderStatus);
    if (status === OrderStatus.Cancelled)
      return setPrompt({ kind: 'cancelled', businessOrderId: businessId });
    if (bid === 'paid' || (status && status !== OrderStatus.Unpaid && !isAddition)) {
      notePaid(orderId);
      return endPaid();
    }
    if (occasion !== 'refusal') setPrompt({ kind: 'reminder' });
  }

  /** Only a user who has come back can wait for the payers. */
  async function hear(occasion: Occasion) {
    if (occasion === 'press' || occasion === 'claim') return ask(orderId, LONG_PATIENCE_MS);
    return { standing: await askService(orderId, { isSilent: true }), payOrderId: orderId };
  }

  /** Gives whether the cashier goes on. */
  async function follow(occasion: Occasion) {
    const isLatest = markLatest();
    const { standing, payOrderId } = await hear(occasion);
    if (paidBy.current || !isMounted()) return false;
    const steps: Partial<Record<Standing, Step>> = NEXT[occasion];
    const step = steps[standing];
    if (step === 'showResult' || step === 'leadOn') {
      end(payOrderId);
      await (step === 'leadOn' ? leadOn() : showResult());
    } else if (step === 'askUser') setPrompt({ kind: 'unknown' });
    else if (step && isLatest()) await lookAtOrder(occasion);
    return !step;
  }

  // A "立即支付" above this cashier makes a pay order of its own, which can have paid for the same.
  useAppEvent('PayOrderCharged', async (charged) => {
    if (charged === orderId && isUnheard.current) await follow('poll');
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
    isUnheard.current = false;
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

  /** No answer came to a submission, so the order may be paid. The user is told once a service says so, also elsewhere. */
  function noteUnheard() {
    noteUnderWay();
    isUnheard.current = true;
    notePayer(orderId);
    followCharge(orderId, isWithPayer);
    return follow('poll');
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
    /** Of a QR code, which sends nobody back. */
    checkResult: () => follow('poll'),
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
