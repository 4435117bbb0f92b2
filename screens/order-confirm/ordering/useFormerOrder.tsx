import { useDecision } from '#/components/dialogs/useDecision';
import type { Billing } from '#/components/pay/useBilling';
import type { Former } from '#/components/pay/useFormerPayments';
import { cancellationApi } from '#/core/api/order/cancellation';
import { OrderStatus } from '#/core/api/order/codes';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { piecesOf } from '#/core/orders/unpaidOrder';
import { amountDue } from '#/core/pay/amountDue';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { forgetPurchase, paymentOf } from '#/core/pay/paymentRecords';
import { call } from '#/core/request/call';
import { isRefused } from '#/core/request/outcome';

/** Returns how many pieces of some goods an order holds. Cancelling the order frees them. */
export type Held = (goodsNumber: string) => number;

const piecesIn =
  ({ Goods }: Pick<OrderRecord, 'Goods'>): Held =>
  (goodsNumber) =>
    (Goods ?? []).reduce((sum, line) => sum + (line.GoodsId === goodsNumber ? piecesOf(line) : 0), 0);

/**
 * Cancels a former unpaid order before a corrected one is made. The former order holds its goods and its red packet. An
 * account, for example, could not be ordered again.
 */
export function useFormerOrder({ askAboutFormer }: Billing) {
  const decide = useDecision();

  /** Tells the user why the former order can't be replaced, and offers to open it. The form stays as it is. */
  async function offerToOpen(orderId: string, isStillThere: IsStillThere, title: string, message: string) {
    const decision = await decide({ title, message, main: '查看订单', other: '暂不提交' });
    if (decision === 'main' && isStillThere()) {
      if (orderId) openOrderDetail(orderId);
      else navigateTo('GoodsBuyListController', {});
    }
    return false;
  }

  return {
    /**
     * Asks the user, then cancels the former order. Returns whether the new order, which costs `total`, may be made.
     * Keeps the former order if `isAsShown` finds that the goods have changed or are gone.
     */
    async cancel(
      former: Former,
      total: string | undefined,
      isStillThere: IsStillThere,
      isAsShown: (held: Held) => Promise<boolean>,
    ) {
      const { payOrderId } = former;
      // The order's id, or "" until the pay service has sent it. For a new pay order, that takes a moment.
      const idNow = () => paymentOf(payOrderId).businessId ?? '';
      async function warnOfProvider() {
        const amount = await amountDue(payOrderId);
        if (!isStillThere()) return false;
        const advice = `如果没有付款，请先取消它，再回来提交现在的内容（¥${total ?? ''}）。`;
        const message = `上一笔订单${amount}已打开付款页面。${advice}`;
        return offerToOpen(idNow(), isStillThere, '上一笔订单可能正在支付', message);
      }
      if (former.mayBePaid) return warnOfProvider();

      const left = await askAboutFormer(former, isStillThere, (amount) => ({
        title: '取消上一笔订单并重新下单？',
        message: `上一笔订单${amount}还未支付。取消后，将按现在的内容（¥${total ?? ''}）重新下单。`,
        main: '取消并重新下单',
      }));
      if (!left) return false;
      // A provider may have been opened in another tab while the question was open.
      if (left.some(({ mayBePaid }) => mayBePaid)) return warnOfProvider();

      const OrderId = idNow();
      const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
      // The order may have been cancelled elsewhere meanwhile.
      const isCancelled = order.ok && order.data.Status === OrderStatus.Cancelled;
      if (order.ok && !(await isAsShown(isCancelled ? () => 0 : piecesIn(order.data)))) return false;
      if (isCancelled) return true;
      const cancelled = order.ok ? await call(cancellationApi.cancel, { OrderId }, { quiet: true }) : order;
      if (cancelled.ok) {
        forgetPurchase(payOrderId);
        // Close the former order's cashier. It may be open below this form, if the buyer opened the goods from there.
        closeChargingPages([payOrderId]);
        return true;
      }
      if (!isRefused(cancelled)) return false;
      const message = `${cancelled.message}。请在订单中处理后再提交，已填写的内容会保留。`;
      return offerToOpen(OrderId, isStillThere, '上一笔订单未能取消', message);
    },
  };
}
