/*
 * Checks barButtons against a table in which each row gives a role, deal type and status, and the
 * expected buttons joined by spaces. Comparing one string pins the order from left to right as
 * well as the selection.
 */
import type { OrderRecord } from '#/core/api/order/orders';
import { barButtons } from './barButtons';

const BUYER = 1;
const SELLER = 2;
const offersScreenshots = { IsAllowScreenShot: true };

/**
 * Leaving out hasScreenshots means it is not yet known, which differs from false: for deal type 3
 * in status 27 with screenshots allowed, only false brings up "确认购买".
 */
type Case = [
  role: number,
  deal: number,
  status: number,
  buttons: string,
  facts?: Partial<OrderRecord>,
  hasScreenshots?: boolean,
];

test.each<Case>([
  [BUYER, 12, 4, '订单详情 立即支付'],
  [SELLER, 12, 4, '订单详情'],
  [BUYER, 11, 2, '提醒发货 订单详情'],
  [BUYER, 1, 2, '订单详情'],
  [SELLER, 11, 19, '上传截图 发货完成 订单详情'],
  [BUYER, 12, 11, '申请客服介入 确认收货 订单详情'],
  [BUYER, 2, 25, '确认收货 订单详情'],
  [BUYER, 11, 11, '订单详情'],
  [SELLER, 3, 2, '上传截图 订单详情', { AllowSellerUploadScreenshot: 1 }],
  [SELLER, 3, 27, '订单详情', { AllowSellerUploadScreenshot: 1 }],
  [SELLER, 3, 27, '查看截图 订单详情', { AllowSellerUploadScreenshot: 2 }],
  [BUYER, 3, 27, '取消购买 确认购买 订单详情'],
  [BUYER, 3, 27, '取消购买 订单详情', offersScreenshots],
  [BUYER, 3, 27, '取消购买 确认购买 订单详情', offersScreenshots, false],
  [BUYER, 3, 1, '看图确认 申请售后 提取账号 订单详情', { ...offersScreenshots, IsAllowSubmit: true }, true],
  [SELLER, 2, 26, '查看售后 订单详情', { ServiceState: '等待处理' }],
  [BUYER, 12, 3, '订单详情'],
  [BUYER, 12, 3, '申请售后 订单详情', { IsShowRefund: true }],
  [BUYER, 1, 1, '订单详情'],
])('side %i, deal type %i, status %i: %s', (...row) => {
  const [roleType, dealType, Status, expected, facts, hasScreenshots] = row;
  // The row's facts are spread last, so they can add to or override these defaults.
  const order = { Id: '1', Status, CurrentRole: roleType, Goods: [], Price: 1, ...facts };
  expect(barButtons({ roleType, dealType, order, hasScreenshots }).join(' ')).toBe(expected);
});
