import type { CompletedOrder } from '#/core/orders/completeOrder';
import { PROVIDER_WARNING } from '#/core/pay/beforeCancelling';
import { isBuyer, isReceivingTrade } from './sides';

/** What cancelling an unpaid order can cost. */
export function cancelWarning(order: CompletedOrder, mayBePaid: boolean) {
  const isMerchant = isReceivingTrade(order) && isBuyer(order);
  const warnings = [
    isMerchant && '取消后将按拒收处理，扣除保证金赔给出货方！',
    mayBePaid && `订单${PROVIDER_WARNING}`,
  ];
  return warnings.filter(Boolean).join('\n');
}
