import { useDecision } from '#/components/dialogs/useDecision';
import type { Billing } from '#/components/pay/useBilling';
import { cancellationApi } from '#/core/api/order/cancellation';
import { appEvents } from '#/core/events/appEvents';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { amountDue } from '#/core/pay/amountDue';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

/**
 * An unpaid order holds its goods and its red packet, so a corrected one must take its place: an account could not even be
 * ordered again. `total` is what the corrected one costs.
 */
export function useFormerOrder({ submissions, openCashier }: Billing, total = '') {
  const { decide, dialog } = useDecision();
  /** The press can have settled the count since. */
  const totalNow = useStableCallback(() => total);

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
    /** Whether the way is free for another order. */
    async giveUp(isStillThere: IsStillThere) {
      const order = submissions.last();
      if (!order) return true;
      const OrderId = order.businessId ?? '';
      const amount = await amountDue(order.payOrderId);
      if (!isStillThere()) return false;
      if (submissions.lastWithPayer() === order) {
        const advice = `如果没有付款，请先取消它，再回来提交现在的内容（¥${totalNow()}）。`;
        const message = `上一笔订单${amount}已打开付款页面。${advice}`;
        return leadTo(OrderId, isStillThere, '上一笔订单可能正在支付', message);
      }

      const decision = await decide({
        title: '取消上一笔订单并重新下单？',
        message: `上一笔订单${amount}还未支付。取消后，将按现在的内容（¥${totalNow()}）重新下单。`,
        main: '取消并重新下单',
        other: '支付上一笔',
      });
      if (!decision || !(await submissions.areKnownUnpaid())) return false;
      // It can have been cancelled elsewhere while the question stood.
      if (submissions.last() !== order) return decision === 'main';
      if (decision === 'other') {
        await openCashier(order, isStillThere);
        return false;
      }

      const cancelled = await call(cancellationApi.cancel, { OrderId }, { quiet: true });
      appEvents.emit('orderChanged', { orderId: OrderId });
      if (cancelled.ok) {
        submissions.forget(order);
        // Its cashier can lie below the form, if the buyer has come to the goods anew from there.
        if (order.payOrderId) closeChargingPages([order.payOrderId]);
        return true;
      }
      if (isUnheard(cancelled)) return false;
      const message = `${cancelled.message}。请在订单中处理后再提交，已填写的内容会保留。`;
      return leadTo(OrderId, isStillThere, '上一笔订单未能取消', message);
    },

    /** What `giveUp` may ask. Draw it once. */
    dialog,
  };
}
