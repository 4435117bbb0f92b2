/*
 * Lets a buyer apply for a transaction certificate and tells whether one was applied for. The only
 * state is `certifiedAt` on the order: `apply` sets it and `isApplied` reads it.
 */
import { CERTIFICATE_PURPOSE, certificateApi } from '#/core/api/order/certificate';
import { OrderStatus } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { withOrder } from '#/sandbox/services/order/withOrder';

const TRADED = [OrderStatus.Completed, OrderStatus.PartlyCompleted];

export const certificate = serve(certificateApi, {
  isApplied: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => Boolean(order.certifiedAt)),
  ),
  apply: signedIn(({ orderId, verifyWay, verifyCode = '' }, { world, user }) =>
    withOrder(
      { world, user },
      orderId,
      (order) => {
        if (!TRADED.includes(order.status)) return refuse('交易完成后才能申请交易证明');
        const refusal = world.verification.check(user, toNumber(verifyWay), CERTIFICATE_PURPOSE, verifyCode);
        // `??=` keeps the first time stamp, so a repeated application succeeds without moving the
        // date. A failed check leaves the order uncertified.
        if (!refusal) order.certifiedAt ??= world.clock.stamp();
        return refusal ?? true;
      },
      'buyerId',
    ),
  ),
});
