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

// Each function opens a form, and returns a function that submits it with the given choice.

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

/** In the sandbox only "买家付款提醒" is paid in advance. This makes the next subscription cost something, too. */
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

describe('while a provider may still take the former deposit', () => {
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
  ])(
    'a question names its amount before anything is submitted, and %s opens a cashier for ¥%s',
    async (button, amount) => {
      await correct();
      expectTexts('上一笔（¥20.00）已打开付款页面。如果您已经付款，请不要再次提交。');
      expect(payOrders()).toHaveLength(1);
      await press(button);
      await passTime(1000);
      expectTexts(`¥ ${amount}`);
    },
  );

  test('a user who returns to the first choice is asked about the second', async () => {
    const submit = await correct();
    await press('仍要提交');
    await payOutside();
    await submit('20');
    await passTime(1000);
    expectTexts('上一笔（¥35.00）已打开付款页面。如果您已经付款，请不要再次提交。');
    expect(payOrders()).toHaveLength(2);
  });

  test.each(['says that nothing is paid', 'never answers'])(
    'if the provider %s, the user decides, and is asked once',
    async (answer) => {
      if (answer === 'never answers') sandbox.override(payResultApi.askProvider, { drop: true });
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

  test('nothing more is paid once the provider has the money, though its notice was lost', async () => {
    await correct();
    await sandbox.act('pay-outside', { notice: 'is lost' });
    await press('仍要提交');
    await passTime(1000);
    expectTexts('支付成功');
    expect(payOrders()).toHaveLength(1);
  });
});

test.each([
  ['is not repeated if a provider has the money, though its notice was lost', true],
  ['is asked about if a provider may yet have the money', false],
])('in a newly opened form, the former purchase %s', async (_, isPaid) => {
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
  // After "仍要提交", later forms do not ask again.
  await press('仍要提交');
  await leaveCashier();
  await act(async () => goBack());
  await app.navigate('MerchantFlowPacket');
  await pickPacket('白银流量包');
  await leaveCashier();
});

test('a press shows a spinner while the former payment is checked', async () => {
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

test("the result of an earlier form's payment shows, and the new form stays open", async () => {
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

test('a pay order that can no longer be paid is replaced by a new one', async () => {
  const submit = await buyPacket();
  await submit('黄金流量包');
  await leaveCashier();
  sandbox.override(payResultApi.state, { code: 1, message: '支付单不存在', times: 1 });
  await submit('黄金流量包');
  await leaveCashier();
  expect(payOrders()).toHaveLength(2);
});

test.each(['has no money', 'does not say whether the money is there'])(
  'a closed pay order whose provider %s is replaced by a new one, once the user agrees',
  async (answer) => {
    const submit = await buyPacket();
    await submit('黄金流量包');
    await payOutside();
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 2 });
    if (answer !== 'has no money')
      sandbox.override(payResultApi.askProvider, { code: 1, message: '查询失败' });
    await submit('黄金流量包');
    await passTime(1000);
    expect(payOrders()).toHaveLength(1);
    await press('仍要提交');
    await leaveCashier();
    expect(payOrders()).toHaveLength(2);
  },
);

test('while a bank is deciding on a charge, the form stays open and nothing else is charged', async () => {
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
])('a purchase whose pay order %s is submitted again by the next press', async (_, answer) => {
  const submit = await buyPacket();
  sandbox.override(payOrderApi.create, { ...answer, times: 2 });
  for (const _press of [1, 2]) {
    await submit('黄金流量包');
    await passTime(2000);
  }
  expectTexts('应付金额');
  expect(sandbox.calls(flowPacketsApi.buy)).toHaveLength(2);
});
