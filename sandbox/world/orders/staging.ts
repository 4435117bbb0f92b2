import dayjs from 'dayjs';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { pictures } from '#/sandbox/art/pictures';
import type { Clock } from '#/sandbox/world/clock';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import { OFFERS, type Offers } from '#/sandbox/world/goods/offers';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { product, quotient, sum } from '#/sandbox/world/money';
import { filledForms } from '#/sandbox/world/orders/filledForms';
import type { Orders } from '#/sandbox/world/orders/orders';
import { amountDue, type Order, type OrderLine } from '#/sandbox/world/orders/record';
import { CONFIRM_THEMSELVES, stepText } from '#/sandbox/world/orders/stages';
import type { Users } from '#/sandbox/world/users';

export interface StagingWorld {
  clock: Clock;
  users: Users;
  goods: GoodsShelf;
  offers: Offers;
  orders: Orders;
}

export interface OrderSeed extends Partial<Order> {
  dealType: Deal;
  status: Status;
  /** The handles of the parties. The demo buyer buys and the demo seller sells, whatever the deal type. */
  buyer?: string;
  seller?: string;
  /** The numbers of goods or offers, one for each line. */
  items?: string[];
  /** What one piece costs, when the seller has agreed to less than its price. */
  agreedPrice?: number;
  /** How many screenshots customer service has taken. */
  serviceScreenshots?: number;
}

const USUAL_ITEM: Record<Deal, string> = {
  [Deal.ServiceDelivery]: GOODS.coins,
  [Deal.SellerDelivery]: GOODS.sellerCoins,
  [Deal.Account]: GOODS.soldOut,
  [Deal.Mall]: OFFERS.mall,
  [Deal.Receiving]: OFFERS.receiving,
  [Deal.FirstCharge]: GOODS.firstCharge,
  [Deal.Renewal]: GOODS.renewal,
  [Deal.TopUp]: GOODS.topUp,
  [Deal.PointCard]: GOODS.pointCard,
  [Deal.Coupon]: OFFERS.coupons,
  [Deal.SellerDirect]: GOODS.sellerCoins,
  [Deal.SellerDirectWithProof]: GOODS.sellerEquipment,
};

const DELIVERED = [Status.Shipped, Status.ServiceIntervening, Status.Completed];
const OFFER_YUAN = 60;
const ROLE = { RoleName: '一剑霜寒', GameAccount: 'xinghe0612' };

function lineFor(number: string, { goods, offers }: StagingWorld, agreedPrice?: number): OrderLine {
  const item = goods.get(number);
  if (item) return { listing: item, count: 1, unitPrice: agreedPrice ?? item.price, shown: { ...ROLE } };
  const offer = offers.get(number);
  if (!offer) throw new Error(`There is no goods item or offer "${number}".`);
  const count = Math.round(offer.unitsPerYuan * OFFER_YUAN);
  return { listing: offer, count, unitPrice: quotient(1, offer.unitsPerYuan, 6), shown: { ...ROLE } };
}

/** The statuses that an order has been through up to this one. */
function pastOf(status: Status, wasPaid: boolean): Status[] {
  const paid = wasPaid ? [Status.Paid] : [];
  const shipped = status === Status.Completed ? [Status.Shipped] : [];
  return [...new Set([Status.Unpaid, ...paid, ...shipped, status])];
}

/** Files an order that is already in a status, with a past to match. No wallet or stock changes. */
export function stageOrder(seed: OrderSeed, world: StagingWorld): Order {
  const { clock, users, orders } = world;
  const { buyer = 'buyer', seller = 'seller', items, agreedPrice, serviceScreenshots = 0, ...details } = seed;
  const { dealType, status, createdAt = clock.ago(20, 'minute') } = details;
  const minutesOn = (minutes: number) => clock.stamp(dayjs(createdAt).add(minutes, 'minute'));

  // A cancelled order with a reason had been paid.
  const wasPaid = status === Status.Cancelled ? Boolean(details.remark) : status !== Status.Unpaid;
  const order = orders.file({
    buyerId: users.named(buyer).id,
    sellerId: users.named(seller).id,
    lines: (items ?? [USUAL_ITEM[dealType]]).map((number) => lineFor(number, world, agreedPrice)),
    createdAt,
    paidAt: wasPaid ? minutesOn(2) : undefined,
    progress: pastOf(status, wasPaid)
      .map((step, index) => ({ text: stepText(step), at: minutesOn(index * 2) }))
      .reverse(),
    screenshots: { service: pictures.screenshots('report hero', serviceScreenshots), seller: [] },
    ...details,
    // Seeds outlive a reset, so a world gets copies of what it may change.
    shown: { ...details.shown },
    commentedBy: [...(details.commentedBy ?? [])],
  });

  order.forms = { ...filledForms(order), ...order.forms };
  if (CONFIRM_THEMSELVES.includes(dealType) && DELIVERED.includes(status)) {
    order.proofs = pictures.screenshots('delivery', 2);
  }

  const refunded = (amount: number, reason: string) =>
    order.refunds.push({ amount, reason, at: minutesOn(4) });
  if (status === Status.Cancelled && wasPaid) refunded(amountDue(order), order.remark);
  if (status === Status.PartlyCompleted) {
    order.shown.DealPrice = product(order.price, 0.6);
    refunded(sum(order.price, -order.shown.DealPrice), '部分交易完成');
  }
  if (status === Status.Shipped && CONFIRM_THEMSELVES.includes(dealType)) {
    order.autoConfirmAt = clock.ahead(1, 'day');
  }
  if (status === Status.ServiceIntervening) order.shown.IsIntervention = true;
  if (dealType === Deal.Receiving || dealType === Deal.PointCard) {
    const GoodsNum = String(order.lines[0]?.count);
    order.shown.ExtendInfo ??= {
      RoleName: ROLE.RoleName,
      GoodsNum,
      DiliveryType: '当面交易',
      DealAddr: '主城仓库',
    };
  }
  return order;
}
