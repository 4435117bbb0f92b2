import { act, screen } from '@testing-library/react-native';
import { cashierApi } from '#/core/api/newpay/cashier';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { flowPacketsApi } from '#/core/api/order/flowPackets';
import { subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { goBack } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

// Each opens a form, and gives the press that submits one choice or another.

async function payDeposit() {
  await renderApp({ account: 'merchant', route: 'MerchantManagerCenter', params: { merchantType: 11 } });
  return async (amount: string) => {
    await press('补交保证金');
    fill('补交金额', amount);
    await press('立即支付');
  };
}

async function pickPacket(packet: string) {
  await press('购买流量包');
  await passTime(500);
  await press(new RegExp(`^${packet}`));
}

async function buyPacket() {
  await renderApp({ account: 'merchant', route: 'MerchantFlowPacket' });
  return pickPacket;
}

async function addCategories() {
  const params = { merchantType: 6 };
  await renderApp({ account: 'trader', route: 'AdditionalBusinessCategory', params });
  let last = '';
  return async (category: string) => {
    if (category !== last) {
      await press(/^添加经营类目/);
      for (const option of ['网络游戏', ...category.split('/')]) {
        await choose('radio', option);
        await passTime(1000);
      }
      await press('确定');
    }
    last = category;
    await press('提交');
  };
}

/** Only one notice costs anything by itself. */
function chargeForNotices() {
  const { users, payments } = sandbox.world;
  const bill = { payerId: users.named('buyer').id, amount: 3, purpose: '订阅短信通知', businessId: 'DY1' };
  const PayParaInfo = payments.request({ ...bill, returnUrl: '', onPaid() {} });
  sandbox.override(subscriptionsApi.change, { data: { IsNeedPay: true, PayParaInfo } });
}

async function subscribe() {
  await renderApp({ account: 'buyer', route: 'MessageSubscribe' });
  return async (notice: string) => {
    if (notice !== '买家付款提醒') chargeForNotices();
    await press(notice);
    await choose('switch', '短信订阅');
  };
}

const payOrders = () => sandbox.world.payments.all();

async function leaveCashier() {
  await passTime(2000);
  expectTexts('立即支付', '应付金额');
  await act(async () => goBack());
  await passTime(500);
}

type Prepare = () => Promise<(choice: string) => Promise<void>>;

test.each<[string, Prepare, ...string[]]>([
  ['a deposit', payDeposit, '20', '35', '20'],
  ['a packet', buyPacket, '黄金流量包', '白银流量包', '黄金流量包'],
  ['categories', addCategories, '荒野方舟纪/游戏币', '铁血远征/游戏币/曙光服'],
  ['text messages', subscribe, '买家付款提醒', '求降价提醒'],
])(
  '%s: the same choice leads back to its cashier, until another has taken its place',
  async (_, prepare, ...choices) => {
    const submit = await prepare();
    for (const [index, choice] of choices.entries()) {
      for (const _again of [false, true]) {
        await submit(choice);
        await leaveCashier();
        expect(payOrders()).toHaveLength(index + 1);
      }
    }
  },
);

async function payOutside() {
  await passTime(2000);
  await choose('radio', '花呗支付');
  await press('立即支付');
  await act(async () => goBack());
  await passTime(500);
}

describe('while a payer may still take the former deposit', () => {
  async function correct() {
    const submit = await payDeposit();
    await submit('20');
    await payOutside();
    await submit('35');
    await passTime(1000);
    return submit;
  }

  test.each([
    ['仍要提交', '35.00'],
    ['支付上一笔', '20.00'],
  ])('its amount is named before anything goes out, and %s asks for ¥%s', async (button, amount) => {
    await correct();
    expectTexts('上一笔（¥20.00）已打开付款页面。如果您已经付款，请不要再次提交。');
    expect(payOrders()).toHaveLength(1);
    await press(button);
    await passTime(1000);
    expectTexts(`¥ ${amount}`);
  });

  test('whoever goes back to their first choice is asked about the second', async () => {
    const submit = await correct();
    await press('仍要提交');
    await payOutside();
    await submit('20');
    await passTime(1000);
    expectTexts('上一笔（¥35.00）已打开付款页面。如果您已经付款，请不要再次提交。');
    expect(payOrders()).toHaveLength(2);
  });

  test.each(['says that nothing is paid', 'never answers'])(
    'a payer who %s leaves it to the user, who is asked once',
    async (answer) => {
      if (answer === 'never answers') sandbox.override(payResultApi.askPayer, { drop: true });
      const submit = await correct();
      await press('仍要提交');
      await leaveCashier();
      for (const amount of ['35', '40']) {
        await submit(amount);
        await leaveCashier();
      }
      expect(payOrders().map(({ amount }) => amount)).toEqual([20, 35, 40]);
    },
  );

  test('nothing more is paid once it has the money, though its notice was lost', async () => {
    await correct();
    await sandbox.act('pay-outside', { notice: 'is lost' });
    await press('仍要提交');
    await passTime(1000);
    expectTexts('支付成功');
    expect(payOrders()).toHaveLength(1);
  });
});

test.each([
  ['has the money for, though its notice was lost, are not bought again', true],
  ['may yet be paid for are asked about', false],
])('things that a payer %s by a form that is opened anew', async (_, isPaid) => {
  const app = await renderApp({ account: 'merchant', route: 'MerchantFlowPacket' });
  await pickPacket('黄金流量包');
  await payOutside();
  await act(async () => goBack());
  if (isPaid) await sandbox.act('pay-outside', { notice: 'is lost' });
  await app.navigate('MerchantFlowPacket');
  await pickPacket('白银流量包');
  await passTime(1000);
  expect(payOrders()).toHaveLength(1);
  expectTexts(isPaid ? '支付成功' : '上一笔流量包订单可能正在支付');
  if (isPaid) return;
  // Whoever goes on has answered for every later form.
  await press('仍要提交');
  await leaveCashier();
  await act(async () => goBack());
  await app.navigate('MerchantFlowPacket');
  await pickPacket('白银流量包');
  await leaveCashier();
});

test('a press shows that it waits for word of the former payment', async () => {
  const submit = await payDeposit();
  await submit('20');
  await leaveCashier();
  const release = sandbox.hold(payResultApi.state);
  await submit('35');
  expect(screen.getByLabelText('加载中')).toBeOnTheScreen();
  release();
  await passTime(1000);
  expectTexts('¥ 35.00');
  expect(screen.queryByLabelText('加载中')).toBeNull();
});

const INSURANCE = { LastId: GAMES.flagship.Id, OrderId: ORDERS.accountPaid, Price: 99 };

test('what an earlier form has bought is shown, and closes no new one', async () => {
  const app = await renderApp({ account: 'buyer', route: 'AdditionalInsurance', params: INSURANCE });
  await press('确定');
  await payOutside();
  await act(async () => goBack());
  await sandbox.act('pay-outside', { notice: 'is lost' });
  await app.navigate('AdditionalInsurance', INSURANCE);
  await press('确定');
  expect(app.routeNames()).toEqual(['Tabbar', 'AdditionalInsurance', 'PayResult']);
  expect(payOrders()).toHaveLength(1);
});

test('a pay order that can no longer be paid gives way to a new one', async () => {
  const submit = await buyPacket();
  await submit('黄金流量包');
  await leaveCashier();
  sandbox.override(payResultApi.state, { code: 1, message: '支付单不存在', times: 1 });
  await submit('黄金流量包');
  await leaveCashier();
  expect(payOrders()).toHaveLength(2);
});

test.each(['has no money', 'does not say whether the money is there'])(
  'so does one for which a payer was opened who %s, once the user has said so',
  async (answer) => {
    const submit = await buyPacket();
    await submit('黄金流量包');
    await payOutside();
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 2 });
    if (answer !== 'has no money') sandbox.override(payResultApi.askPayer, { code: 1, message: '查询失败' });
    await submit('黄金流量包');
    await passTime(1000);
    expect(payOrders()).toHaveLength(1);
    await press('仍要提交');
    await leaveCashier();
    expect(payOrders()).toHaveLength(2);
  },
);

test('a charge that a bank is still deciding on closes no form, and is not joined by another', async () => {
  const PayStatus = CardPayStatus.InProgress;
  const StatusData = { ResultCode: 0, ResultData: { PayStatus } };
  sandbox.override(cashierApi.chargeCard, { raw: { StatusCode: 0, StatusData } });
  sandbox.override(quickPayApi.payResult, { data: { PayStatus } });
  const app = await renderApp({ account: 'buyer', route: 'AdditionalInsurance', params: INSURANCE });
  await press('确定');
  await passTime(2000);
  await choose('radio', /^招商银行/);
  await press('立即支付');
  fill('支付密码', '258369');
  await press('确定');
  await act(async () => goBack());
  await passTime(500);
  expect(app.routeNames()).toEqual(['Tabbar', 'AdditionalInsurance']);

  await press('确定');
  await app.expectRoute('PayResult');
  expect(payOrders()).toHaveLength(1);
});

test.each([
  ['is refused', { code: 1, message: '支付参数已失效' }],
  ['comes without an id', { data: {} }],
])('what has a pay order that %s is asked for again, and not offered for good', async (_, answer) => {
  const submit = await buyPacket();
  sandbox.override(payOrderApi.create, { ...answer, times: 2 });
  for (const _press of [1, 2]) {
    await submit('黄金流量包');
    await passTime(2000);
  }
  expectTexts('应付金额');
  expect(sandbox.calls(flowPacketsApi.buy)).toHaveLength(2);
});
