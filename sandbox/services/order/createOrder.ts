/*
 * Creates orders at the listed price or at a price the buyer bids. Both ways run `goodsFor` to
 * check the buyer and the goods, then `priceOrder`, which adds the fees and gathers the forms.
 * Each step returns either its result or a `Refusal`, and callers must test for the latter before
 * going on. A common order goes on to payment, with a red packet if one was chosen; a bid is
 * placed first and then paid for.
 */
import Big from 'big.js';
import { FormObjectType } from '#/core/api/form/codes';
import { CollType, type CreateOrderRequest, createOrderApi } from '#/core/api/order/createOrder';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { createForPayment, refuseFrozen } from '#/sandbox/services/order/ordering';
import { packetsFor } from '#/sandbox/services/order/redPackets';
import { changeInfoOf } from '#/sandbox/world/goods/listing';
import type { Goods } from '#/sandbox/world/goods/record';
import { premiumOf } from '#/sandbox/world/insurance';
import { product, sum } from '#/sandbox/world/money';
import {
  addedServiceFee,
  addedServicesOf,
  collectionFee,
  collectionRuleOf,
  isTransferable,
  transferFee,
} from '#/sandbox/world/orders/extras';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

function goodsFor(request: CreateOrderRequest, world: World, buyer: User) {
  const frozen = refuseFrozen(buyer);
  if (frozen) return frozen;
  const goods = world.goods.get(request.ShopId);
  if (!goods) return refuse('商品不存在');
  const change = changeInfoOf(goods);
  const count = toNumber(request.Count);
  if (change.IsChange) return refuse(change.Message ?? '');
  if (goods.ownerId === buyer.id) return refuse('不能购买自己的商品');
  // The buyer must order the version they saw. If the goods have changed since, the request is
  // refused, not filled on new terms.
  if (toNumber(request.GoodsVersion) !== goods.version) return refuse('商品信息已变更，请重新下单');
  if (goods.buyPassword !== undefined && request.BuyPwd !== goods.buyPassword) return refuse('购买密码错误');
  // Rules out fractions, zero and negative counts before the count is compared with the stock.
  if (!Number.isInteger(count) || count < 1) return refuse('购买数量有误');
  return count > goods.stock ? refuse('商品库存不足') : goods;
}

/**
 * Adds up the insurance premium and the fees for collection, account transfer and added services.
 * Each is worked out on the price of the goods alone, so no fee is charged on another. One
 * unavailable option refuses the whole order.
 */
function feeOf(request: CreateOrderRequest, goods: Goods, amount: number) {
  const premium = premiumOf(goods.lastId, request.InsuranceId, amount);
  if (premium instanceof Refusal) return premium;
  const fees = [premium];
  if (request.CollType === CollType.OnBehalf) {
    const rule = collectionRuleOf(goods.dealType);
    // Collection needs a rule for the deal type and at least the rule's `MoneyLimit`; an amount
    // equal to the limit passes.
    if (!rule || amount < rule.MoneyLimit) return refuse('该订单不支持客服代收');
    fees.push(collectionFee(rule, amount));
  }
  if (request.IsTransferAccount) {
    if (!isTransferable(goods)) return refuse('该商品不支持过户');
    fees.push(transferFee(amount));
  }
  for (const { Id } of request.AddedServices ?? []) {
    const service = addedServicesOf(goods).find((each) => each.Id === Id);
    if (!service) return refuse('增值服务不可用');
    fees.push(addedServiceFee(service, amount));
  }
  return sum(...fees);
}

function formsOf(request: CreateOrderRequest) {
  // With collection on behalf, the order's form values are filed under `Collection`, whatever
  // `FormType` the request names.
  const orderForm = request.CollType === CollType.OnBehalf ? FormObjectType.Collection : request.FormType;
  const forms = {
    [orderForm]: request.FormValues,
    [FormObjectType.Contact]: request.ContactFormValues,
    [FormObjectType.Transfer]: request.TransferFormValues,
    [FormObjectType.ValueAddedService]: request.AddedServices?.flatMap(({ FormValues }) => FormValues),
  };
  // Drops forms that are missing or empty, so a key in the result means that values were entered.
  return Object.fromEntries(Object.entries(forms).filter(([, values]) => values?.length));
}

/**
 * `unitPrice` is a parameter because a bid replaces the listed price. Fees follow it too: a bid of
 * 90 for goods at 100 is charged fees on 90.
 */
function priceOrder(request: CreateOrderRequest, goods: Goods, unitPrice: number, buyer: User) {
  const count = toNumber(request.Count);
  const price = product(unitPrice, count);
  const fee = feeOf(request, goods, price);
  if (fee instanceof Refusal) return fee;
  return {
    dealType: orderDealTypeOf(goods),
    buyerId: buyer.id,
    sellerId: goods.ownerId,
    lines: [{ listing: goods, count, unitPrice }],
    price,
    fee,
    forms: formsOf(request),
    shown: {
      IsTransferAccount: request.IsTransferAccount,
      IsAgentReceiving: request.CollType === CollType.OnBehalf,
    },
  };
}

/** From four fifths of the price up to a cent below it. */
function isInBidRange(bid: number, price: number) {
  // For a price of 0.99, 0.792 is rounded up to 0.80, so bids from 0.80 to 0.98 pass. Tiny prices
  // turn the bounds round: 0.03 gives 0.03 and 0.02. Without `Math.min` and `Math.max`, no bid
  // would fit there.
  const bounds = [Big(price).times(0.8).round(2, Big.roundUp).toNumber(), sum(price, -0.01)];
  return bid >= Math.min(...bounds) && bid <= Math.max(...bounds);
}

export const createOrder = serve(createOrderApi, {
  common: signedIn((request, { world, user }) => {
    const goods = goodsFor(request, world, user);
    if (goods instanceof Refusal) return goods;
    const order = priceOrder(request, goods, goods.price, user);
    if (order instanceof Refusal) return order;
    // Packets are looked up for the price without fees. An id that is not among them is refused,
    // not ignored.
    const packet = packetsFor(world, user, goods, order.price).find(({ id }) => id === request.RedPacketId);
    if (request.RedPacketId && !packet) return refuse('红包不可用');

    const created = createForPayment(
      world,
      { ...order, packet, redPacket: packet?.face ?? 0 },
      request.ReturnUrl,
    );
    // The packet is used up only once the order exists, so a refused order leaves it for another
    // try.
    if (packet && !(created instanceof Refusal)) packet.isUsed = true;
    return created;
  }),

  bid: signedIn((request, { world, user }) => {
    const goods = goodsFor(request, world, user);
    if (goods instanceof Refusal) return goods;
    const bid = toNumber(request.NeedPrice);
    // The range applies to the price of one item, before the count is multiplied in.
    if (!isInBidRange(bid, goods.price)) return refuse('出价不在允许的范围内');
    const order = priceOrder(request, goods, bid, user);
    if (order instanceof Refusal) return order;
    const KeyValues = world.bids.requestPayment(
      world.bids.place(order, toNumber(request.OverDay)),
      request.ReturnUrl,
    );
    // A refusal is returned bare; only real payment values are wrapped in `PayParam`.
    return KeyValues instanceof Refusal ? KeyValues : { PayParam: { KeyValues } };
  }),
});
