/*
 * Works out transfer and sale fees, and tells whether a deal type allows collection on the buyer's
 * behalf.
 */
import { feesApi } from '#/core/api/order/fees';
import { serve } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { collectionRuleOf, saleFee, transferFee } from '#/sandbox/world/orders/extras';

export const fees = serve(feesApi, {
  fee: (query) => {
    const amount = toNumber(query.OrderMoney);
    // The spelling picks the formula: a query with `chargeType` asks for the transfer fee, one
    // with `ChargeType` for the sale fee.
    if ('chargeType' in query) return { Fee: transferFee(amount) };
    return { Fee: saleFee(amount, toNumber(query.ChargeType)) };
  },
  isCollection: ({ dealType }) => collectionRuleOf(toNumber(dealType)) !== undefined,
  collectionRule: ({ dealType }) => collectionRuleOf(toNumber(dealType)) ?? null,
});
