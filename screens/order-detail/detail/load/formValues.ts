import { FormObjectType } from '#/core/api/form/codes';
import { detailFormApi } from '#/core/api/form/generalForm';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { orderFormsApi } from '#/core/api/order/orderForms';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { SHIPPABLE } from '#/core/orders/stages';
import { call } from '#/core/request/call';
import { dataOrNull, hasNoAnswer } from '#/core/request/outcome';
import { awaitsReceiptForm, isBuyer, isReceivingTrade } from '#/screens/order-detail/detail/sides';
import type { Load } from './facts';

/** Customer service carries out these trades, so the seller has no use for the buyer's data. */
const HIDDEN_FROM_SELLER = [Deal.ServiceDelivery, Deal.SellerDelivery, Deal.Account];
const HIDDEN_ONCE_CANCELLED = [Deal.Mall, Deal.Receiving, Deal.SellerDirectWithProof];

export function showsFormValues(order: CompletedOrder) {
  if (!order.gameId) return false;
  if (isReceivingTrade(order) && [Status.Unpaid, Status.AwaitingReview].includes(order.Status)) return false;
  if (isBuyer(order)) return true;
  const isWithdrawn = order.Status === Status.Cancelled && HIDDEN_ONCE_CANCELLED.includes(order.DealType);
  return !isWithdrawn && !HIDDEN_FROM_SELLER.includes(order.DealType);
}

/** Whether the user can't go on without the form values. Only then does the page show that they failed to load. */
export const needsFormValues = (order: CompletedOrder) =>
  isBuyer(order)
    ? awaitsReceiptForm(order)
    : SHIPPABLE.includes(order.Status) && !HIDDEN_FROM_SELLER.includes(order.DealType);

function formTypeOf(order: CompletedOrder) {
  if (isReceivingTrade(order)) return FormObjectType.Receipt;
  return order.IsAgentReceiving ? FormObjectType.Collection : FormObjectType.Buyer;
}

async function loadBuyersValues(order: CompletedOrder, { orderId, updateFacts, options }: Load) {
  const values = await call(orderFormsApi.values, { OrderId: orderId }, options);
  if (!values.ok) return values;
  const transfer =
    order.DealType === Deal.Account
      ? await call(orderFormsApi.transferValues, { OrderId: orderId }, { ...options, quiet: true })
      : undefined;
  updateFacts({ formValues: [...(values.data ?? []), ...((transfer && dataOrNull(transfer)) ?? [])] });
  // A refusal means that there are no transfer values. Only an unanswered request is retried.
  return !transfer || !hasNoAnswer(transfer);
}

async function loadReceivingTrade(order: CompletedOrder, { orderId, updateFacts, options }: Load) {
  const shippers = await call(orderFormsApi.shipperValues, { OrderId: orderId }, { ...options, quiet: true });
  if (!shippers.ok) return shippers;
  const formValues = shippers.data ?? [];
  const isShown = order.BuyerCompletedForm || order.Status === Status.Paid;
  updateFacts({ formValues: isShown ? formValues : undefined });
  if (!order.BuyerCompletedForm) return true;
  const receipt = await call(orderFormsApi.values, { OrderId: order.Id }, options);
  if (receipt.ok) updateFacts({ receiptValues: receipt.data ?? [] });
  return receipt;
}

/**
 * Loads what buyer and seller have filled in. Requests the form's definition only as a check: if the form service
 * doesn't know the form, no values are loaded.
 */
export async function getOrderInfoList(order: CompletedOrder, load: Load) {
  if (!showsFormValues(order)) {
    load.updateFacts({ formValues: undefined, receiptValues: undefined });
    return true;
  }
  const query = {
    ObjectId: order.gameId,
    TypeId: order.Goods[0]?.ShopType ?? '',
    ObjectType: formTypeOf(order),
  };
  const definitions = await call(detailFormApi.get, query, load.options);
  if (!definitions.ok) return definitions;
  return (isReceivingTrade(order) ? loadReceivingTrade : loadBuyersValues)(order, load);
}
