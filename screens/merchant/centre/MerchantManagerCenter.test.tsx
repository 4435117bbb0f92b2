import { act, screen } from '@testing-library/react-native';
import { merchantCentreApi } from '#/core/api/merchant/centre';
import { merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { appEvents } from '#/core/events/appEvents';
import { listenTo } from '#/testing/events';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

const open = (merchantType: string | number, account = 'trader') =>
  renderApp({ account, route: 'MerchantManagerCenter', params: { merchantType } });

describe('the open status', () => {
  test('is switched once that is confirmed', async () => {
    await open('6');
    await choose('switch', '营业状态');
    expect(screen.getByRole('switch', { name: '营业状态' })).toBeChecked();
    await press('取消');
    await passTime(1000);
    await choose('switch', '营业状态');
    await press('确定');
    expectTexts('休息中');

    await passTime(1000);
    await choose('switch', '营业状态');
    await press('确定');
    expectTexts('营业中');
    expect(
      sandbox
        .calls(merchantCentreApi.switchOpenStatus)
        .map(({ query }) => [query.MerchantType, query.OpenStatus]),
    ).toEqual([
      ['6', '2'],
      ['6', '1'],
    ]);
  });

  test('of a suspended merchant has a reason', async () => {
    await open(8);
    expect(screen.queryByRole('switch')).toBeNull();
    await press(/商家服务被暂停/);
    expectTexts('多次超时未付款，暂停服务7天。');
  });

  test('follows the platform, although the answer to the switch was lost', async () => {
    await open(6);
    sandbox.override(merchantCentreApi.switchOpenStatus, { loseAnswer: true });
    await choose('switch', '营业状态');
    await press('确定');
    expectTexts('休息中');
  });
});

describe('the deposit', () => {
  test('is topped up at the cashier, with the amount as typed', async () => {
    const app = await open(11, 'merchant');
    await press('补交保证金');
    fill('补交金额', '00.5');
    await press('立即支付');
    expectTexts('输入格式不正确');
    await pressBackKey();
    fill('补交金额', '320.');
    await passTime(1000);
    await press('立即支付', 2);
    await passTime(400);
    await app.expectRoute('MerchantManagerCenter');
    await passTime(100);

    await app.expectRoute('CashDesk', { title: '商家认证管理中心', isFinish: true });
    expect(sandbox.calls(merchantCentreApi.appendDeposit)).toMatchObject([
      {
        query: {
          MerchantType: '11',
          isWap: 'false',
          Deposit: '320.',
          ReturnUrl: 'veltrade://MerchantManagerCenter?merchantType=11',
        },
      },
    ]);
  });

  test('is not asked for again, once it was paid after the cashier had been left', async () => {
    const app = await open(11, 'merchant');
    const pay = async () => {
      await press('补交保证金');
      fill('补交金额', '20');
      await passTime(1000);
      await press('立即支付');
      await passTime(500);
    };
    await pay();
    await press('返回');
    expectTexts('180.00元');

    const { payments } = sandbox.world;
    for (const payOrder of payments.all()) payments.settle(payOrder, 0);
    await pay();
    await app.expectRoute('PayResult');
    expect(sandbox.calls(merchantCentreApi.appendDeposit)).toHaveLength(1);
  });

  test('that was corrected while the first amount was being sent is the one to pay', async () => {
    const app = await open(11, 'merchant');
    const release = sandbox.hold(merchantCentreApi.appendDeposit);
    for (const amount of ['20', '50']) {
      await press('补交保证金');
      fill('补交金额', amount);
      await passTime(1000);
      await press('立即支付');
    }
    release();
    await passTime(1000);
    await app.expectRoute('CashDesk');
    expect(app.routeNames()).toEqual(['Tabbar', 'MerchantManagerCenter', 'CashDesk']);
    expect(screen.getAllByText(/50\.00/)).not.toHaveLength(0);
  });

  test('opens no cashier for a merchant who has left meanwhile', async () => {
    const app = await open(11, 'merchant');
    const release = sandbox.hold(merchantCentreApi.appendDeposit);
    await press('补交保证金');
    fill('补交金额', '20');
    await press('立即支付');
    await passTime(1000);
    await press('返回');
    release();
    await passTime(1000);
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(1);
    expect(app.routeNames()).toEqual(['Tabbar']);
  });
});

describe('the rows', () => {
  test.each([
    [6, 'merchant', /^商城商品管理/, 'MemberShoppingMall', { title: '热卖商城商品' }],
    [6, 'merchant', /^获准经营类目/, 'MerchantCategoryList', { merchantTypes: 6 }],
    [8, 'merchant', /^收货流量包/, 'MerchantFlowPacket', { title: '收货流量包' }],
    [6, 'merchant', /^被警告次数/, 'SystemMessage', { selectIndex: 3 }],
    [1001, 'trader', '设置招呼语', 'MerchantSetGreeting', { content: expect.stringMatching('估价') }],
    [5, 'trader', '退出商家', 'MerchantExit', { merchantTypes: 5 }],
    ['3', 'trader', '发布商品', 'Sell', undefined],
  ] as const)('of kind %s lead %s by %s to %s', async (kind, account, row, route, params) => {
    const app = await open(kind, account);
    await press(row);
    await app.expectRoute(route, params);
  });

  test('tell a merchant who may not publish why', async () => {
    await open(3, 'frozen-seller');
    await press('发布商品');
    expectTexts('您的账户发布商品功能已被冻结！', '发布的商品与描述不符');
  });
});

test('a first load that failed is tried again, and a later one keeps what is known', async () => {
  sandbox.override(merchantInfoApi.get, { code: 1, message: '系统繁忙', times: 1 });
  await open(6, 'merchant');
  expectTexts('，欢迎您！', '--');
  await press('重新加载');
  expectTexts('金麟游戏商行，欢迎您！', '500.00元');

  sandbox.override(merchantInfoApi.get, { code: 1, message: '系统繁忙', times: 1 });
  await act(async () => appEvents.emit('merchantManagerCenter'));
  await settle();
  expectTexts('500.00元');
});

test('closing the centre reloads the list of kinds', async () => {
  const closed = listenTo('MerchantApplication');
  await open(6, 'merchant');
  expect(closed).not.toHaveBeenCalled();
  await press('返回');
  expect(closed).toHaveBeenCalledTimes(1);
});
