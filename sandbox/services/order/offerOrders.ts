/*
 * Turns mall offers into orders in both directions. With `buy` the user pays for an offer and gets
 * pay parameters back; with `ship` the user delivers to a receiving offer, and its owner pays out
 * of their balance. Receiving offers are barred from the first and required by the second. Both
 * settle units and price, then test the limits, and create the order last.
 */
import { FormObjectType } from '#/core/api/form/codes';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { MallBuyType, offerOrdersApi } from '#/core/api/order/offerOrders';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import { createForPayment, refuseFrozen } from '#/sandbox/services/order/ordering';
import { costOf, proceedsOf, unitsFor } from '#/sandbox/world/goods/offerPrices';
import type { Offer } from '#/sandbox/world/goods/offers';
import { INSURANCE, insuredFor, premiumOf } from '#/sandbox/world/insurance';
import { quotient } from '#/sandbox/world/money';
import { stepText } from '#/sandbox/world/orders/stages';

const { Contact, Mall, Shipment } = FormObjectType;
const { Receiving } = OrderDealType;

/**
 * `Count` means units under `ByCount` and money otherwise. With money, the price stays exactly
 * what was entered and the units are derived from it. If a stock of 3 costs 0.10 in full, entering
 * 0.10 buys all 3 without asking `unitsFor`.
 */
function purchaseOf(offer: Offer, BuyType: MallBuyType, Count: number) {
  if (BuyType === MallBuyType.ByCount) return { units: Count, price: costOf(offer, Count) };
  // The cost of the whole stock is rounded up, so it may pay for slightly more than there is.
  const units = Count === costOf(offer, offer.stock) ? offer.stock : unitsFor(offer, Count);
  return { units, price: Count };
}

/** The app multiplies the unit price by the count. The result must match what is paid, to the cent. */
const lineOf = (listing: Offer, count: number, price: number) => ({
  listing,
  count,
  unitPrice: quotient(price, count, 10),
});

export const offerOrders = serve(offerOrdersApi, {
  buy: signedIn((request, { world, user }) => {
    const offer = world.offers.get(request.GoodsNo);
    if (!offer || offer.kind === Receiving) return refuse('商品不存在');
    // Non-numeric input becomes 0 instead of NaN. Comparisons with NaN are false, so NaN units
    // would slip past the minimum check below.
    const { units, price } = purchaseOf(offer, request.BuyType, Number(request.Count) || 0);
    if (units < offer.least) return refuse(`购买数量不能少于${offer.least}${offer.unit}`);
    // The premium depends on the price, so this must follow `purchaseOf`. It stays apart from
    // `price` as `fee`, and is listed in `extras` only when above zero.
    const fee = premiumOf(offer.lastId, request.InsuranceId, price);
    if (fee instanceof Refusal) return fee;

    const order = {
      dealType: offer.kind,
      buyerId: user.id,
      sellerId: offer.ownerId,
      lines: [lineOf(offer, units, price)],
      price,
      fee,
      extras: fee > 0 ? [{ name: INSURANCE, amount: fee }] : [],
      shown: insuredFor(fee),
      forms: { [Mall]: request.FormValues, [Contact]: request.ContactFormValues },
    };
    // A frozen buyer's order is never created: `??` reaches `createForPayment` only when
    // `refuseFrozen` gives null or undefined.
    return refuseFrozen(user) ?? createForPayment(world, order, request.ReturnUrl);
  }),

  ship: signedIn(({ RoleName, TradeType, TradePlace, ...request }, { world, user }) => {
    const offer = world.offers.get(request.GoodsNo);
    if (offer?.kind !== Receiving) return refuse('商品不存在');
    const units = Number(request.Count) || 0;
    // The smaller limit wins: with `most` at 500 and `stock` at 120, shipping 121 is refused and
    // the message names 120.
    const most = Math.min(offer.most, offer.stock);
    if (units < offer.least) return refuse(`出货数量不能少于${offer.least}${offer.unit}`);
    if (units > most) return refuse(`出货数量不能超过${most}${offer.unit}`);
    if (!offer.tradeWays.includes(TradeType)) return refuse('商家不支持该交易方式');

    const now = world.clock.stamp();
    const price = proceedsOf(offer, units);
    // Has to come before creation, because the order is filed as paid and the balance is debited
    // only afterwards.
    if (world.funds.of(offer.ownerId).balance < price) return refuse('商家余额不足，暂时无法收货');
    // The parties are reversed compared with `buy`: the offer's owner is the buyer and the
    // signed-in user the seller.
    const order = world.orders.create({
      dealType: Receiving,
      // Paid at once, out of the merchant's balance.
      status: OrderStatus.Paid,
      paidAt: now,
      progress: [{ text: stepText(OrderStatus.Paid), at: now }],
      buyerId: offer.ownerId,
      sellerId: user.id,
      lines: [{ ...lineOf(offer, units, price), shown: { RoleName } }],
      price,
      forms: { [Shipment]: request.FormValues, [Contact]: request.ContactFormValues },
      shown: {
        ExtendInfo: { RoleName, GoodsNum: String(units), DiliveryType: TradeType, DealAddr: TradePlace },
      },
    });
    if (order instanceof Refusal) return order;
    // Debits only after the order was created, so a refusal costs the merchant nothing and the
    // remark can carry the order's id.
    world.funds.move(offer.ownerId, 'balance', -price, { type: '收货支出', remark: `单号 ${order.id}` });
    return { OrderId: order.id };
  }),
});
