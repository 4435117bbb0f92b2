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

  function noteBilled(payOrderId: string) {
    unbilled.current = undefined;
    notePayOrder(payOrderId);
  }

  function bill(parameters: PayParameters | undefined, isStillThere: IsStillThere) {
    unbilled.current = parameters;
    return createPayOrder(parameters, {
      beforeOpen(payOrderId) {
        noteBilled(payOrderId);
        dismissKeyboard();
        clearPhoneNum();
      },
      isStillThere,
    });
  }

  /** Makes up for a pay order that failed, without opening its cashier: only it tells what has become of the order. */
  async function makeUpBill() {
    if (!unbilled.current) return true;
    await createPayOrder(unbilled.current, { beforeOpen: noteBilled, isStillThere: () => false });
    return !unbilled.current;
  }

  /** What has been ordered here can have been paid or cancelled from its list while the question stood. */
  async function payLast(isStillThere: IsStillThere) {
    if (!(await makeUpBill()) || !(await isKnownUnpaid()) || !isStillThere()) return;
    const payOrderId = lastUnpaid();
    if (payOrderId) NavigationHelper.goModalCashDesk(true, payOrderId, '');
  }

  async function placeOrder(isStillThere: IsStillThere, commit: Commit) {
    const isBilled = await makeUpBill();
    if (!(await isKnownUnpaid())) return;
    const isWaiting = !isBilled || lastUnpaid() !== undefined;
    noteDone(isWaiting ? { ...unpaid, look: () => payLast(isStillThere) } : undefined);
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
