import { type RefundDetail, refundsApi } from '#/core/api/order/refunds';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import { FAILED_REDUCTION } from '#/sandbox/world/orders/priceReductions';
import type { Order } from '#/sandbox/world/orders/record';

const toRefundDetail = (refunds: Order['refunds']): RefundDetail => ({
  Records: refunds.map(({ amount, at }) => ({
    RefundTime: at,
    RefundStatus: '退款成功',
    RefundMoneyCount: amount,
    RefundDestination: '钻石账户',
  })),
  RefundReason: refunds.at(-1)?.reason ?? '',
});

const noSuchRequest = () => refuse('降价请求不存在');

export const refunds = serve(refundsApi, {
  ofOrder: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => toRefundDetail(order.refunds)),
  ),
  ofPriceReduction: signedIn(({ OrderId }, { world, user }) => {
    const { orderId, buyer, offered, reason } = FAILED_REDUCTION;
    if (OrderId !== orderId || user.handle !== buyer) return noSuchRequest();
    return toRefundDetail([{ amount: offered, reason, at: world.clock.ago(1, 'day') }]);
  }),
  priceReduction: signedIn(({ id }, { world, user }) => {
    const goods = world.goods.get(FAILED_REDUCTION.goods);
    if (!goods || id !== FAILED_REDUCTION.id || user.handle !== FAILED_REDUCTION.buyer)
      return noSuchRequest();
    return {
      LastOtherId: goods.lastId,
      GoodsType: goods.goodsTypeId,
      DealType: orderDealTypeOf(goods),
      Title: goods.title,
      DealPrice: FAILED_REDUCTION.offered,
      DealNum: 1,
      TotalPrice: FAILED_REDUCTION.offered,
    };
  }),
});
