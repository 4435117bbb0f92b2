/*
 * Carries out what a party does with an order already placed: paying, nudging the other side,
 * viewing or marking screenshots, and confirming the purchase or receipt. Each handler goes
 * through `withOrder`, which also receives a party's field name where only the buyer or the seller
 * is concerned. The confirmations chain their steps with `??`, so the first refusal is the answer,
 * and `true` follows only when no step returned anything.
 */
import { OrderStatus } from '#/core/api/order/codes';
import {
  IRREGULAR_ORDER,
  orderActionsApi,
  RECEIPT_PURPOSE,
  REMINDED_TOO_SOON,
} from '#/core/api/order/orderActions';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { notice } from '#/sandbox/world/chats/content';
import { wrongState } from '#/sandbox/world/orders/stages';

const REMINDER_MINUTES = 5;
/** Screenshots beyond this many come in a second group. */
const GROUP_SIZE = 8;

export const orderActions = serve(orderActionsApi, {
  pay: signedIn((params, { world, user }) =>
    withOrder(
      { world, user },
      params.OrderIds,
      (order) => {
        // Only an unpaid order is cancelled; in another state a frozen buyer goes on to
        // `requestPayment`. The refusal carries its own code, so a client can tell this case from
        // other failures.
        if (user.frozen.buying && order.status === OrderStatus.Unpaid) {
          world.orders.cancel(order, '交易异常');
          return refuse('交易异常，订单已取消', IRREGULAR_ORDER);
        }
        // The request comes in two shapes that spell this parameter differently.
        const returnUrl = 'returnUrl' in params ? params.returnUrl : params.ReturnUrl;
        const KeyValues = world.orders.requestPayment(order, returnUrl);
        return KeyValues instanceof Refusal ? KeyValues : { KeyValues };
      },
      'buyerId',
    ),
  ),

  remind: signedIn(({ OrderId }, { world, user }) =>
    withOrder({ world, user }, OrderId, (order) => {
      // One time is kept per order, so a reminder from either party holds back both. With
      // `nextReminderAt` at 10:05, a call at 10:04 is refused and one at exactly 10:05 passes.
      if (order.nextReminderAt && world.clock.now().isBefore(order.nextReminderAt)) {
        return refuse('提醒过于频繁', REMINDED_TOO_SOON);
      }
      order.nextReminderAt = world.clock.ahead(REMINDER_MINUTES, 'minute');
      const shared = world.orders.sharedGroupOf(order);
      const text = order.buyerId === user.id ? '买家提醒卖家尽快发货' : '卖家提醒买家确认收货';
      // Without an open shared group the notice is skipped, yet the reminder still counts and the
      // waiting time has already started.
      if (shared?.open) world.chats.post(shared, undefined, notice(text));
      return true;
    }),
  ),

  screenshots: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, ({ screenshots: { service } }) =>
      [service.slice(0, GROUP_SIZE), service.slice(GROUP_SIZE)]
        .filter((group) => group.length > 0)
        .map((group) => ({ Items: group.map((ItemValue) => ({ ItemValue })) })),
    ),
  ),

  sellerScreenshots: signedIn(({ orderId }, context) =>
    withOrder(context, orderId, ({ screenshots: { service, seller } }) => [
      { GroupName: '客服截图', Items: service.map((ItemValue) => ({ ItemValue })) },
      { GroupName: '卖家截图', Items: seller.map((ItemValue) => ({ ItemValue })) },
    ]),
  ),

  confirmBuy: signedIn(({ OrderId }, { world, user }) =>
    withOrder(
      { world, user },
      OrderId,
      (order) => {
        // Any status but `Verified` is refused, which also turns down a repeated confirmation once
        // the order has moved on.
        if (order.status !== OrderStatus.Verified) return wrongState();
        return world.orders.advance(order, OrderStatus.PurchaseConfirmed) ?? true;
      },
      'buyerId',
    ),
  ),

  markScreenshotsUploaded: signedIn(({ OrderId }, context) =>
    withOrder(
      context,
      OrderId,
      ({ screenshots }) => {
        if (!screenshots.offered?.length) return refuse('请先上传截图');
        // Replaces the earlier seller screenshots. No copy is made: `seller` and `offered` refer
        // to the same array afterwards.
        screenshots.seller = screenshots.offered;
        return true;
      },
      'sellerId',
    ),
  ),

  confirmReceipt: signedIn(({ OrderIds, VerifyCode, VerifyType }, { world, user }) =>
    withOrder(
      { world, user },
      OrderIds[0],
      (order) =>
        world.verification.check(user, VerifyType, RECEIPT_PURPOSE, VerifyCode) ??
        world.orders.confirmReceipt(order) ??
        true,
      'buyerId',
    ),
  ),
});
