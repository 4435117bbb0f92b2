import { OrderStatus } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { type DealStatusHeader, getDealStatus } from '#/core/orders/dealStatus';
import { isFilled } from '#/core/validation/emptiness';
import type { OrderFacts } from '#/screens/order-detail/detail/load/facts';
import { isBuyer, isReceivingTrade, receiptStageOf } from '#/screens/order-detail/detail/sides';

export interface Banner extends DealStatusHeader {
  countdownLine?: string;
}

type BannerFacts = Pick<OrderFacts, 'unpaidMinutes'>;

function countdownTexts(order: CompletedOrder, left: string) {
  if (!isBuyer(order)) return { tip: `请您耐心等待买家确认收货，还剩${left}自动确认收货` };
  return { countdownLine: `剩${left}自动确认`, tip: '请您及时确认收货结果，无货或少货请点击“申请客服介入”' };
}

/** The detail's own tip, or `undefined` if the status's usual one applies. */
function ownTip(order: CompletedOrder, { unpaidMinutes: minutes = '--' }: BannerFacts) {
  if (order.Status === OrderStatus.Unpaid && isBuyer(order)) {
    const consequence = isReceivingTrade(order) ? '并按拒收处理！' : '！';
    return `请在${minutes}分钟内完成支付，超时将自动取消订单${consequence}`;
  }
  if (order.Status === OrderStatus.Cancelled) {
    const reason = isFilled(order.StatusRemark)
      ? order.StatusRemark
      : `买家未在${minutes}分钟内支付，交易取消。`;
    return `取消原因：${reason}`;
  }
  const receiptStage = receiptStageOf(order);
  if (receiptStage === 'sent') {
    return isBuyer(order) ? '请您耐心等待出货方发货！' : '请按收货方提供的收货信息发货，并上传发货截图！';
  }
  return receiptStage === 'awaited' && !isBuyer(order) ? '请等待收货方提供收货角色信息！' : undefined;
}

export function bannerOf(order: CompletedOrder, facts: BannerFacts, countdown: string): Banner {
  const header = getDealStatus(order);
  if (countdown) return { ...header, ...countdownTexts(order, countdown) };
  return { ...header, tip: ownTip(order, facts) ?? header.tip };
}
