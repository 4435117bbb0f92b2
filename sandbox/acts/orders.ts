/*
 * Drives orders and after-sale cases through their life from the side of the buyer, the seller and
 * customer service. Most acts come from `orderAct`, which pairs a predicate for the orders on
 * offer with a step to run on the chosen one. The predicates only shape the list, so whether a
 * step is allowed is left to `orders`, which may answer with a `Refusal`. `buy-goods` chains
 * creation, forms and payment in one go, and shares `payFor` with `buyer-pays`.
 */
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { accountField, act, choiceField, type Field } from '#/sandbox/acts/act';
import { goodsField } from '#/sandbox/acts/goods';
import { pictures } from '#/sandbox/art/pictures';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { product } from '#/sandbox/world/money';
import { filledForms } from '#/sandbox/world/orders/filledForms';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED, isUnderWay, SHIPPABLE } from '#/sandbox/world/orders/stages';
import { stageOrder } from '#/sandbox/world/orders/staging';
import type { World } from '#/sandbox/world/world';

const group = 'Orders';
const NEWEST_GOODS = 20;

/** A field that names an order. By default it is the newest one that fits. */
export const orderField = (fits: (order: Order) => boolean) =>
  ({
    label: 'Order',
    // Keeps the order of `orders.all()`. The label joins the last four characters of the id with
    // up to 16 of the first line's title, and the `?.` lets an order without lines be listed too.
    options: ({ orders }) =>
      orders
        .all()
        .filter(fits)
        .map(({ id, lines }) => ({
          value: id,
          label: `${id.slice(-4)} ${lines[0]?.listing.title.slice(0, 16)}`,
        })),
    find: (id, { orders }) => orders.get(id) ?? refuse('There is no such order.'),
  }) satisfies Field;

/**
 * Offers the members of a numeric enum by name. Field values are text, so an act has to turn the
 * chosen code back with `Number`.
 */
export const codeField = (label: string, codes: Record<string, string | number>, initial: number): Field => ({
  label,
  initial: String(initial),
  // A numeric enum holds each member twice at run time, as name to code and as code to name: `{
  // Paid: 2, 2: 'Paid' }`, say. Keeping the entries with a number as value leaves each name once.
  options: () =>
    Object.entries(codes)
      .filter(([, code]) => typeof code === 'number')
      .map(([name, code]) => ({ value: String(code), label: name })),
});

const orderAct = (
  name: string,
  label: string,
  fits: (order: Order) => boolean,
  run: (order: Order, world: World) => unknown,
) =>
  act({
    name,
    group,
    label,
    fields: { order: orderField(fits) },
    run: ({ order }, world) => run(order, world),
  });

/**
 * Requests, opens and settles a payment in that order, because each step needs the result of the
 * one before. A refusal at either of the first two steps is returned and nothing is settled.
 */
const payFor = (order: Order, { orders, payments }: World) => {
  const parameters = orders.requestPayment(order, '');
  const payOrder = parameters instanceof Refusal ? parameters : payments.open(parameters, order.buyerId);
  return payOrder instanceof Refusal ? payOrder : payments.settle(payOrder, 0);
};

/**
 * Builds a predicate for `orderAct`: `having(OrderStatus.Unpaid)` accepts an order just while it
 * has that status.
 */
const having =
  (...statuses: OrderStatus[]) =>
  (order: Order) =>
    statuses.includes(order.status);
const isOpen = (order: Order) => !ENDED.includes(order.status);
/**
 * Completing needs money to pass on, so an open order without a `paidAt` is not offered.
 */
const isPaidAndOpen = (order: Order) => isOpen(order) && order.paidAt !== undefined;

/** After-sale cases under way. */
const caseField = {
  label: 'Case',
  // Lists only cases still waiting to be handled, with the last one first.
  options: ({ afterSales }) =>
    afterSales
      .all()
      .filter(({ state }) => state === '等待处理')
      .map(({ id, description }) => ({ value: id, label: description }))
      .reverse(),
  // Finds ended cases as well, since the state is checked only when listing.
  find: (id, { afterSales }) => afterSales.get(id) ?? refuse('There is no such case.'),
} satisfies Field;

export const orderActs = [
  // The desk makes its first button stand out: this is the one that a first purchase needs.
  orderAct('seller-ships', 'The seller ships', having(...SHIPPABLE), (order, { orders }) =>
    orders.ship(order),
  ),
  act({
    name: 'buy-goods',
    group,
    label: 'A buyer buys it',
    fields: {
      number: {
        find: goodsField.find,
        label: 'Newest goods',
        // Compares `createdAt` as text, which gives newest first as long as the stamps sort by
        // time, as "2024-05-02" does after "2024-05-01". The cut to 20 must follow the sort, or it
        // would keep arbitrary items.
        options: ({ goods }) =>
          goods
            .onSale()
            .sort((a, b) => b.createdAt.localeCompare(a.createdAt))
            .slice(0, NEWEST_GOODS)
            .map(({ number, title }) => ({ value: number, label: title.slice(0, 20) })),
      },
      account: accountField(),
    },
    run({ number: listing, account }, world) {
      // Buys a single piece at the listing's present price, with the owner of the goods as the
      // seller.
      const order = world.orders.create({
        dealType: orderDealTypeOf(listing),
        buyerId: world.users.named(account).id,
        sellerId: listing.ownerId,
        lines: [{ listing, count: 1, unitPrice: listing.price }],
      });
      // A refusal is no order, so it has to leave before the forms are filled in.
      if (order instanceof Refusal) return order;
      // The forms are derived from the finished order and are in place before payment. If the
      // payment is refused, the order stays, as nothing here takes it back.
      order.forms = filledForms(order);
      return payFor(order, world);
    },
  }),
  orderAct('buyer-pays', 'The buyer pays', having(OrderStatus.Unpaid), payFor),
  orderAct('buyer-confirms', 'The buyer confirms receipt', having(OrderStatus.Shipped), (order, { orders }) =>
    orders.confirmReceipt(order),
  ),
  orderAct(
    'verify-account',
    'Customer service verifies the account',
    (order) => order.dealType === OrderDealType.Account && order.status === OrderStatus.Paid,
    (order, { orders }) => {
      // The status comes first: a refused step returns at once, so the order never shows service
      // screenshots or the verified mark without having advanced.
      const refusal = orders.advance(order, OrderStatus.Verified);
      if (refusal) return refusal;
      order.screenshots.service = pictures.screenshots('report hero', 6);
      order.shown.IsVerifyAccount = true;
      return undefined;
    },
  ),
  orderAct('complete-order', 'Customer service completes it', isPaidAndOpen, (order, { orders }) =>
    orders.complete(order),
  ),
  orderAct('complete-in-part', 'Customer service completes half', isPaidAndOpen, (order, { orders }) =>
    orders.complete(order, product(order.price, 0.5)),
  ),
  orderAct('cancel-order', 'Customer service cancels it', isOpen, (order, { orders }) =>
    orders.cancel(order, '客服已为您取消订单'),
  ),
  act({
    name: 'advance-order',
    group,
    label: 'Customer service sets a status',
    fields: {
      order: orderField(({ status }) => isUnderWay(status)),
      status: codeField('Status', OrderStatus, OrderStatus.Paid),
    },
    // The field offers every status, not just the next one, so `advance` decides and its answer is
    // returned as it is.
    run: ({ order, status }, { orders }) => orders.advance(order, Number(status)),
  }),
  act({
    name: 'stage-order',
    group,
    label: 'Add an order in any state',
    fields: {
      dealType: codeField('Deal type', OrderDealType, OrderDealType.SellerDirectWithProof),
      status: codeField('Status', OrderStatus, OrderStatus.Paid),
      buyer: { ...accountField('buyer'), label: 'Buyer' },
      seller: { ...accountField('seller'), label: 'Seller' },
    },
    // `parties` is what remains of the input, the buyer and the seller. Unlike `advance-order`,
    // this creates a new order directly in the chosen status.
    run: ({ dealType, status, ...parties }, world) =>
      stageOrder({ dealType: Number(dealType), status: Number(status), ...parties }, world).id,
  }),
  act({
    name: 'resolve-case',
    group,
    label: 'Resolve an after-sale case',
    fields: { case: caseField },
    // `case` is a reserved word and cannot become a variable through destructuring, so the input
    // is kept whole here and in `permit-talk`.
    run: (input, { afterSales }) => afterSales.end(input.case, '处理成功'),
  }),
  act({
    name: 'permit-talk',
    group,
    label: 'Forbid or allow the talk about an after-sale case',
    fields: { case: caseField, talk: choiceField('Buyer and seller', ['may not talk', 'may talk']) },
    run: (input, { afterSales }) => afterSales.permitTalk(input.case, input.talk === 'may talk'),
  }),
];
