import { certificateApi } from '#/core/api/order/certificate';
import { CurrentRole, OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { giftsApi } from '#/core/api/prize/gifts';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import type { App } from '#/e2e/support/app';
import { enterPayPassword } from '#/e2e/support/orders';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { FULL_FORMS_GAME } from '#/sandbox/world/forms/forms';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import type { RouteName, RouteParams } from '#/testing/routes';

const account = 'buyer';
const completed = { orderId: ORDERS.completed };
const extraction = {
  route: 'ExtractAccount',
  account,
  params: { orderID: ORDERS.accountCompleted },
} as const;
const insurance = {
  route: 'AdditionalInsurance',
  account,
  params: { LastId: FULL_FORMS_GAME.Id, OrderId: ORDERS.accountPaid, Price: 680 },
} as const;

const verifyByPhone = (app: App) => app.act('set-verify-way', { account, way: VerifyWay.Phone });

/** For screens whose parameters hold a whole order: opens them from the order's detail. */
const fromDetail = <Name extends RouteName>(route: Name, orderId: string, party: string, button: string) =>
  ({
    route,
    account: party,
    async params(app: App) {
      await app.navigate('BuyerOrderDetial', { orderId });
      await app.button(button).click();
      await app.expectRoute(route);
      return (await app.routes()).at(-1)?.params as RouteParams[Name];
    },
  }) as const;

export const stops: Stop[] = [
  {
    route: 'EditForm',
    account: 'seller',
    params: { orderId: ORDERS.accountPaid, status: OrderStatus.Paid },
    shows: '游戏密码',
  },
  { route: 'TransferAccount', account, params: { orderId: ORDERS.accountConfirmed }, shows: '过户手续费' },
  { ...fromDetail('SubmitShipment', ORDERS.firstChargePaid, 'seller', '我要发货'), shows: '游戏区服' },
  {
    route: 'CheckAccount',
    account: 'seller',
    params: { orderId: ORDERS.firstChargeCompleted, route: '星原纪元/安卓/官方/晨曦之城' },
    shows: '星原旅人',
  },
  { ...extraction, before: verifyByPhone, shows: '获取验证码' },
  {
    ...extraction,
    variant: 'rows',
    steps: (app) => enterPayPassword(app, '提取账号'),
    shows: '全部追加账号',
  },
  { route: 'TransactionProof', account, params: completed, before: verifyByPhone, shows: '发送验证码' },
  {
    route: 'TransactionProof',
    variant: 'applied',
    account,
    params: completed,
    before: (app) => app.override(certificateApi.isApplied, { data: true }),
    shows: '恭喜您，交易证明申请成功！',
  },
  {
    route: 'WebShowImage',
    account,
    async params(app) {
      await app.navigate('TransactionProof', completed);
      await enterPayPassword(app, '下一步');
      await app.button('下载交易证明').waitFor();
      return completed;
    },
  },
  { ...fromDetail('ServiceApply', ORDERS.commented, account, '申请售后'), shows: '0/500' },
  { route: 'ReducePriceRefund', account, params: { orderID: ORDERS.refunded }, shows: '退到哪里' },
  {
    route: 'ReducePriceRefund',
    variant: 'price-reduction',
    account,
    params: {
      orderID: BIDS.failed.orderId,
      isPriceReduction: true,
      ID: BIDS.failed.id,
      Status: PriceReductionStatus.Failed,
    },
    shows: '降价失败',
  },
  { ...insurance, shows: '30天服务期' },
  { ...insurance, variant: 'notice', steps: pressing('交易包赔说明'), shows: '我知道了' },
  { route: 'OrderComment', account, params: { ...completed, role: CurrentRole.Buyer }, shows: '卖家' },
  {
    route: 'OrderCommented',
    account: 'seller',
    params: { orderId: ORDERS.commented, role: CurrentRole.Seller },
    shows: '买家',
  },
  { route: 'RewardCustomer', account, params: completed, shows: '赠送' },
  {
    route: 'RewardCustomer',
    variant: 'given',
    account,
    params: completed,
    async steps(app) {
      await app.button('赠送').click();
      await app.page.waitForFunction(
        () => (document.querySelector('[role=status]')?.getBoundingClientRect().left ?? 99) < 80,
      );
    },
  },
  {
    route: 'RewardCustomer',
    variant: 'no-gifts',
    account,
    params: completed,
    before: (app) => app.override(giftsApi.list, { data: [] }),
  },
];
