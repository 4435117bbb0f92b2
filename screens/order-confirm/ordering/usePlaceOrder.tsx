import { useBilling } from '#/components/pay/useBilling';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { passRealNameGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { fateOfBid, fateOfOrder } from '#/screens/order-confirm/ordering/fates';
import { noteOrder, recallOrder } from '#/screens/order-confirm/ordering/leftOrder';
import { useFormerOrder } from '#/screens/order-confirm/ordering/useFormerOrder';

function leaveForm() {
  dismissKeyboard();
  clearPhoneNum();
}

const ORDER = {
  what: '订单',
  list: { name: '我购买的商品', open: () => navigateTo('GoodsBuyListController', {}), showsUnpaid: true },
  lookUpFate: fateOfOrder,
  beforeCashier: leaveForm,
};

/** Holds neither goods nor a red packet. */
const BID = {
  what: '求降价',
  list: {
    name: '我求降价的商品',
    open: () => navigateTo('BuyerPriceReductionContainer'),
    showsUnpaid: true,
  },
  lookUpFate: fateOfBid,
  beforeCashier: leaveForm,
};

/** Makes the create call, unless the goods turn out to be others than the buyer has seen. */
type Send = () => Promise<Outcome<CreateOrderResult> | undefined>;

/** Runs the last tests of what was entered, and gives what sends it when all have passed. */
type Commit = () => Send | undefined;

interface OrderingSetup {
  /** What the form asks for now, with two decimals, once that is known. */
  total: string | undefined;
  isBid?: boolean;
  /** Names the goods when an unpaid order of the buyer's own was found to hold them. */
  heldGoods?: string;
}

/** The road from passed checks to the cashier: the real-name gate, `commit`, and the pay hand-off. */
export function usePlaceOrder({ total, isBid = false, heldGoods }: OrderingSetup) {
  const billing = useBilling(isBid ? BID : ORDER);
  const former = useFormerOrder(billing, total);

  return {
    /**
     * `choice` is all that the buyer has chosen, as one value: what goes out is made of it, and of nothing else. Await it
     * inside the screen's `useSubmitLock`.
     */
    async placeOrder(isStillThere: IsStillThere, choice: unknown, commit: Commit) {
      if (heldGoods && !isBid) await recallOrder(billing.submissions, heldGoods, total);
      await billing.submit(isStillThere, choice, async () => {
        if (!(await passRealNameGate({ quiet: true, isStillThere }))) return undefined;
        const send = commit();
        if (!send || !(isBid || (await former.giveUp(isStillThere)))) return undefined;
        const created = await send();
        // No answer names the new order.
        if (created) appEvents.emit('orderChanged', {});
        return created;
      });
      if (!isBid) noteOrder(billing.submissions, choice, total);
    },

    /** What a press may ask. Draw it once. */
    dialog: (
      <>
        {billing.dialog}
        {former.dialog}
      </>
    ),
  };
}
