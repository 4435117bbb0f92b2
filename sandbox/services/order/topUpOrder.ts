/*
 * Turns the requested goods into order lines at the listings' present prices, and hands the order
 * over for payment. Each check ends the request with its own refusal before an order is built.
 */
import { FormObjectType } from '#/core/api/form/codes';
import { topUpOrderApi } from '#/core/api/order/topUpOrder';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { createForPayment, refuseFrozen } from '#/sandbox/services/order/ordering';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';

export const topUpOrder = serve(topUpOrderApi, {
  create: signedIn(({ Goods, FormType, FormValues, ContactFormValues, ReturnUrl }, { world, user }) => {
    // An unknown listing yields no line, so three goods with one unknown among them give two
    // lines, and the length check below refuses.
    const lines = Goods.flatMap(({ ShopId, Count }) => {
      const listing = world.goods.get(ShopId);
      return listing ? [{ listing, count: Number(Count), unitPrice: listing.price }] : [];
    });
    if (lines.length < Goods.length) return refuse('商品不存在');
    // A count of 1.5 fails here, and so does text like "abc", which becomes NaN.
    if (!lines.every(({ count }) => Number.isInteger(count))) return refuse('购买数量有误');
    const first = lines[0]?.listing;
    if (!first) return refuse('请选择商品');

    const order = {
      dealType: orderDealTypeOf(first),
      buyerId: user.id,
      sellerId: first.ownerId,
      lines,
      forms: { [FormType]: FormValues, [FormObjectType.Contact]: ContactFormValues },
    };
    // `??` creates the order only if `refuseFrozen` has returned nothing.
    return refuseFrozen(user) ?? createForPayment(world, order, ReturnUrl);
  }),
});
