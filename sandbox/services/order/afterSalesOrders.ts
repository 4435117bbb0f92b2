/*
 * Looks up the given order ids among the user's own orders and leaves out the rest. Title, unit
 * price and count come from the first line, while `OrderPrice` covers the whole order.
 */
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { stateWord } from '#/sandbox/world/orders/stages';

export const afterSalesOrders = serve(afterSalesOrdersApi, {
  list: signedIn((ids, { world, user }) =>
    world.orders
      .of(user.id)
      .filter(({ id }) => ids.includes(id))
      .map(({ id, lines, price, dealType, status }) => ({
        OrderId: id,
        GoodsTitle: lines[0]?.listing.title,
        GoodsPrice: lines[0]?.unitPrice,
        BuyCount: lines[0]?.count,
        OrderPrice: price,
        OrderState: stateWord(status),
        OrderType: dealType,
      })),
  ),
});
