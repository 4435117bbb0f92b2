import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { passRealNameGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { repeatTexts } from '#/screens/order-confirm/ordering/repeatTexts';

const ORDER = {
  texts: repeatTexts('订单', '我购买的商品'),
  look: () => navigateTo('GoodsBuyListController', {}),
};

const BID = {
  texts: repeatTexts('求降价', '我求降价的商品'),
  look: () => navigateTo('BuyerPriceReductionContainer'),
};

/** Makes the create call, or gives nothing when one of its last tests fails. */
type Commit = () => Promise<Outcome<CreateOrderResult> | undefined> | undefined;

/**
 * The road from passed checks to the cashier: the real-name gate, `commit`, and the pay hand-off.
 * Every run makes an order, so await it inside the screen's `useFrontLock`.
 */
export function usePlaceOrder({ isBid = false } = {}) {
  const isMounted = useIsMounted();
  const { texts, look } = isBid ? BID : ORDER;
  const { mayAdd, noteLostAnswer, dialog } = useRepeatWarning(texts, look);
  const { notePayOrder, isKnownUnpaid } = useLeaveOncePaid();

  function beforeOpen(payOrderId: string) {
    notePayOrder(payOrderId);
    dismissKeyboard();
    clearPhoneNum();
  }

  async function placeOrder(commit: Commit) {
    if (!(await mayAdd()) || !(await isKnownUnpaid())) return;
    if (!(await passRealNameGate({ quiet: true })) || !isMounted()) return;
    const created = await commit();
    if (created && isUnheard(created)) noteLostAnswer();
    if (created?.ok)
      await createPayOrder(created.data?.PayParam?.KeyValues, { beforeOpen, isStillThere: isMounted });
  }

  return {
    placeOrder,
    /** What a press may ask. Draw it once. */
    dialog,
  };
}
