/*
 * Reads the form values filled in for an order and takes the buyer's receipt form. The reading
 * handlers differ only in the form types they hand to `valuesOf`, which joins stored values with
 * their field definitions. `order.forms`, keyed by form type, is the shared state that
 * `submitReceipt` writes.
 */
import { FormObjectType } from '#/core/api/form/codes';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { type OrderFormValue, orderFormsApi } from '#/core/api/order/orderForms';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { fieldOf } from '#/sandbox/world/forms/forms';
import type { Order } from '#/sandbox/world/orders/record';
import { wrongState } from '#/sandbox/world/orders/stages';

const { Account, Contact, Receipt, Shipment, Transfer } = FormObjectType;

/** The buyer filled in every other form when ordering. */
const NOT_THE_BUYERS: number[] = [Account, Contact, Receipt, Shipment, Transfer];

const valuesOf = (order: Order, types: number[]): OrderFormValue[] =>
  types
    .flatMap((type) => order.forms[type] ?? [])
    .flatMap(({ FldId, FldValue }) => {
      // Name and type come from the definition, so a value with an unknown field is dropped, as is
      // an empty one. Returning a list of one or none lets `flatMap` filter and convert in one
      // pass.
      const field = fieldOf(FldId);
      return field && FldValue
        ? [{ FldId, FldName: field.FldName, FldType: field.FldType, Value: FldValue }]
        : [];
    });

function buyersForms({ dealType, forms }: Order) {
  // In this deal the buyer supplies `Receipt`, which the exclusion list below would drop.
  if (dealType === OrderDealType.Receiving) return [Receipt];
  // Object keys are strings, and `includes` would not match them against the numeric types.
  return Object.keys(forms)
    .map(Number)
    .filter((type) => !NOT_THE_BUYERS.includes(type));
}

export const orderForms = serve(orderFormsApi, {
  values: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => valuesOf(order, buyersForms(order))),
  ),
  shipperValues: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => valuesOf(order, [Shipment])),
  ),
  transferValues: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => valuesOf(order, [Transfer])),
  ),
  submitReceipt: signedIn(({ ObjectId, Data }, context) =>
    withOrder(
      context,
      ObjectId,
      (order) => {
        // The form is accepted once, while the order is paid; the flag set below makes a repeat
        // fail.
        if (order.status !== OrderStatus.Paid || order.shown.BuyerCompletedForm) {
          return wrongState();
        }
        order.forms[Receipt] = Data;
        order.shown.BuyerCompletedForm = true;
        context.world.orders.announce(order, '收货方已提供收货信息');
        return true;
      },
      'buyerId',
    ),
  ),
});
