import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const afterSalesOrders = serve(afterSalesOrdersApi, {
  list: signedIn((ids, { world, user }) =>
    world.orders
      .of(user.id)
      .filter(({ id }) => ids.includes(id))
      .map(({ id, lines, price, dealType }) => ({
        OrderId: id,
        GoodsTitle: lines[0]?.listing.title,
        GoodsPrice: price,
        OrderType: dealType,
      })),
  ),
});
