import type { CompletedOrder } from '#/core/orders/completeOrder';
import { PAYER_WARNING } from '#/core/pay/beforeCancelling';
import { isBuyer, isReceivingTrade } from '#/screens/order-detail/detail/sides';

/** What the confirm dialog is about. */
export enum ConfirmKind {
  Cancel,
  FlowPackets,
  Purchase,
  Revoke,
}

const REFUSAL_WARNING = '取消后将按拒收处理，扣除保证金赔给出货方！';

export function confirmationOf(kind: ConfirmKind, order: CompletedOrder, mayBePaid = false) {
  const isMerchant = isReceivingTrade(order) && isBuyer(order);
  const warnings = [isMerchant && REFUSAL_WARNING, mayBePaid && `订单${PAYER_WARNING}`];
  return {
    [ConfirmKind.Cancel]: { title: '您确定要取消订单吗？', message: warnings.filter(Boolean).join('\n') },
    [ConfirmKind.FlowPackets]: { title: '使用流量包，手续费更低', sure: '购买流量包' },
    [ConfirmKind.Purchase]: { title: '您确定要购买此账号吗？' },
    [ConfirmKind.Revoke]: { title: '您确定要撤销交易吗？', message: '多次撤销交易将会暂停当日出货资格' },
  }[kind];
}
