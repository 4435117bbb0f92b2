import { useBilling } from '#/components/pay/useBilling';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { passRealNameGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { payStateOfBid, payStateOfOrder } from '#/core/orders/payStates';
import type { Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { recordUnpaidOrder, renewPayOrder } from '#/screens/order-confirm/ordering/unpaidPayOrder';
import { type Held, useFormerOrder } from '#/screens/order-confirm/ordering/useFormerOrder';

const ORDER = {
  what: '订单',
  list: { name: '我购买的商品', open: () => navigateTo('GoodsBuyListController', {}), showsUnpaid: true },
  lookUp: payStateOfOrder,
};

/** Bids hold neither goods nor a red packet, so a new bid replaces none. */
const BID = {
  what: '求降价',
  list: {
    name: '我求降价的商品',
    open: () => navigateTo('BuyerPriceReductionContainer'),
    showsUnpaid: true,
  },
  lookUp: payStateOfBid,
};

interface OrderingSetup {
  goodsNumber: string;
  /** The price that the form shows now, with two decimals. `undefined` until it is known. */
  total: string | undefined;
  isBid?: boolean;
  /** The goods are sold out only because the buyer's own unpaid order holds them. */
  isHeld?: boolean;
}

interface Order<Request> {
  /** Everything that the buyer has chosen, as it is sent. */
  request: Request;
  /** Runs the last checks of what was entered. */
  passes(): boolean;
  /**
   * Checks that the goods are still as the buyer saw them. If not, shows what has changed. With `held`, a former order
   * will be cancelled first, so its goods count as free.
   */
  isAsShown(held?: Held): Promise<boolean>;
  create(request: Request): Promise<Outcome<CreateOrderResult>>;
}

/** Everything between the form's first checks and the cashier: the real-name check, the last checks and the order. */
export function usePlaceOrder({ goodsNumber, total, isBid = false, isHeld = false }: OrderingSetup) {
  useHoldsDraft();
  const kind = isBid ? BID : ORDER;
  const buys = `${kind.what} ${goodsNumber}`;
  const billing = useBilling({
    ...kind,
    buys,
    allowsSeveral: !isBid && !isHeld,
    renewPayOrder: isBid ? undefined : (payOrderId) => renewPayOrder(payOrderId, goodsNumber),
  });
  /** The latest total: the press may have corrected the count since the last render. */
  const totalNow = useStableCallback(() => total);
  const former = useFormerOrder(billing);

  return {
    /** Await it inside the screen's `useSubmitLock`. */
    async placeOrder<Request>(isStillThere: IsStillThere, order: Order<Request>) {
      // Wait for the render after this press, so that `totalNow` has the corrected count. Later edits are not sent.
      await Promise.resolve();
      // The same choice at another price counts as another one.
      const choice = { request: order.request, total: totalNow() };
      if (isHeld && !isBid && !(await recordUnpaidOrder(buys, goodsNumber))) return;
      const read = async () =>
        (await passRealNameGate({ isStillThere })) && order.passes() ? choice : undefined;
      await billing.submit(isStillThere, read, async ({ request, total }, unpaid) => {
        const replaced = isBid ? undefined : unpaid;
        const mayOrder = replaced
          ? former.cancel(replaced, total, isStillThere, order.isAsShown)
          : order.isAsShown();
        if (!(await mayOrder)) return undefined;
        const created = await order.create(request);
        if (created.ok) clearPhoneNum();
        return created;
      });
    },
  };
}
