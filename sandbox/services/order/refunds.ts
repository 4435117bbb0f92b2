/*
 * Shows the refunds of an order or of a price reduction, and the goods behind a reduction request.
 * Both refund views share `toRefundDetail`. Reductions are searched among the user's own
 * purchases, so a seller gets the same refusal as for an unknown id.
 */
import { type RefundDetail, refundsApi } from '#/core/api/order/refunds';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import type { Order } from '#/sandbox/world/orders/record';

/**
 * Every refund is listed, but the one reason shown is that of the last entry, which `at(-1)`
 * reads.
 */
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
    const bid = world.bids.all().find(({ order }) => order.id === OrderId && order.buyerId === user.id);
    return bid ? toRefundDetail(bid.refunds) : noSuchRequest();
  }),
  priceReduction: signedIn(({ id }, { world, user }) => {
    const bid = world.bids.all().find((each) => each.id === id && each.order.buyerId === user.id);
    // Optional chaining lets the next test cover both a missing request and an order without
    // lines.
    const line = bid?.order.lines[0];
    if (!bid || !line) return noSuchRequest();
    return {
      LastOtherId: line.listing.lastId,
      GoodsType: line.listing.goodsTypeId,
      DealType: bid.order.dealType,
      Title: line.listing.title,
      DealPrice: line.unitPrice,
      DealNum: line.count,
      TotalPrice: bid.order.price,
    };
  }),
});
