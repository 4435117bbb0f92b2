import { useDecision } from '#/components/dialogs/useDecision';
import type { Billing } from '#/components/pay/useBilling';
import type { Former } from '#/components/pay/useFormerPayments';
import { cancellationApi } from '#/core/api/order/cancellation';
import { OrderStatus } from '#/core/api/order/codes';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { piecesOf } from '#/core/orders/unpaidOrder';
import { amountDue } from '#/core/pay/amountDue';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { forget, paymentOf } from '#/core/pay/ledger';
import { call } from '#/core/request/call';
import { isRefused } from '#/core/request/outcome';

/** How many pieces of some goods an order holds, which are free again once it has been cancelled. */
export type Held = (goodsNumber: string) => number;

const piecesIn =
  ({ Goods }: Pick<OrderRecord, 'Goods'>): Held =>
  (goodsNumber) =>
    (Goods ?? []).reduce((sum, line) => sum + (line.GoodsId === goodsNumber ? piecesOf(line) : 0), 0);

/**
 * An unpaid order holds its goods and its red packet, so a corrected one must take its place: an account could not even be
 * ordered again.
 */
export function useFormerOrder({ chooseAnew }: Billing) {
  const decide = useDecision();

  /** For the user to deal with. The form stays as it is. */
  async function leadTo(orderId: string, isStillThere: IsStillThere, title: string, message: string) {
    const decision = await decide({ title, message, main: '查看订单', other: '暂不提交' });
    if (decision === 'main' && isStillThere()) {
      if (orderId) openOrderDetail(orderId);
      else navigateTo('GoodsBuyListController', {});
    }
    return false;
  }

  return {
    /**
     * Whether the way is free for another order, which costs `total`. The former one stays if `isAsShown` finds that the buyer
     * would get something else for it, or nothing.
     */
    async giveUp(
      former: Former,
      total: string | undefined,
      isStillThere: IsStillThere,
      isAsShown: (held: Held) => Promise<boolean>,
    ) {
      const { payOrderId } = former;
      // Known once the pay service has answered, which it has yet to do for a pay order that was made just now.
      const idNow = () => paymentOf(payOrderId).businessId ?? '';
      async function warnOfPayer() {
        const amount = await amountDue(payOrderId);
        if (!isStillThere()) return false;
        const advice = `如果没有付款，请先取消它，再回来提交现在的内容（¥${total ?? ''}）。`;
        const message = `上一笔订单${amount}已打开付款页面。${advice}`;
        return leadTo(idNow(), isStillThere, '上一笔订单可能正在支付', message);
      }
      if (former.isWithPayer) return warnOfPayer();

      const left = await chooseAnew(former, isStillThere, (amount) => ({
        title: '取消上一笔订单并重新下单？',
        message: `上一笔订单${amount}还未支付。取消后，将按现在的内容（¥${total ?? ''}）重新下单。`,
        main: '取消并重新下单',
      }));
      if (!left) return false;
      // Another tab can have opened one while the question stood.
      if (left.some(({ isWithPayer }) => isWithPayer)) return warnOfPayer();

      const OrderId = idNow();
      const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
      // It can have been cancelled elsewhere while the question stood.
      const isCancelled = order.ok && order.data.Status === OrderStatus.Cancelled;
      if (order.ok && !(await isAsShown(isCancelled ? () => 0 : piecesIn(order.data)))) return false;
      if (isCancelled) return true;
      const cancelled = order.ok ? await call(cancellationApi.cancel, { OrderId }, { quiet: true }) : order;
      appEvents.emit('orderChanged', { orderId: OrderId });
      if (cancelled.ok) {
        forget(payOrderId);
        // Its cashier can lie below the form, if the buyer has come to the goods anew from there.
        closeChargingPages([payOrderId]);
        return true;
      }
      if (!isRefused(cancelled)) return false;
      const message = `${cancelled.message}。请在订单中处理后再提交，已填写的内容会保留。`;
      return leadTo(OrderId, isStillThere, '上一笔订单未能取消', message);
    },
  };
}
