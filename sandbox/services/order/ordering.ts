import { BUYING_FROZEN, type CreateOrderResult } from '#/core/api/order/createOrder';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { NewOrder } from '#/sandbox/world/orders/orders';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/** The refusal of every create call, for a buyer whose buying is frozen. */
export function refuseFrozen({ frozen }: User) {
  const freeze = frozen.buying;
  return (
    freeze && refuse(JSON.stringify({ Remark: freeze.reason, ExpirationTime: freeze.until }), BUYING_FROZEN)
  );
}

/** Takes the stock, files the order and returns its pay parameters. */
export function createForPayment(
  { orders }: World,
  details: NewOrder,
  returnUrl: string,
): CreateOrderResult | Refusal {
  const order = orders.create(details);
  const KeyValues = order instanceof Refusal ? order : orders.requestPayment(order, returnUrl);
  return KeyValues instanceof Refusal ? KeyValues : { PayParam: { KeyValues } };
}
