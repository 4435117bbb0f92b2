import { useBilling } from '#/components/pay/useBilling';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { passRealNameGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { fateOfBid, fateOfOrder } from '#/screens/order-confirm/ordering/fates';

const ORDER = {
  what: '订单',
  list: '我购买的商品',
  look: () => navigateTo('GoodsBuyListController', {}),
};

const BID = {
  what: '求降价',
  list: '我求降价的商品',
  look: () => navigateTo('BuyerPriceReductionContainer'),
};

/** Only orders are throttled: a press that has found something missing can be followed by the next at once. */
export const ORDER_THROTTLE_MS = 1000;

/** Runs the last tests, and gives what makes the create call when all have passed. */
type Commit = () => Promise<(() => Promise<Outcome<CreateOrderResult>>) | undefined>;

interface OrderingSetup {
  /** What the form asks for now, with two decimals, once that is known. */
  total: string | undefined;
  isBid?: boolean;
  throttleMs?: number;
}

function leaveForm() {
  dismissKeyboard();
  clearPhoneNum();
}

/**
 * The road from passed checks to the cashier: the real-name gate, `commit`, and the pay hand-off.
 * Every run makes an order, so await it inside the screen's `useSubmitLock`.
 */
export function usePlaceOrder({ isBid = false, throttleMs = ORDER_THROTTLE_MS }: OrderingSetup) {
  const payOrders = useLeaveOncePaid({ lookUpFate: isBid ? fateOfBid : fateOfOrder });
  const { maySubmit, noteLostAnswer, bill, dialog } = useBilling(isBid ? BID : ORDER, payOrders);

  /** `choice` is all that the buyer has chosen, as one value: what goes out is made of it, and of nothing else. */
  async function placeOrder(isStillThere: IsStillThere, _choice: unknown, commit: Commit) {
    if (!(await maySubmit(isStillThere))) return;
    if (!(await passRealNameGate({ quiet: true, isStillThere }))) return;
    const send = await commit();
    if (!send) return;
    const created = await send();
    // No answer names the new order.
    appEvents.emit('orderChanged', {});
    if (isUnheard(created)) noteLostAnswer();
    if (created.ok) await bill(created.data?.PayParam?.KeyValues, isStillThere, leaveForm);
  }

  return {
    placeOrder: useThrottledPress(placeOrder, throttleMs),
    /** What a press may ask. Draw it once. */
    dialog,
  };
}
