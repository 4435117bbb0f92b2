import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { completedOrder, type Side } from '#/testing/completedOrder';
import { actionMenue, type BarFacts } from './actionMenue';
import { tableRowOf } from './actionTable';
import { type BarButton, faceOf } from './buttons';

/** The labels in the bar, and after a "|" those behind "更多". */
function barOf(order: CompletedOrder | undefined, facts: BarFacts = {}) {
  const { buttons, more } = actionMenue(order, facts);
  const read = (list: BarButton[]) => list.map((button) => faceOf(button, order).label).join(' ');
  return more.length > 0 ? `${read(buttons)} | ${read(more)}` : read(buttons);
}

const codesOf = (names: object) => Object.values(names).filter((code) => typeof code === 'number');
const STATES = codesOf(Deal).flatMap((deal) =>
  (['buyer', 'seller'] as const).flatMap((side) =>
    codesOf(Status).map((status) => completedOrder(deal, side, status)),
  ),
);

/** Deal types and statuses by their codes, so that a row reads at a glance. */
type Row<Expected> = [deals: number[], sides: Side[], statuses: number[], expected: Expected];

const B: Side[] = ['buyer'];
const S: Side[] = ['seller'];
const BOTH = [...B, ...S];
const EVERY_DEAL = codesOf(Deal);

/** Checks every deal type and status, for buyer and seller. The first row that matches one counts. */
function expectEverywhere<T>(rows: Row<T>[], otherwise: T, actual: (order: CompletedOrder) => T) {
  const wrong = STATES.flatMap((order) => {
    const side = order.CurrentRole === 1 ? 'buyer' : 'seller';
    const row = rows.find(
      ([deals, sides, statuses]) =>
        deals.includes(order.DealType) && sides.includes(side) && statuses.includes(order.Status),
    );
    const [expected, found] = [row?.[3] ?? otherwise, actual(order)];
    return found === expected ? [] : [{ deal: order.DealType, side, status: order.Status, expected, found }];
  });
  expect(wrong).toEqual([]);
}

test('every state of a plain order offers its buttons, in their order, and no others', () => {
  const bars: Row<string>[] = [
    [EVERY_DEAL, B, [4], '联系客服 取消订单 立即支付'],
    [[1, 2, 3, 4, 6, 7, 8, 10, 11], B, [2], '联系客服 提醒发货'],
    [[12], B, [2], '联系客服 提醒发货 申请取消'],
    [[12], B, [10, 19], '联系客服 申请取消'],
    [[5], B, [2], '联系客服 申请取消'],
    [[2], B, [11], '联系客服 确认收货'],
    [[5, 12], B, [11], '联系客服 申请客服介入 确认收货'],
    [[5, 12], B, [25], '联系客服 确认收货'],
    [[3], B, [27], '联系客服 取消购买 确认购买'],
    [[11, 12], S, [2, 10, 19], '上传截图 联系客服 取消订单 发货完成'],
    [[4, 10], S, [2, 10], '上传截图 联系客服 取消订单 发货完成'],
    [[5], S, [4], '联系客服 取消订单 我已登录游戏'],
    [[5], S, [2], '联系客服 撤销交易'],
    [[5], S, [11], '联系客服 提醒收货'],
    [[6, 7, 8], S, [2], '联系客服 我要发货'],
    [[6], B, [1, 26], '申请售后 提取账号 续充此号 | 打赏 评价 联系客服'],
    [[6], S, [1], '申请售后 联系客服 查看账号 评价 打赏'],
    [[9], BOTH, [1, 26], '申请售后 联系客服'],
    [EVERY_DEAL, BOTH, [1, 26], '申请售后 联系客服 评价 打赏'],
  ];
  expectEverywhere(bars, '联系客服', barOf);
  expect(barOf(undefined)).toBe('联系客服');
});

test('only the states that need it start a countdown or load more', () => {
  const extras: Row<string>[] = [
    [[12], BOTH, [11], 'countdown deliveryPictures'],
    [[5], B, [11], 'countdown deliveryPictures'],
    [[5, 12], BOTH, [11, 25], 'deliveryPictures'],
    [[4, 5, 10, 11, 12], BOTH, [1, 26], 'deliveryPictures'],
    [[5], S, [4], 'gameLoginCheck'],
    [[6], B, [1, 26], 'firstChargeAddress'],
  ];
  expectEverywhere(extras, '', (order) => tableRowOf(order).extras.join(' '));
});

const refunded = { IsShowRefund: true };
const entrusted = { IsTrusteeship: true };
const extractable = { IsAllowSubmit: true };

test.each<[Deal, Side, Status, Partial<CompletedOrder>, string]>([
  [Deal.Mall, 'buyer', Status.Unpaid, refunded, '联系客服 取消订单 查看退款 立即支付'],
  [Deal.Mall, 'buyer', Status.Cancelled, refunded, '申请售后 联系客服 查看退款'],
  [Deal.Mall, 'seller', Status.Cancelled, refunded, '申请售后 联系客服'],
  [
    Deal.Mall,
    'buyer',
    Status.Completed,
    { ServiceInfoId: 'C1', IsComment: true },
    '查看售后 联系客服 已评 打赏',
  ],
  [Deal.Coupon, 'seller', Status.Paid, entrusted, '联系客服'],
  [Deal.Mall, 'buyer', Status.Paid, entrusted, '联系客服 提醒发货'],
  [Deal.Mall, 'seller', Status.Shipping, entrusted, '上传截图 联系客服 取消订单 发货完成'],
  [Deal.Account, 'buyer', Status.PurchaseConfirmed, extractable, '联系客服 提取账号'],
  [Deal.Account, 'buyer', Status.Completed, extractable, '申请售后 提取账号 | 打赏 评价 联系客服'],
  [Deal.Account, 'seller', Status.PurchaseConfirmed, extractable, '联系客服'],
  [Deal.Account, 'seller', Status.Paid, { AllowSellerUploadScreenshot: 1 }, '联系客服 上传截图'],
  [Deal.Account, 'seller', Status.Verified, { AllowSellerUploadScreenshot: 1 }, '联系客服'],
  [Deal.Account, 'seller', Status.Verified, { AllowSellerUploadScreenshot: 2 }, '联系客服 查看截图'],
  [Deal.ServiceDelivery, 'seller', Status.Paid, { AllowSellerUploadScreenshot: 1 }, '联系客服'],
])('deal type %p, %s, status %p with %j: %s', (deal, side, status, flags, bar) => {
  expect(barOf(completedOrder(deal, side, status, flags))).toBe(bar);
});

test.each([
  ['asked', '联系客服 取消购买'],
  ['failed', '联系客服 取消购买'],
  ['none', '联系客服 取消购买 确认购买'],
  ['some', '联系客服 取消购买 看图确认'],
] as const)('an account whose screenshots are "%s" offers %s', (serviceScreenshots, bar) => {
  const order = completedOrder(Deal.Account, 'buyer', Status.Verified, { IsAllowScreenShot: true });
  expect(barOf(order, { serviceScreenshots })).toBe(bar);
});

test.each([
  ['buyer', false, '联系客服 申请取消'],
  ['buyer', true, '联系客服 提醒发货 申请取消'],
  ['seller', false, '联系客服 撤销交易'],
  ['seller', true, '上传截图 联系客服 发货完成 申请取消'],
] as const)(
  'the %s of a receiving trade, its receipt form sent: %s, gets %s',
  (side, BuyerCompletedForm, bar) => {
    expect(barOf(completedOrder(Deal.Receiving, side, Status.Paid, { BuyerCompletedForm }))).toBe(bar);
  },
);
