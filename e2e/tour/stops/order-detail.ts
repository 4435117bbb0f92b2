/*
 * Lists the states of the order page that the tour visits, as plain data. A stop starts from
 * detailOf, which fixes the route and turns a seeded order and an account into parameters, then
 * adds what sets its state apart: a variant, an override in before, steps to carry out, or the
 * text in shows. One seeded order can back several stops, such as ORDERS.paid seen by both seller
 * and buyer, so the variant tells them apart.
 */
import { deliveryApi } from '#/core/api/order/delivery';
import { ordersApi } from '#/core/api/order/orders';
import { uploadScreenshots } from '#/e2e/support/orders';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { ORDERS } from '#/sandbox/world/orders/seeds';

/**
 * Falls back to the buyer's view, so a stop for another party must pass its account. Without as
 * const the route would widen to string.
 */
const detailOf = (orderId: string, account = 'buyer') =>
  ({ route: 'BuyerOrderDetial', account, params: { orderId } }) as const;

export const stops: Stop[] = [
  { ...detailOf(ORDERS.shipped), shows: '发货截图：' },
  { ...detailOf(ORDERS.unpaid), variant: 'unpaid', shows: '立即支付' },
  { ...detailOf(ORDERS.refunded), variant: 'cancelled', shows: '查看退款' },
  { ...detailOf(ORDERS.partlyCompleted), variant: 'partly-completed', shows: '实际成交：' },
  { ...detailOf(ORDERS.firstChargeCompleted), variant: 'more', steps: pressing('更多操作') },
  {
    ...detailOf(ORDERS.accountVerified),
    variant: 'account-check',
    steps: (app) => app.text(/^账号状态/).scrollIntoViewIfNeeded(),
  },
  { ...detailOf(ORDERS.accountVerified), variant: 'viewer', steps: pressing('看图确认') },
  { ...detailOf(ORDERS.autoSent), variant: 'receipt-lines', steps: pressing('提取收货信息') },
  { ...detailOf(ORDERS.paid, 'seller'), variant: 'seller', shows: '收货角色:' },
  { ...detailOf(ORDERS.paid, 'seller'), variant: 'no-proof', steps: pressing('发货完成') },
  {
    ...detailOf(ORDERS.receivingUnpaid, 'seller'),
    variant: 'shipper-in-game',
    // Fixes the reply to code 3001, so the state doesn't depend on what the sandbox would answer
    // for this order.
    before: (app) => app.override(deliveryApi.hasLoginGame, { code: 3001, message: '您已登录游戏' }),
    shows: '我已登录游戏',
  },
  { ...detailOf(ORDERS.receivingPaid, 'merchant'), variant: 'receipt-form', shows: '确认收货信息' },
  {
    ...detailOf(ORDERS.receivingShipped, 'seller'),
    variant: 'role-check',
    async steps(app) {
      await app.button('验证角色名').click();
      await app.field('验证名称').fill('金玉满堂Vx');
    },
  },
  { ...detailOf(ORDERS.completed), variant: 'completed', shows: '交易证明' },
  { ...detailOf(ORDERS.twoLines), variant: 'two-lines', shows: '提醒发货' },
  { ...detailOf(ORDERS.accountConfirmed), variant: 'transfer-offer', shows: '追加过户' },
  { ...detailOf(ORDERS.receivingShipped, 'merchant'), variant: 'receiving', shows: '税后数量:' },
  { ...detailOf(ORDERS.receivingShipped, 'seller'), variant: 'shipper', shows: '提醒收货' },
  { ...detailOf(ORDERS.receivingUnpaid, 'merchant'), variant: 'refusal', steps: pressing('取消订单') },
  { ...detailOf(ORDERS.preparing), variant: 'reasons', steps: pressing('申请取消'), shows: '提交申请' },
  { ...detailOf(ORDERS.paid, 'seller'), variant: 'captcha', steps: pressing('取消订单') },
  { ...detailOf(ORDERS.shipped), variant: 'confirm-receipt', steps: pressing('确认收货') },
  {
    ...detailOf(ORDERS.paid, 'seller'),
    variant: 'proofs',
    // The 2 in the counter matches the 2 passed to the upload helper, so change them together.
    // Waiting for 2/6 holds back the confirm click until both pictures are counted.
    async steps(app) {
      await app.button('上传截图').click();
      await uploadScreenshots(app, 2);
      await app.text('2/6').waitFor();
      await app.button('确认上传').click();
      await app.button('添加截图').scrollIntoViewIfNeeded();
    },
  },
  {
    ...detailOf(ORDERS.paid),
    variant: 'failed',
    // Fails the order request itself, which is why the expected text offers a reload instead of
    // order details.
    before: (app) => app.override(ordersApi.detail, { code: 1, message: '系统繁忙，请稍后再试' }),
    shows: '重新加载',
  },
];
