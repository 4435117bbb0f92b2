import { useBilling } from '#/components/pay/useBilling';
import type { CreateOrderResult } from '#/core/api/order/createOrder';
import { appEvents } from '#/core/events/appEvents';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { passRealNameGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { fateOfBid, fateOfOrder } from '#/core/orders/fates';
import type { Outcome } from '#/core/request/outcome';
import { clearPhoneNum } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { billAnew, enterLeftOrder } from '#/screens/order-confirm/ordering/leftOrder';
import { type Held, useFormerOrder } from '#/screens/order-confirm/ordering/useFormerOrder';

const ORDER = {
  what: '订单',
  list: { name: '我购买的商品', open: () => navigateTo('GoodsBuyListController', {}), showsUnpaid: true },
  lookUp: fateOfOrder,
};

/** Holds neither goods nor a red packet. */
const BID = {
  what: '求降价',
  list: {
    name: '我求降价的商品',
    open: () => navigateTo('BuyerPriceReductionContainer'),
    showsUnpaid: true,
  },
  lookUp: fateOfBid,
};

interface OrderingSetup {
  goodsNumber: string;
  /** What the form asks for now, with two decimals, once that is known. */
  total: string | undefined;
  isBid?: boolean;
  /** An unpaid order of the buyer's own was found to hold the goods. */
  isHeld?: boolean;
}

interface Order<Request> {
  /** All that the buyer has chosen, as it goes out. */
  request: Request;
  /** Runs the last tests of what was entered. */
  passes(): boolean;
  /**
   * Looks whether the goods still are what the buyer has seen, and otherwise shows what has changed. With `held`, a former
   * order is about to be given up for this one: look whether there are enough then.
   */
  isAsShown(held?: Held): Promise<boolean>;
  create(request: Request): Promise<Outcome<CreateOrderResult>>;
}

/** The road from passed checks to the cashier: the real-name gate, the last tests, and the pay hand-off. */
export function usePlaceOrder({ goodsNumber, total, isBid = false, isHeld = false }: OrderingSetup) {
  useHoldsDraft();
  const kind = isBid ? BID : ORDER;
  const buys = `${kind.what} ${goodsNumber}`;
  const billing = useBilling({
    ...kind,
    buys,
    isPlentiful: !isBid && !isHeld,
    billAnew: isBid ? undefined : (payOrderId) => billAnew(payOrderId, goodsNumber),
  });
  /** The press can have settled the count since. */
  const totalNow = useStableCallback(() => total);
  const former = useFormerOrder(billing);

  return {
    /** Await it inside the screen's `useSubmitLock`. */
    async placeOrder<Request>(isStillThere: IsStillThere, order: Order<Request>) {
      // What the press has settled is drawn first. Whatever is touched later is not in the request either.
      await Promise.resolve();
      // The same choice at another price is another one.
      const choice = { request: order.request, total: totalNow() };
      if (isHeld && !isBid && !(await enterLeftOrder(buys, goodsNumber))) return;
      const read = async () =>
        (await passRealNameGate({ isStillThere })) && order.passes() ? choice : undefined;
      await billing.submit(isStillThere, read, async ({ request, total }, unpaid) => {
        const replaced = isBid ? undefined : unpaid;
        const isFree = replaced
          ? former.giveUp(replaced, total, isStillThere, order.isAsShown)
          : order.isAsShown();
        if (!(await isFree)) return undefined;
        const created = await order.create(request);
        // No answer names the new order.
        appEvents.emit('orderChanged', {});
        if (created.ok) clearPhoneNum();
        return created;
      });
    },
  };
}
