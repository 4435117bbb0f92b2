/*
 * Lists the tour's stops for paying: the cashier, the payment result page and the bank card
 * binding pages. Cashier stops compute their parameters with the running app, while the binding
 * stops use fixed ones. Some states after a payment go through comeBackUnpaid, which acts out a
 * trip to an outside payment page, and overrides set before that call decide what the return
 * finds.
 */
import { cashierApi } from '#/core/api/newpay/cashier';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { OrderStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import type { App } from '#/e2e/support/app';
import { cashierParams } from '#/e2e/support/payments';
import { pressing, type Stop } from '#/e2e/tour/stop';

/**
 * Wraps cashierParams in a function because the parameters need the running app as well as the
 * account and amount.
 */
const cashier = (account: string, amount: number) =>
  ({ route: 'CashDesk', account, params: (app: App) => cashierParams(app, { account, amount }) }) as const;

const binding = { orderId: 'ZF1', velThirdOrderId: 'WB1', requestNo: 'BK1' };

/**
 * The method's radio must already be on the page, so a method that is folded away has to be
 * revealed before this is called.
 */
async function pay(app: App, payType: string) {
  await app.role('radio', payType).click();
  await app.button('立即支付').click();
}

/**
 * Answering submit with a redirect sends the payment down the outside route. Settling before the
 * switch to the background gives that reply time to be handled, and the change back to active then
 * plays the user's return.
 */
async function comeBackUnpaid(app: App) {
  await app.override(cashierApi.submit, { data: { ActionType: 'redirect', VelThirdOrderId: 'WB1' } });
  await pay(app, '支付宝');
  await app.settle();
  await app.setAppState('background');
  await app.setAppState('active');
}

export const stops: Stop[] = [
  { ...cashier('buyer', 1288), shows: '应付金额' },
  {
    ...cashier('seller', 300),
    variant: 'instalments',
    // Three payments of 102.30 come to 306.90, so the instalments add 6.90, or 2.3%, to the 300
    // being paid.
    steps: (app) => app.role('radio', '花呗分期').click(),
    shows: '102.30元×3期',
  },
  {
    ...cashier('seller', 100),
    variant: 'combined',
    steps: pressing('立即支付'),
    shows: '其他支付',
  },
  {
    ...cashier('buyer', 100),
    variant: 'password',
    steps: pressing('立即支付'),
    shows: '支付密码',
  },
  {
    ...cashier('seller', 20),
    variant: 'code',
    steps: pressing('立即支付'),
    shows: '获取验证码',
  },
  {
    ...cashier('buyer', 100),
    variant: 'cards',
    steps: pressing('换卡'),
    shows: '使用新卡付款',
  },
  {
    ...cashier('buyer', 100),
    variant: 'coupon-rules',
    steps: pressing('银行卡支付满50减5'),
    shows: '满减活动规则',
  },
  {
    ...cashier('buyer', 100),
    variant: 'qr-code',
    // Unfolds the further methods first, since pay looks for the radio straight away.
    async steps(app) {
      await app.button('更多支付方式').click();
      await pay(app, '微信支付');
    },
    shows: '我已支付',
  },
  { ...cashier('buyer', 100), variant: 'reminder', steps: comeBackUnpaid, shows: '请尽快完成支付' },
  {
    ...cashier('buyer', 100),
    variant: 'cancelled',
    async steps(app) {
      // Must be set before the return, so that the order is found cancelled; without it the same
      // trip ends in the reminder of the stop above.
      await app.override(ordersApi.infoLite, { data: { OrderStatus: OrderStatus.Cancelled } });
      await comeBackUnpaid(app);
    },
    shows: '支付失败',
  },
  {
    ...cashier('buyer', 100),
    variant: 'unknown',
    async steps(app) {
      // Drops the provider query instead of answering it, so confirming the payment ends in an
      // unknown result and not a failure.
      await app.override(payResultApi.askProvider, { drop: true });
      await comeBackUnpaid(app);
      await app.button('已完成支付').click();
    },
    shows: '暂时无法确认支付结果',
  },
  {
    ...cashier('buyer', 88888),
    variant: 'over-limit',
    steps: (app) => app.role('radio', /^招商银行/).click(),
  },
  {
    route: 'PayResult',
    account: 'buyer',
    params: cashierParams,
    variant: 'paid',
    // The reply and the expected text use the same PAID constant, so they cannot drift apart.
    async before(app) {
      await app.override(payResultApi.userState, { data: { State: PAID, OrderId: 'DD1' } });
      await app.override(payResultApi.returnUrl, { data: '' });
    },
    shows: PAID,
  },
  { route: 'PayResult', account: 'buyer', params: cashierParams, shows: '正在查询支付结果...' },
  { route: 'SpeedBindCard', account: 'buyer', params: binding, shows: '展开全部银行' },
  {
    route: 'SpeedBindCard',
    account: 'buyer',
    params: binding,
    variant: 'card-type',
    steps: pressing(/^广发银行/),
    shows: '暂不支持',
  },
  {
    route: 'SpeedBindCard',
    account: 'buyer',
    params: binding,
    variant: 'agreements',
    async steps(app) {
      await app.button('工商银行').click();
      await app.button('《服务协议》').click();
    },
    shows: '协议列表',
  },
  {
    route: 'SpeedBindCard',
    account: 'buyer',
    params: { ...binding, msg: '银行卡可用余额不足' },
    variant: 'declined',
    shows: '换绑其他卡',
  },
  {
    route: 'QueryBindBanKResult',
    account: 'buyer',
    params: binding,
    before: (app) => app.override(quickPayApi.bindResult, { data: { JDBindCardStatus: 2 } }),
    shows: '绑定银行卡失败',
  },
  { route: 'ShowBindBanKResult', shows: '绑定银行卡失败' },
];
