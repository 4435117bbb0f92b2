/*
 * Acts that move money along without a real payment provider. `pay-outside` completes a waiting
 * checkout, while the two staging acts open pay orders: one for a fresh unpaid order, one for
 * diamonds. Each staging act hands a payment request to `payments.open` and returns a `Refusal` as
 * a plain result instead of throwing it. The remaining two acts change settings that stay in the
 * world after the act has run.
 */
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { accountField, act, choiceField } from '#/sandbox/acts/act';
import { codeField } from '#/sandbox/acts/orders';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { stageOrder } from '#/sandbox/world/orders/staging';
import type { World } from '#/sandbox/world/world';

const group = 'Money';

export const checkoutActs = [
  act({
    name: 'pay-outside',
    group,
    label: 'Pay at the payment provider, or scan the QR code',
    fields: {
      payment: {
        label: 'Payment',
        // Leaves out checkouts whose pay order has an obstacle and puts later entries first. An id
        // that ends in 0042 with an amount of 30 is labelled "0042 ¥30.00".
        options: ({ checkout, payments }) =>
          checkout
            .all()
            .filter(({ payOrder }) => !payments.obstacleTo(payOrder))
            .map(({ id, outsideAmount }) => ({
              value: id,
              label: `${id.slice(-4)} ¥${outsideAmount.toFixed(2)}`,
            }))
            .reverse(),
        // The filter of `options` is not repeated here, so a checkout that has met an obstacle
        // since it was listed is still found.
        find: (id: string, { checkout }: World) => checkout.get(id) ?? refuse('No payment is waiting.'),
      },
      notice: choiceField('Notice to the platform', ['arrives', 'is lost']),
    },
    run: ({ payment, notice }, { checkout }) =>
      checkout.payOutside(payment, { isNoticeLost: notice === 'is lost' }),
  }),
  act({
    name: 'stage-payment',
    group,
    label: 'Add an unpaid order with its pay order',
    fields: {
      account: accountField(),
      dealType: codeField('Deal type', OrderDealType, OrderDealType.SellerDirectWithProof),
      amount: { label: 'Yuan', initial: '100' },
    },
    run({ account, dealType, amount }, world) {
      // Keeps buyer and seller apart: "merchant" sells to everyone else, and when "merchant"
      // itself buys, "seller" takes its place.
      const parties = { buyer: account, seller: account === 'merchant' ? 'seller' : 'merchant' };
      const price = toNumber(amount);
      const details = { dealType: Number(dealType), status: OrderStatus.Unpaid, price, agreedPrice: price };
      const order = stageOrder({ ...parties, ...details }, world);
      const parameters = world.orders.requestPayment(order, 'veltrade://BuyerOrderDetial?orderId={OrderId}');
      // A refused request skips `open` and falls through to the return, which passes on a refusal
      // from either step.
      const payOrder =
        parameters instanceof Refusal ? parameters : world.payments.open(parameters, order.buyerId);
      return payOrder instanceof Refusal ? payOrder : { payOrderId: payOrder.id, orderId: order.id };
    },
  }),
  act({
    name: 'stage-diamond-payment',
    group,
    label: 'Add a pay order for diamonds',
    fields: { account: accountField(), amount: { label: 'Yuan', initial: '100' } },
    run({ account, amount }, { users, payments }) {
      const { id } = users.named(account);
      const payOrder = payments.open(
        payments.requestDiamonds(id, toNumber(amount), 'veltrade://MyWallet'),
        id,
      );
      return payOrder instanceof Refusal ? payOrder : { payOrderId: payOrder.id };
    },
  }),
  act({
    name: 'set-verify-way',
    group,
    label: 'Set the default verification way',
    fields: { account: accountField(), way: codeField('Way', VerifyWay, VerifyWay.Phone) },
    run: ({ account, way }, { users, verification }) =>
      verification.setDefaultWay(users.named(account), Number(way)),
  }),
  act({
    name: 'set-wechat-scene',
    group,
    label: "Switch WeChat's pay scene",
    fields: { scene: choiceField('Scene', ['off', 'on']) },
    run({ scene }, { checkout }) {
      // Any value other than "on" switches the scene off.
      checkout.scenes.weChat = scene === 'on';
    },
  }),
];
