import { ChargeType, feesApi } from '#/core/api/order/fees';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { collectionRuleOf, transferFee } from '#/sandbox/world/orders/extras';

export const fees = serve(feesApi, {
  fee: ({ chargeType, OrderMoney }) =>
    chargeType === ChargeType.Transfer ? { Fee: transferFee(toNumber(OrderMoney)) } : refuse('收费类型有误'),
  isCollection: ({ dealType }) => collectionRuleOf(toNumber(dealType)) !== undefined,
  collectionRule: ({ dealType }) => collectionRuleOf(toNumber(dealType)) ?? null,
});
