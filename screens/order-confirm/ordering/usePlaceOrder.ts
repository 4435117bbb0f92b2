import { useRef } from 'react';
import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { passRealNameGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { fateOfBid, fateOfOrder } from '#/screens/order-confirm/ordering/fates';
import { repeatTexts, unpaidTexts } from '#/screens/order-confirm/ordering/repeatTexts';

const ORDER = {
  unheard: repeatTexts('订单', '我购买的商品'),
  unpaid: unpaidTexts('订单'),
  look: () => navigateTo('GoodsBuyListController', {}),
  lookUpFate: fateOfOrder,
};

const BID = {
  unheard: repeatTexts('求降价', '我求降价的商品'),
  unpaid: unpaidTexts('求降价'),
  look: () => navigateTo('BuyerPriceReductionContainer'),
  lookUpFate: fateOfBid,
};

/** Makes the create call, or gives nothing when one of its last tests fails. */
type Commit = () => Promise<Outcome<CreateOrderResult> | undefined> | undefined;

/**
 * The road from passed checks to the cashier: the real-name gate, `commit`, and the pay hand-off.
 * Every run makes an order, so await it inside the screen's `useSubmitLock`. One that the buyer has left unpaid holds
 * its stock and its red packet, so the next run offers to pay it first.
 */
export function usePlaceOrder({ isBid = false } = {}) {
  const { unheard, unpaid, look, lookUpFate } = isBid ? BID : ORDER;
  const { mayAdd, noteLostAnswer, noteDone, dialog } = useRepeatWarning(unheard, look);
  const { notePayOrder, isKnownUnpaid, lastUnpaid } = useLeaveOncePaid({ lookUpFate });
  /** Of an order for which no pay order could be made. */
  const unbilled = useRef<PayParameters>(undefined);

  function beforeOpen(payOrderId: string) {
    unbilled.current = undefined;
    notePayOrder(payOrderId);
    dismissKeyboard();
    clearPhoneNum();
  }

  function bill(parameters: PayParameters | undefined, isStillThere: IsStillThere) {
    unbilled.current = parameters;
    return createPayOrder(parameters, { beforeOpen, isStillThere });
  }

  /** The way to pay what has been ordered here, if that is still waiting for it. */
  function wayToPay(isStillThere: IsStillThere) {
    const parameters = unbilled.current;
    if (parameters) return () => bill(parameters, isStillThere);
    const payOrderId = lastUnpaid();
    if (!payOrderId) return undefined;
    // It can have been paid outside while the question stood.
    return async () =>
      (await isKnownUnpaid()) && isStillThere() && NavigationHelper.goModalCashDesk(true, payOrderId, '');
  }

  async function placeOrder(isStillThere: IsStillThere, commit: Commit) {
    if (!(await isKnownUnpaid())) return;
    const pay = wayToPay(isStillThere);
    noteDone(pay && { ...unpaid, look: pay });
    if (!(await mayAdd())) return;
    if (!(await passRealNameGate({ quiet: true, isStillThere }))) return;
    const created = await commit();
    if (!created) return;
    // No answer names the new order.
    appEvents.emit('orderChanged', {});
    if (isUnheard(created)) noteLostAnswer();
    if (created.ok) await bill(created.data?.PayParam?.KeyValues, isStillThere);
  }

  return {
    placeOrder,
    /** What a press may ask. Draw it once. */
    dialog,
  };
}
