import { act, screen } from '@testing-library/react-native';
import { NoticeChannel, subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { priceOf } from './channels';

test.each([
  [{ PayType: 1, PayMoney: 5 }, '5钻石/月'],
  [{ PayType: 2, PayMoney: 0.1 }, '0.1钻石/条'],
  [{ PayType: 2, PayMoney: 0 }, '免费'],
  [{ PayMoney: 5 }, '免费'],
  [undefined, '免费'],
])('%j costs %s', (state, price) => {
  expect(priceOf(state)).toBe(price);
});

test('a group without notices and a way without a choice do not show; after a refusal the list is looked at again', async () => {
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  expectTexts('交易通知');
  expect(screen.queryByText('活动通知')).toBeNull();

  sandbox.override(subscriptionsApi.change, { code: 1, message: '繁忙' });
  await press('异地登录提醒');
  expect(screen.queryByRole('switch', { name: '站内信订阅' })).toBeNull();
  await choose('switch', '邮箱订阅');
  expect(sandbox.calls(subscriptionsApi.change)[0]?.body).toMatchObject({
    NotifyCategory: 'login',
    ReturnUrl: 'veltrade://MessageSubscribe',
    IsSubscribe: true,
    SendWay: 8,
  });
  expect(sandbox.calls(subscriptionsApi.list)).toHaveLength(2);
});

test('only text messages cost anything, whatever the service says of the others', async () => {
  const terms = { PayType: 1, PayMoney: 5, ExpirationTime: '2027-01-31' };
  const notice = { NotifyCategoryName: '登录提醒', NotifyCategoryValue: 'login' };
  const List = [{ ...notice, PhoneMsg: terms, EmailMsg: terms, InsideMsg: terms }];
  sandbox.override(subscriptionsApi.list, { data: [{ CategoryName: '账户通知', List }] });
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  await press('登录提醒');
  expectTexts('5钻石/月', '2027-01-31到期');
  expect(screen.getAllByText('免费')).toHaveLength(2);
});

test('changes follow each other, and the sheet shows what the service has confirmed', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  const release = sandbox.hold(subscriptionsApi.change);
  for (const notice of ['资金变动提醒', '卖家发货提醒']) {
    await press(notice);
    await choose('switch', '邮箱订阅');
  }
  await passTime(1500);
  await press('资金变动提醒');
  expect(screen.getByRole('switch', { name: '邮箱订阅' })).not.toBeChecked();
  act(release);
  await settle();
  expect(screen.getByRole('switch', { name: '邮箱订阅' })).toBeChecked();
  expect(screen.getAllByText('邮箱，站内信')).toHaveLength(2);
});

test('a notice is paid for if the answer asks for it, though its kind is free', async () => {
  const { payments, users } = sandbox.world;
  const bill = { payerId: users.named('buyer').id, amount: 3, purpose: '订阅邮件通知', businessId: 'DY1' };
  const PayParaInfo = payments.request({ ...bill, returnUrl: '', onPaid() {} });
  sandbox.override(subscriptionsApi.change, { data: { IsNeedPay: true, PayParaInfo } });
  const app = await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  await press('买家付款提醒');
  await choose('switch', '邮箱订阅');
  await app.expectRoute('CashDesk');
  expect(sandbox.calls(subscriptionsApi.change)).toHaveLength(1);
});

test('a month that was paid outside, after the user had left the cashier, is not ordered again', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  async function order() {
    await press('买家付款提醒');
    await choose('switch', '短信订阅');
    await passTime(1500);
  }
  await order();
  await act(async () => goBack());
  const { payments } = sandbox.world;
  for (const payOrder of payments.all()) payments.settle(payOrder, 0);
  await order();
  expect(sandbox.calls(subscriptionsApi.change)).toHaveLength(1);
  expectTexts('支付成功');
});

test('text messages are cancelled without a question, even while others may have been paid for', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  async function change(notice: string) {
    await press(notice);
    await choose('switch', '短信订阅');
    await passTime(1500);
  }
  await change('求降价提醒');
  await change('买家付款提醒');
  await choose('radio', '花呗支付');
  await press('立即支付');
  await act(async () => goBack());
  await passTime(500);
  await change('求降价提醒');
  const sent = [true, true, false].map((IsSubscribe) => ({ body: { IsSubscribe } }));
  expect(sandbox.calls(subscriptionsApi.change)).toMatchObject(sent);
});

test('a month is paid for once', () => {
  const { payments, subscriptions, users } = sandbox.world;
  const buyer = users.named('buyer');
  const change = {
    NotifyCategory: 'order-paid',
    IsWap: false,
    ReturnUrl: '',
    IsSubscribe: true,
    SendWay: NoticeChannel.Sms,
  } as const;
  const orders = [1, 2].map(() => payments.open({ ...subscriptions.change(buyer, change) }, buyer.id));
  const settled = payments.all().filter((order) => orders.includes(order) && !payments.settle(order, 5));
  expect(settled).toEqual([orders[0]]);
});
