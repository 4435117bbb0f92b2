import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { passRealNameGate } from '#/core/navigation/gates';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';

/** Makes the create call, or gives nothing when one of its last tests fails. */
type Commit = () => Promise<Outcome<CreateOrderResult> | undefined> | undefined;

/**
 * The road from passed checks to the cashier: the real-name gate, `commit`, and the pay hand-off.
 * Every run makes an order, so await it inside the screen's `useFrontLock`.
 */
export function usePlaceOrder() {
  const isMounted = useIsMounted();
  const { notePayOrder, isKnownUnpaid } = useLeaveOncePaid();

  function beforeOpen(payOrderId: string) {
    notePayOrder(payOrderId);
    dismissKeyboard();
    clearPhoneNum();
  }

  return async (commit: Commit) => {
    if (!(await isKnownUnpaid())) return;
    if (!(await passRealNameGate({ quiet: true })) || !isMounted()) return;
    const created = await commit();
    if (created?.ok) await createPayOrder(created.data?.PayParam?.KeyValues, { beforeOpen, isMounted });
  };
}
