import { GoodsDealType } from '#/core/api/goods/codes';
import { ChargeType } from '#/core/api/order/fees';
import { Refusal } from '#/sandbox/gateway/refusal';
import { premiumOf } from '#/sandbox/world/insurance';
import { saleFee } from '#/sandbox/world/orders/extras';
import type { Order } from '#/sandbox/world/orders/record';

/** What is deducted from the seller's money, as the publish forms announce it. Merchants' offers are free. */
export function saleCostsOf({ lines, price, shown }: Order) {
  const goods = lines[0]?.listing;
  if (!goods || 'kind' in goods) return { fee: 0, premium: 0, paysToCard: false };
  const traded = shown.DealPrice ?? price;
  const charge =
    goods.dealType === GoodsDealType.SellerDelivery ? ChargeType.SellerDelivery : ChargeType.Sale;
  const premium = premiumOf(goods.lastId, goods.insuranceId, traded);
  // No premium is due if the traded price is below what the insurance covers.
  return {
    fee: saleFee(traded, charge),
    premium: premium instanceof Refusal ? 0 : premium,
    paysToCard: goods.paysToCard ?? false,
  };
}
