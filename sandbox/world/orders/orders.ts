import { GoodsDealType } from '#/core/api/goods/codes';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { OrderDealType, OrderStatus as Status } from '#/core/api/order/codes';
import { type Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Chats } from '#/sandbox/world/chats/chats';
import { notice } from '#/sandbox/world/chats/content';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import type { Funds, LedgerEntry } from '#/sandbox/world/funds/funds';
import type { Payments } from '#/sandbox/world/funds/payments';
import { changeInfoOf } from '#/sandbox/world/goods/listing';
import type { Goods } from '#/sandbox/world/goods/record';
import type { Ids } from '#/sandbox/world/ids';
import { INSURANCE } from '#/sandbox/world/insurance';
import { product, sum } from '#/sandbox/world/money';
import { amountDue, type Order, orderId, roleIn } from '#/sandbox/world/orders/record';
import { saleCostsOf } from '#/sandbox/world/orders/saleCosts';
import {
  CONFIRM_THEMSELVES,
  ENDED,
  isUnderWay,
  SHIPPABLE,
  stepText,
  wrongState,
} from '#/sandbox/world/orders/stages';

/** Lower serials belong to the named seeds. */
const FIRST_SERIAL = 1000;
const AUTO_CONFIRM_MINUTES = 30;

const DEAL_TYPES: Record<GoodsDealType, OrderDealType> = {
  [GoodsDealType.ServiceDelivery]: OrderDealType.ServiceDelivery,
  [GoodsDealType.SellerDelivery]: OrderDealType.SellerDirectWithProof,
  [GoodsDealType.Account]: OrderDealType.Account,
  [GoodsDealType.FirstCharge]: OrderDealType.FirstCharge,
  [GoodsDealType.Renewal]: OrderDealType.Renewal,
  [GoodsDealType.TopUp]: OrderDealType.TopUp,
};

/** The deal type of an order for this goods item. An offer's `kind` is its orders' deal type. */
export const orderDealTypeOf = (goods: Goods) => DEAL_TYPES[goods.dealType];

export type NewOrder = Pick<Order, 'dealType' | 'buyerId' | 'sellerId' | 'lines'> & Partial<Order>;

/** Every operation returns a refusal if the order's status does not allow it, and else `undefined`. */
export function createOrders(clock: Clock, ids: Ids, funds: Funds, payments: Payments, chats: Chats) {
  const orders = new Map<string, Order>();

  const groupsOf = (order: Order) => chats.about(ChatBusiness.Order, order.id);
  const sharedGroupOf = (order: Order) =>
    groupsOf(order).find(({ type }) => type === ChatGroupType.BuyerSeller);

  /** Files an order as it is given, with its chat groups. Neither stock nor money moves. */
  function file(details: NewOrder): Order {
    const createdAt = details.createdAt ?? clock.stamp();
    const order: Order = {
      id: details.id ?? orderId(FIRST_SERIAL + ids.next('order')),
      status: Status.Unpaid,
      price: sum(...details.lines.map(({ unitPrice, count }) => product(unitPrice, count))),
      fee: 0,
      redPacket: 0,
      createdAt,
      remark: '',
      progress: [{ text: stepText(Status.Unpaid), at: createdAt }],
      refunds: [],
      forms: {},
      screenshots: { service: [], seller: [] },
      commentedBy: [],
      shown: {},
      ...details,
    };
    orders.set(order.id, order);
    chats.openTrade(ChatBusiness.Order, order.id, order.buyerId, order.sellerId);
    return order;
  }

  /** Adds a step to the order's progress, and a notice to the chat of both parties. */
  function announce(order: Order, text: string) {
    order.progress.unshift({ text, at: clock.stamp() });
    const shared = sharedGroupOf(order);
    if (shared) chats.post(shared, undefined, notice(text));
  }

  function enter(order: Order, status: Status, remark = '') {
    order.status = status;
    order.remark = remark;
    order.autoConfirmAt = undefined;
    announce(order, stepText(status));
    if (ENDED.includes(status)) groupsOf(order).forEach(chats.close);
    return undefined;
  }

  function recordExtras(order: Order, extras: NonNullable<Order['extras']>) {
    const bought = extras.map(({ name, amount }) => `${name} ¥${amount.toFixed(2)}`).join('，');
    order.progress.unshift({ text: `买家已购买${bought}`, at: clock.stamp() });
  }

  /** Marks an unpaid order as paid. */
  function markPaid(order: Order) {
    order.paidAt = clock.stamp();
    if (order.extras?.length) recordExtras(order, order.extras);
    return enter(order, Status.Paid);
  }

  const isPaidAndOpen = ({ status }: Order) => isUnderWay(status) || status === Status.Shipped;

  /** Merchants pay for what they receive out of their balance, so they are refunded there. */
  function refund(order: Order, amount: number, reason: string) {
    if (amount <= 0) return;
    const purse = order.dealType === OrderDealType.Receiving ? 'balance' : 'diamonds';
    funds.move(order.buyerId, purse, amount, { type: '订单退款', remark: `单号 ${order.id}` });
    order.refunds.push({ amount, reason, at: clock.stamp() });
  }

  function paySeller(order: Order, traded: number) {
    const { fee, premium, paysToCard } = saleCostsOf(order);
    const remark = `单号 ${order.id}`;
    const charge = (amount: number, type: string, state: LedgerEntry['state'] = '成功') =>
      amount > 0 && funds.move(order.sellerId, 'balance', -amount, { type, state, remark });

    funds.move(order.sellerId, 'balance', traded, { type: '出售商品', remark });
    charge(fee, '交易手续费');
    charge(premium, INSURANCE);
    if (paysToCard) charge(sum(traded, -fee, -premium), '提现', '处理中');
  }

  /** Pays the seller. When less than the price was traded, the buyer gets the rest back. */
  function complete(order: Order, traded = order.price) {
    if (!isPaidAndOpen(order)) return wrongState();
    if (!(traded > 0 && traded <= order.price)) return refuse('成交金额有误');
    const isWhole = traded === order.price;
    if (!isWhole) order.shown.DealPrice = traded;
    paySeller(order, traded);
    if (isWhole) return enter(order, Status.Completed);
    refund(order, Math.min(sum(order.price, -traded), amountDue(order)), '部分交易完成');
    return enter(order, Status.PartlyCompleted);
  }

  /** Nothing runs in the background: a time limit takes effect when the order is read. */
  function current(order: Order) {
    if (order.autoConfirmAt && !clock.now().isBefore(order.autoConfirmAt)) complete(order);
    return order;
  }

  const all = () =>
    [...orders.values()]
      .map(current)
      .reverse()
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt));

  function get(id: string | undefined) {
    const order = orders.get(id ?? '');
    return order && current(order);
  }

  const unlessUnpaid = ({ status }: Order) =>
    status === Status.Unpaid ? undefined : refuse(status === Status.Cancelled ? '订单已取消' : '订单已支付');

  return {
    file,
    get,
    /** Newest first. */
    all,
    sharedGroupOf,
    announce,
    markPaid,

    /** Adds something that the buyer has paid for later. */
    addExtra(order: Order, extra: { name: string; amount: number }) {
      order.fee = sum(order.fee, extra.amount);
      recordExtras(order, [extra]);
    },

    complete,
    of: (userId: string) => all().filter((order) => roleIn(order, userId)),

    /** The order, provided that the user is one of its parties. */
    seenBy(userId: string, id: string | undefined) {
      const order = get(id);
      return order && roleIn(order, userId) ? order : undefined;
    },

    /** Takes the stock and files an unpaid order. */
    create(details: NewOrder): Order | Refusal {
      if (details.lines.length === 0) return refuse('请选择商品');
      if (details.buyerId === details.sellerId) return refuse('不能与自己交易');
      for (const { listing, count } of details.lines) {
        const change = changeInfoOf(listing);
        const wanted = sum(
          ...details.lines.filter((line) => line.listing === listing).map((line) => line.count),
        );
        if (change.IsChange) return refuse(change.Message ?? '');
        if (!(count > 0)) return refuse('购买数量有误');
        if (wanted > listing.stock) return refuse('商品库存不足');
      }
      for (const { listing, count } of details.lines) listing.stock -= count;
      return file(details);
    },

    /** The pay parameters of an unpaid order. Of several pay orders made from them, only one can be paid. */
    requestPayment: (order: Order, returnUrl: string) =>
      unlessUnpaid(order) ??
      payments.request({
        payerId: order.buyerId,
        amount: amountDue(order),
        purpose: '购买商品',
        businessId: order.id,
        returnUrl,
        obstacle: () => unlessUnpaid(order),
        onPaid: () => markPaid(order),
      }),

    /** Moves a paid order to a status in which no money moves: review, verification, a request to cancel. */
    advance(order: Order, status: Status, remark = '') {
      if (!isPaidAndOpen(order) || !isUnderWay(status)) return wrongState();
      if (status === Status.ServiceIntervening) order.shown.IsIntervention = true;
      return enter(order, status, remark);
    },

    ship(order: Order) {
      if (!SHIPPABLE.includes(order.status)) return wrongState();
      enter(order, Status.Shipped);
      if (CONFIRM_THEMSELVES.includes(order.dealType)) {
        order.autoConfirmAt = clock.ahead(AUTO_CONFIRM_MINUTES, 'minute');
      }
      return undefined;
    },

    confirmReceipt: (order: Order) =>
      [Status.Shipped, Status.ServiceIntervening].includes(order.status) ? complete(order) : wrongState(),

    /** Puts the stock back, and returns the buyer's money and red packet. */
    cancel(order: Order, reason = '') {
      if (ENDED.includes(order.status)) return wrongState();
      for (const { listing, count } of order.lines) listing.stock += count;
      if (order.packet) order.packet.isUsed = false;
      if (order.paidAt) refund(order, amountDue(order), reason || '交易取消');
      return enter(order, Status.Cancelled, reason);
    },
  };
}

export type Orders = ReturnType<typeof createOrders>;
