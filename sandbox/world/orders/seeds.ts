/*
 * Fills the sandbox with orders to start from: named ones that show particular states, finished
 * ones spread over past years, and a few after-sale cases. The named orders get their ids when the
 * module loads, so other code can refer to them before anything is staged. Staging then files them
 * in the given world, and the after-sale cases come last because they look up orders that must
 * already exist there.
 */
import { CurrentRole, OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { diceFor } from '#/sandbox/art/dice';
import { Refusal } from '#/sandbox/gateway/refusal';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { type AfterSales, caseId } from '#/sandbox/world/orders/afterSales';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import { orderId } from '#/sandbox/world/orders/record';
import { type OrderSeed, type StagingWorld, stageOrder } from '#/sandbox/world/orders/staging';

/**
 * Counts up while `NAMED` is being evaluated, so an id depends on an entry's position: `unpaid`
 * gets serial 1 and `DD20250318000001`, `paid` gets serial 2. An entry inserted in the middle
 * shifts the ids after it. Serials must stay below 1000, where `createOrders` starts its own.
 */
let serial = 0;
/**
 * `details` is spread last, so it can override what stands before it.
 */
const order = (dealType: Deal, status: Status, details?: Partial<OrderSeed>) => ({
  id: orderId(++serial),
  dealType,
  status,
  ...details,
});
const direct = (status: Status, details?: Partial<OrderSeed>) =>
  order(Deal.SellerDirectWithProof, status, details);
const account = (status: Status, details?: Partial<OrderSeed>) => order(Deal.Account, status, details);
/** The merchant pays and the demo seller ships. */
const receiving = (status: Status, details?: Partial<OrderSeed>) =>
  order(Deal.Receiving, status, { buyer: 'merchant', ...details });

/**
 * Several seeds refer to this one array, and to the one `verified` object below, so neither may be
 * changed on behalf of a single order.
 */
const BOTH = [CurrentRole.Buyer, CurrentRole.Seller];
const verified = { IsVerifyAccount: true };

/** Newest first. */
const NAMED = {
  unpaid: direct(Status.Unpaid),
  paid: direct(Status.Paid, { items: [GOODS.sellerCoins], shown: { AllowModifyForm: true } }),
  accountVerified: account(Status.Verified, { serviceScreenshots: 12, shown: verified }),
  shipped: direct(Status.Shipped),
  completed: order(Deal.ServiceDelivery, Status.Completed, { fee: 3, redPacket: 5 }),
  commented: direct(Status.Completed, { commentedBy: BOTH }),
  cancelled: direct(Status.Cancelled),
  refunded: direct(Status.Cancelled, { remark: '卖家暂时无法发货', redPacket: 5 }),
  partlyCompleted: order(Deal.SellerDelivery, Status.PartlyCompleted),
  preparing: direct(Status.PreparingShipment),
  shipping: order(Deal.SellerDirect, Status.Shipping, { agreedPrice: 46 }),
  cancelRequested: direct(Status.CancelRequested, { remark: '拍错了区服' }),
  intervening: direct(Status.ServiceIntervening, { remark: '收到的数量与订单不符' }),
  underReview: order(Deal.ServiceDelivery, Status.AwaitingReview, {
    items: [GOODS.equipment],
    agreedPrice: 240,
  }),
  awaitingAgent: order(Deal.ServiceDelivery, Status.Paid, {
    agreedPrice: 92.5,
    shown: { IsNotDistributionKf: true },
  }),
  autoSent: direct(Status.Shipped, { shown: { IsAutoSend: true } }),
  accountPaid: account(Status.Paid, { shown: { AllowModifyForm: true } }),
  accountFewScreenshots: account(Status.Verified, { serviceScreenshots: 3, shown: verified }),
  accountNoScreenshots: account(Status.Verified),
  accountScreenshotsTaken: account(Status.ScreenshotsTaken, { serviceScreenshots: 7 }),
  accountConfirmed: account(Status.PurchaseConfirmed, { serviceScreenshots: 7, shown: verified }),
  accountCompleted: account(Status.Completed, { serviceScreenshots: 15, shown: verified }),
  mallPaid: order(Deal.Mall, Status.Paid, { seller: 'merchant' }),
  mallInTrusteeship: order(Deal.Mall, Status.Paid, { seller: 'merchant', shown: { IsTrusteeship: true } }),
  couponsAwaitingStock: order(Deal.Coupon, Status.AwaitingStock, { seller: 'merchant' }),
  firstChargePaid: order(Deal.FirstCharge, Status.Paid),
  firstChargeCompleted: order(Deal.FirstCharge, Status.Completed),
  twoLines: order(Deal.Renewal, Status.Paid, { items: [GOODS.renewal, GOODS.topUp] }),
  topUpShipped: order(Deal.TopUp, Status.Shipped),
  pointCard: order(Deal.PointCard, Status.Completed),
  receivingUnpaid: receiving(Status.Unpaid),
  receivingPaid: receiving(Status.Paid),
  receivingShipped: receiving(Status.Shipped, {
    shown: {
      BuyerCompletedForm: true,
      HanShui: true,
      DeliverDescription: '6316万金',
      AfterTaxDescription: '6000万金',
    },
  }),
  afterSaleOpen: order(Deal.SellerDelivery, Status.Completed),
  afterSaleResolved: direct(Status.Completed),
  afterSaleWithdrawn: order(Deal.ServiceDelivery, Status.Completed),
} satisfies Record<string, OrderSeed>;

/** The ids of the orders that tests, journeys and the tour refer to. */
export const ORDERS = Object.fromEntries(Object.entries(NAMED).map(([name, { id }]) => [name, id])) as Record<
  keyof typeof NAMED,
  string
>;

/** The ids of the after-sale cases, in the orders named `afterSale…`. */
export const CASES = { open: caseId(1), resolved: caseId(2), withdrawn: caseId(3) };

/** How many finished orders a buyer has in each year, this year first. The numbers suit tests of paging by year. */
const HISTORIES = [
  { buyer: 'buyer', seller: 'seller', years: [0, 8, 23] },
  { buyer: 'email-only', seller: 'merchant', years: [5, 0, 45] },
  { buyer: 'unbound', seller: 'merchant', years: [0, 0, 0, 20] },
];

/**
 * Spreads each year's orders evenly from the start of that year. For the buyer with 8 orders last
 * year, the step is 518400 / 8 = 64800 minutes, which is 45 days: the first falls on New Year and
 * the last 315 days later.
 */
function seedHistories(world: StagingWorld) {
  const shelf = world.goods.onSale();
  for (const { years, ...parties } of HISTORIES) {
    const dice = diceFor(parties.buyer);
    // The position in `years` is the number of years back, so a leading 0 means no finished orders
    // this year.
    for (const [yearsAgo, count] of years.entries()) {
      const newYear = world.clock.now().subtract(yearsAgo, 'year').startOf('year');
      // This year's span ends now, so no order is dated in the future. A past year uses 360 days,
      // which keeps its orders inside that year, leap year or not.
      const minutes = yearsAgo === 0 ? world.clock.now().diff(newYear, 'minute') : 360 * 24 * 60;
      for (let index = 0; index < count; index++) {
        const goods = shelf[dice.between(0, shelf.length - 1)];
        // Skips the order when the drawn index finds no goods, as with an empty shelf.
        if (!goods) continue;
        const createdAt = world.clock.stamp(newYear.add(Math.floor((minutes * index) / count), 'minute'));
        const past = { createdAt, status: Status.Completed, commentedBy: BOTH };
        // The deal type is derived from the drawn goods, so that the order matches its item.
        stageOrder({ ...parties, ...past, dealType: orderDealTypeOf(goods), items: [goods.number] }, world);
      }
    }
  }
}

/**
 * Orders are staged before the complaints are filed, since a complaint about an order that `get`
 * cannot find is silently skipped.
 */
export function seedOrders(world: StagingWorld, afterSales: AfterSales) {
  seedHistories(world);
  for (const [index, seed] of Object.values(NAMED).entries()) {
    // Each entry is 17 minutes older than the one before: 5, 22, 39 minutes ago and so on. This is
    // what makes `NAMED` run newest first. A seed with its own `createdAt` would override the
    // computed one.
    stageOrder({ createdAt: world.clock.ago(5 + index * 17, 'minute'), ...seed }, world);
  }

  // Order id, the buyer's description and the ending. An `undefined` ending leaves the case open.
  // The rows stand in the order in which `CASES` numbers them 1, 2 and 3.
  const complaints = [
    [ORDERS.afterSaleOpen, '到账的金币比订单少了 200 万', undefined],
    [ORDERS.afterSaleResolved, '装备的强化等级与描述不符', '处理成功'],
    [ORDERS.afterSaleWithdrawn, '邮件里没有找到金币', '撤销记录'],
  ] as const;
  for (const [id, description, ending] of complaints) {
    const troubled = world.orders.get(id);
    const opened = troubled && afterSales.apply(troubled, troubled.buyerId, description);
    // `apply` can return a refusal in place of a case, and a refusal must not be passed to `end`.
    if (opened && !(opened instanceof Refusal) && ending) afterSales.end(opened, ending);
  }
}
