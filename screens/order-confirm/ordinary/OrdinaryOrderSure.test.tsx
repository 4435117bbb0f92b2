import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { ResultCode } from '#/core/api/envelope';
import { generalFormApi } from '#/core/api/form/generalForm';
import { easyDetailApi } from '#/core/api/goods/easyDetail';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { ShopState, shopDetailApi } from '#/core/api/goods/shopDetail';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { realNameApi } from '#/core/api/newuser/realName';
import { userContactApi } from '#/core/api/newuser/userContact';
import { cancellationApi } from '#/core/api/order/cancellation';
import { OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { BUYING_FROZEN, type CreateOrderRequest, createOrderApi } from '#/core/api/order/createOrder';
import { feesApi } from '#/core/api/order/fees';
import { ordersApi } from '#/core/api/order/orders';
import { orderRedPacketsApi } from '#/core/api/order/redPackets';
import { appEvents } from '#/core/events/appEvents';
import { goBack, navigateTo } from '#/core/navigation/navigate';
import { recordProvider } from '#/core/pay/paymentRecords';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { charged, expectText, orderElsewhere, press, pressThroughout } from '#/testing/orderConfirm';
import { leaveAndReturn, openKeyboard } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const confirm = () => press('button', /^确认订单/);

async function open(shopNumber: string, more = {}) {
  const params = { shopNumber, goodsVersion: 1, ...more };
  const app = await renderApp({ account: 'buyer', route: 'OrdinaryOrderSure', params });
  await passTime(500);
  await press('checkbox', '同意用户服务协议');
  return app;
}

async function openFilled(shopNumber: string, more = {}) {
  const app = await open(shopNumber, more);
  fill('收货角色', '慕容听雪');
  return app;
}

const sent = () => sandbox.calls(createOrderApi.common).map(({ body }) => body);
const expectTotal = (total: string) =>
  expect(screen.getByRole('button', { name: `确认订单 ¥${total}` })).toBeOnTheScreen();

beforeEach(() => jest.useFakeTimers());

test('the lock holds through every slow step, and a press after a failed pay call pays what was ordered', async () => {
  const app = await openFilled(GOODS.coins);
  sandbox.override(payOrderApi.create, { code: 1, message: '支付服务繁忙', times: 1 });
  await pressThroughout(confirm, [realNameApi.certificateStatus, createOrderApi.common, payOrderApi.create]);
  expectText('支付服务繁忙');
  expect(sent()).toEqual([
    expect.objectContaining({
      ShopId: GOODS.coins,
      Count: 1,
      FormType: 5,
      InsuranceId: '不购买',
      RedPacketId: '',
      GoodsVersion: 1,
      ClientType: Platform.OS === 'ios' ? 1003 : 1004,
      ContactFormValues: [{ FldId: expect.any(String), FldValue: sandbox.world.users.named('buyer').phone }],
      ReturnUrl: 'veltrade://BuyerOrderDetial?orderId={OrderId}',
    }),
  ]);

  await confirm();
  await app.expectRoute('CashDesk');
  expect(sent()).toHaveLength(1);
});

/** Orders, and leaves the cashier without paying. */
async function orderUnpaid(isReduction: boolean) {
  const app = await openFilled(GOODS.equipment, { isReduction });
  if (isReduction) fill('您的出价', '230.5');
  await confirm();
  const cashier = app.routes().at(-1);
  await act(async () => goBack());
  return { app, cashier };
}

test.each([
  ['order', false],
  ['bid', true],
])('pressed again, the %s that was left unpaid shows its cashier', async (_, isBid) => {
  granted(sandbox.world.goods.get(GOODS.equipment)).stock = 1;
  const { app, cashier } = await orderUnpaid(isBid);
  await confirm();
  expect(app.routes().at(-1)).toMatchObject({ name: 'CashDesk', params: cashier?.params });
  expect(sandbox.world.payments.all()).toHaveLength(1);
});

describe('an account that the buyer has ordered by a form that was closed since', () => {
  const statuses = () => sandbox.world.orders.all().map(({ status }) => status);

  async function orderAnew(insurance: RegExp, before = async () => {}) {
    const app = await openFilled(GOODS.account);
    await press('checkbox', /^30天服务期/);
    await confirm();
    await before();
    await act(async () => goBack());
    await act(async () => goBack());
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
    await passTime(500);
    await press('checkbox', '同意用户服务协议');
    fill('收货角色', '慕容听雪');
    await press('checkbox', insurance);
    await confirm();
    return app;
  }

  test('is paid for when it is ordered as before', async () => {
    const app = await orderAnew(/^30天服务期/);
    await app.expectRoute('CashDesk');
    expect(sandbox.world.payments.all()).toHaveLength(1);
    expect(sent()).toHaveLength(1);
  });

  test('can be ordered in another way, in one press', async () => {
    const app = await orderAnew(/^90天服务期/);
    await press('button', '取消并重新下单');
    await app.expectRoute('CashDesk');
    expect(charged()).toBe(1382.4);
    expect(statuses().slice(0, 2)).toEqual([OrderStatus.Unpaid, OrderStatus.Cancelled]);
  });

  test('leaves no cashier for the former order when it is ordered anew from above that', async () => {
    const app = await openFilled(GOODS.account);
    await press('checkbox', /^30天服务期/);
    await confirm();
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
    await passTime(500);
    await press('checkbox', '同意用户服务协议');
    fill('收货角色', '慕容听雪');
    await press('checkbox', /^90天服务期/);
    await confirm();
    await press('button', '取消并重新下单');
    expect(app.routeNames()).toEqual(['Tabbar', 'OrdinaryOrderSure', 'OrdinaryOrderSure', 'CashDesk']);
  });

  test('is not taken for the same when its price has changed', async () => {
    await orderAnew(/^30天服务期/, async () => {
      granted(sandbox.world.goods.get(GOODS.account)).price = 1000;
    });
    expectText('上一笔订单（¥1344.00）还未支付。取消后，将按现在的内容（¥1050.00）重新下单。');
    expect(sent()).toHaveLength(1);
  });

  test('is not ordered again while a provider is at work on it', async () => {
    const app = await orderAnew(/^90天服务期/, async () => {
      await press('radio', '花呗支付');
      await press('button', '立即支付');
    });
    expectText('上一笔订单可能正在支付');
    await press('button', '查看订单');
    await app.expectRoute('BuyerOrderDetial');
    expect(sent()).toHaveLength(1);

    // Once the order is paid from its own page, the form for the same account closes.
    await press('button', '立即支付');
    await passTime(500);
    await press('button', '立即支付');
    fill('支付密码', '258369');
    await press('button', '确定');
    await passTime(10_000);
    expect(app.routeNames()).not.toContain('OrdinaryOrderSure');
  });

  test('is offered for payment at once if the app has missed the answer to its order', async () => {
    sandbox.override(createOrderApi.common, { loseAnswer: true, times: 1 });
    const app = await orderAnew(/^30天服务期/);
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
  });

  test('is offered for payment by a phone that does not know what was chosen for it', async () => {
    orderElsewhere(GOODS.account);
    const app = await openFilled(GOODS.account);
    await press('checkbox', /^90天服务期/);
    await confirm();
    expectText('上一笔订单（¥1280.00）还未支付。取消后，将按现在的内容（¥1382.40）重新下单。');
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(charged()).toBe(1280);
    expect(sent()).toEqual([]);
  });
});

test('a buyer who has ordered every piece can order as many again', async () => {
  granted(sandbox.world.goods.get(GOODS.coins)).stock = 3;
  orderElsewhere(GOODS.coins, 3);
  const app = await openFilled(GOODS.coins);
  expectText('库存 3');
  await press('button', '增加购买数量');
  await confirm();
  await press('button', '取消并重新下单');
  await app.expectRoute('CashDesk');
  expect(sent()).toMatchObject([{ Count: 2 }]);
});

test('of two unpaid orders that hold the last pieces, only the one that the question names is paid or replaced', async () => {
  const listing = granted(sandbox.world.goods.get(GOODS.coins));
  listing.stock = 2;
  const app = await openFilled(GOODS.coins);
  await confirm();
  listing.price = 90;
  for (const role of ['慕容听雪', '慕容听雨']) {
    await act(async () => goBack());
    await act(async () => goBack());
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.coins, goodsVersion: 1 });
    await passTime(500);
    await press('checkbox', '同意用户服务协议');
    fill('收货角色', role);
    await confirm();
  }
  const [first, second] = sandbox.world.payments.all();
  recordProvider(first?.id ?? '', 'theirs');
  expectText('上一笔订单（¥90.00）还未支付。取消后，将按现在的内容（¥90.00）重新下单。');
  await press('button', '支付上一笔');
  expect(app.routes().at(-1)).toMatchObject({ name: 'CashDesk', params: { orderId: second?.id } });

  await act(async () => goBack());
  await confirm();
  await press('button', '取消并重新下单');
  await app.expectRoute('CashDesk');
  const { Unpaid, Cancelled } = OrderStatus;
  const statuses = sandbox.world.orders.all().map(({ status }) => status);
  expect(statuses.slice(0, 3)).toEqual([Unpaid, Cancelled, Unpaid]);
});

describe('a corrected order', () => {
  const [unpaid, cancelled] = [OrderStatus.Unpaid, OrderStatus.Cancelled];
  const statuses = () =>
    sandbox.world.orders
      .all()
      .slice(0, 2)
      .map(({ status }) => status);

  /** Orders an account, goes back, and orders it with another insurance. Nobody can order an account twice. */
  async function correct(before = async () => {}) {
    const app = await openFilled(GOODS.account);
    await press('checkbox', /^30天服务期/);
    await confirm();
    await before();
    await act(async () => goBack());
    await passTime(500);
    await press('checkbox', /^90天服务期/);
    await confirm();
    return app;
  }

  test('takes the place of the former, in one press, and is what the cashier asks for', async () => {
    const app = await correct();
    expectText('上一笔订单（¥1344.00）还未支付。取消后，将按现在的内容（¥1382.40）重新下单。');
    await press('button', '取消并重新下单');
    await app.expectRoute('CashDesk');
    expect(charged()).toBe(1382.4);
    expect(statuses()).toEqual([unpaid, cancelled]);
  });

  test('leaves the former as it is if the buyer wants to pay that', async () => {
    const app = await correct();
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(charged()).toBe(1344);
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test('leaves it payable though the service closes its first pay order while the question is open', async () => {
    const app = await correct();
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 1 });
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(charged()).toBe(1344);
    expect(sent()).toHaveLength(1);
  });

  test('takes over its red packet', async () => {
    await openFilled(GOODS.coins);
    await press('button', /^使用优惠/);
    await press('radio', /游戏币专享红包/);
    await confirm();
    await act(async () => goBack());
    await passTime(500);
    fill('收货角色', '慕容听雨');
    await confirm();
    await press('button', '取消并重新下单');
    expect(charged()).toBe(91.2);
    expect(sandbox.world.payments.all()).toHaveLength(2);
  });

  test('can have any count that the former leaves free once it has gone', async () => {
    await openFilled(GOODS.coins);
    fill('购买数量', '20');
    await confirm();
    expect(charged()).toBe(2000);
    await act(async () => goBack());
    await passTime(500);
    await press('button', '减少购买数量');
    expectTotal('1900.00');
    await confirm();
    await press('button', '取消并重新下单');
    expect(charged()).toBe(1900);
  });

  test('names what it costs by the count that the press has settled', async () => {
    await openFilled(GOODS.coins);
    fill('购买数量', '20');
    await confirm();
    await act(async () => goBack());
    await passTime(500);
    fireEvent(screen.getByLabelText('购买数量'), 'focus');
    fill('购买数量', '');
    await confirm();
    expect(screen.getByText(/将按现在的内容（¥100.00）重新下单/)).toBeOnTheScreen();
  });

  test.each(['says that nothing is paid', 'never answers'])(
    'waits while a provider %s, and goes out once the former is cancelled',
    async (answer) => {
      if (answer === 'never answers') sandbox.override(payResultApi.askProvider, { drop: true });
      const app = await correct(async () => {
        await press('radio', '花呗支付');
        await press('button', '立即支付');
      });
      expectText('上一笔订单可能正在支付');
      await press('button', '查看订单');
      await app.expectRoute('BuyerOrderDetial');
      await press('button', '取消订单');
      await press('button', '确定');
      await act(async () => goBack());
      await passTime(500);

      await confirm();
      await app.expectRoute('CashDesk');
      expect(charged()).toBe(1382.4);
    },
  );

  test('has no form left once the former is paid from its own page', async () => {
    const app = await correct(async () => {
      await press('radio', '花呗支付');
      await press('button', '立即支付');
    });
    await press('button', '查看订单');
    await press('button', '立即支付');
    await app.expectRoute('CashDesk');
    const { payments } = sandbox.world;
    payments.settle(granted(payments.all().at(-1)), 0);
    await passTime(500);
    await press('button', '立即支付');
    await passTime(10_000);
    expect(app.routeNames()).toEqual(['Tabbar', 'BuyerOrderDetial', 'OrderServiceChatDetail']);
  });

  test('has no form left once the order is paid from a page that was opened above the form', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    const [order] = sandbox.world.orders.all();
    await app.navigate('BuyerOrderDetial', { orderId: order?.id ?? '' });
    await press('button', '立即支付');
    await app.expectRoute('CashDesk');
    await passTime(500);
    await press('button', '立即支付');
    fill('支付密码', '258369');
    await press('button', '确定');
    await passTime(10_000);
    expect(app.routeNames()).not.toContain('OrdinaryOrderSure');
  });

  test('has no form left once a card has paid for the order, though the pay service does not answer', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await passTime(500);
    sandbox.hold(payResultApi.state);
    await press('radio', /^招商银行/);
    await press('button', '立即支付');
    fill('支付密码', '258369');
    await press('button', '确定');
    await passTime(500);
    expect(app.routeNames()).toEqual(['Tabbar', 'OrderServiceChatDetail']);
  });

  test('is paid by another pay order once the service has closed the first', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 1 });
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
    const [first, second] = sandbox.world.payments.all();
    expect(second?.businessId).toBe(first?.businessId);
    expect(app.routes().at(-1)?.params).toMatchObject({ orderId: second?.id });
  });

  test('takes the place of the former, though the service has closed the first pay order for it', async () => {
    await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await passTime(500);
    fill('购买数量', '20');
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 1 });
    await confirm();
    await press('button', '取消并重新下单');
    expect(sent()).toHaveLength(2);
    expect(statuses()).toEqual([unpaid, cancelled]);
  });

  test('takes its place as well when that happens while the question stands', async () => {
    await correct();
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 1 });
    await press('button', '取消并重新下单');
    expect(sent()).toHaveLength(2);
    expect(statuses()).toEqual([unpaid, cancelled]);
  });

  test('is paid by another pay order also when a provider was opened for it from its own page', async () => {
    const app = await openFilled(GOODS.coins);
    for (const _press of [1, 2]) {
      await confirm();
      await act(async () => goBack());
      await passTime(500);
    }
    const [order] = sandbox.world.orders.all();
    await app.navigate('BuyerOrderDetial', { orderId: order?.id ?? '' });
    await press('button', '立即支付');
    await passTime(500);
    await press('radio', '花呗支付');
    await press('button', '立即支付');
    for (const _page of ['CashDesk', 'BuyerOrderDetial']) await act(async () => goBack());
    await passTime(500);
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 1 });
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sandbox.world.payments.all()).toHaveLength(3);
    expect(app.routes().at(-1)?.params).toMatchObject({ orderId: sandbox.world.payments.all()[2]?.id });
  });

  test('is still known when the session ends before another pay order could be made for it', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    sandbox.override(payResultApi.state, { code: 1, message: '支付单已关闭', times: 2 });
    sandbox.override(payOrderApi.create, { code: ResultCode.ChildTokenExpired, times: 2 });
    await confirm();
    expect(app.routeNames()).not.toContain('CashDesk');
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
  });

  test('is still known after the login that the press has asked for', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await sandbox.act('revoke-session');
    await confirm();
    await app.expectRoute('Login');
    await act(async () => goBack());
    await sandbox.signIn('buyer');
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
  });

  test('stands beside that of an earlier form, as long as there is enough for both', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await act(async () => goBack());
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.coins, goodsVersion: 1 });
    await passTime(500);
    await press('checkbox', '同意用户服务协议');
    fill('收货角色', '慕容听雪');
    await confirm();
    await app.expectRoute('CashDesk');
    expect(statuses()).toEqual([unpaid, unpaid]);
  });

  test('can be as the former was, once that has been paid from its own page', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await act(async () => goBack());
    const [order] = sandbox.world.orders.all();
    await app.navigate('BuyerOrderDetial', { orderId: order?.id ?? '' });
    await press('button', '立即支付');
    await passTime(500);
    await press('button', '立即支付');
    fill('支付密码', '258369');
    await press('button', '确定');
    await passTime(10_000);
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.coins, goodsVersion: 1 });
    await passTime(500);
    await press('checkbox', '同意用户服务协议');
    fill('收货角色', '慕容听雪');
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(2);
  });

  test('is not placed while the pay service refuses to say anything about the former', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    const busy = { code: 1, message: '支付服务繁忙', times: 1 };
    sandbox.override(payResultApi.state, busy);
    sandbox.override(payOrderApi.create, busy);
    await confirm();
    expect(sent()).toHaveLength(1);
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
  });

  test('is not placed while no service says what the former pay order is for', async () => {
    sandbox.override(payResultApi.state, { code: 1, message: '支付服务繁忙' });
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    sandbox.override(ordersApi.list, { drop: true, times: 1 });
    await confirm();
    await app.expectRoute('OrdinaryOrderSure');
    expect(sent()).toHaveLength(1);
  });

  test('leaves the former payable while the pay service does not even say what it is for', async () => {
    sandbox.override(payResultApi.state, { code: 1, message: '支付服务繁忙' });
    const app = await correct();
    await press('button', '支付上一笔');
    await app.expectRoute('CashDesk');
    expect(sent()).toHaveLength(1);
  });

  test('does not cancel the former if a provider was opened for it in another tab while the question was open', async () => {
    await correct();
    recordProvider(sandbox.world.payments.all()[0]?.id ?? '', 'theirs');
    await press('button', '取消并重新下单');
    expectText('上一笔订单可能正在支付');
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test('shows no error about the former if cancelling it asks for a login', async () => {
    const app = await correct();
    sandbox.override(cancellationApi.cancel, { code: ResultCode.ChildTokenExpired, times: 2 });
    await press('button', '取消并重新下单');
    expect(screen.queryByText('上一笔订单未能取消')).toBeNull();
    await app.expectRoute('OrdinaryOrderSure');
  });

  test('says why the former cannot be cancelled, and keeps what was entered', async () => {
    sandbox.override(cancellationApi.cancel, { code: 1, message: '订单正在处理' });
    const app = await correct();
    await press('button', '取消并重新下单');
    expectText('订单正在处理。请在订单中处理后再提交，已填写的内容会保留。');
    await press('button', '查看订单');
    await app.expectRoute('BuyerOrderDetial');
    expect(sent()).toHaveLength(1);
    await act(async () => goBack());
    expect(screen.getByLabelText('收货角色')).toHaveDisplayValue('慕容听雪');
  });

  test('does not cancel the former when the goods are no longer what the buyer has seen', async () => {
    await correct(async () => {
      Object.assign(granted(sandbox.world.goods.get(GOODS.account)), { price: 1300, version: 2 });
    });
    await press('button', '取消并重新下单');
    expectText('单价由¥1280.00变为¥1300.00。商品信息发生变化，请核对后再提交订单');
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test.each([
    ['edited', { replacedBy: GOODS.coins }, '商品已被卖家编辑'],
    ['withdrawn', { state: ShopState.OffShelf }, '商品已下架'],
  ])('does not cancel the former when the goods have been %s', async (_, change, reason) => {
    await correct(async () => {
      Object.assign(granted(sandbox.world.goods.get(GOODS.account)), change);
    });
    await press('button', '取消并重新下单');
    expectText(reason);
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test('does not cancel the former when it is unknown whether the goods are still on sale', async () => {
    await correct();
    sandbox.override(shopDetailApi.get, { drop: true });
    await press('button', '取消并重新下单');
    expectText('请检查您的网络是否已经连接');
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test('does not cancel the former when others have left too few for it', async () => {
    await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await passTime(500);
    granted(sandbox.world.goods.get(GOODS.coins)).stock = 5;
    fill('购买数量', '20');
    await confirm();
    await press('button', '取消并重新下单');
    expectText('商品库存不足，请核对后再提交订单');
    expect(statuses()[0]).toBe(unpaid);
    expect(sent()).toHaveLength(1);
  });

  test('does not cancel the former when it could not be sent itself', async () => {
    const app = await openFilled(GOODS.coins);
    await confirm();
    await act(async () => goBack());
    await passTime(500);
    fill('收货角色', '慕容 听雪');
    await confirm();
    expectText('您的角色包含空格，无法购买');
    await app.expectRoute('OrdinaryOrderSure');
    expect(statuses()[0]).toBe(unpaid);
  });
});

test('a bid that the form has refused can be corrected and sent at once', async () => {
  await openFilled(GOODS.equipment, { isReduction: true });
  tap('button', /^确认订单/);
  await passTime(100);
  expectText('请输入您的出价');
  fill('您的出价', '230.5');
  await confirm();
  expect(charged()).toBe(230.5);
});

test('a bid above the range, confirmed at once, is replaced in its field and not sent', async () => {
  await openFilled(GOODS.equipment, { isReduction: true });
  fill('您的出价', '300');
  await confirm();
  expectText('您的出价不在价格范围内');
  expect(screen.getByLabelText('您的出价')).toHaveDisplayValue('267.99');
  expect(sandbox.calls(createOrderApi.bid)).toEqual([]);
});

test.each([
  ['an order', 'paid', OrderStatus.Paid],
  ['an order', 'cancelled', OrderStatus.Cancelled],
  ['a bid', 'paid', PriceReductionStatus.AwaitingSeller],
  ['a bid', 'cancelled', PriceReductionStatus.Failed],
])('%s that was %s from its list meanwhile is not offered for payment', async (what, fate, status) => {
  const { app } = await orderUnpaid(what === 'a bid');
  const { orders, bids, payments } = sandbox.world;
  const id = payments.all()[0]?.businessId;
  Object.assign(granted(orders.get(id) ?? bids.all().find((bid) => bid.id === id)), { status });

  await confirm();
  expect(payments.all()).toHaveLength(fate === 'paid' ? 1 : 2);
  expect(app.routeNames()).toEqual(
    fate === 'paid' ? ['Tabbar'] : ['Tabbar', 'OrdinaryOrderSure', 'CashDesk'],
  );
});

test('an order without a pay order is not offered for payment once it has been paid from its list', async () => {
  const app = await openFilled(GOODS.equipment);
  sandbox.override(payOrderApi.create, { code: 1, message: '支付服务繁忙', times: 1 });
  await confirm();
  await app.expectRoute('OrdinaryOrderSure');
  const [order] = sandbox.world.orders.all();
  granted(order).status = OrderStatus.Paid;

  await confirm();
  expect(app.routeNames()).toEqual(['Tabbar']);
  expect(sent()).toHaveLength(1);
});

test('what is chosen while the count lies open is about the corrected count, and outlasts the leaving', async () => {
  await openFilled(GOODS.coins);
  fireEvent(screen.getByLabelText('购买数量'), 'focus');
  fill('购买数量', '1,000');
  await press('checkbox', /^30天服务期/);
  await press('switch', '客服代收');
  fireEvent(screen.getByLabelText('购买数量'), 'blur');
  await passTime(500);
  expectTotal('2130.00');

  for (const field of ['游戏账号', '游戏密码', '收货角色']) fill(field, 'tingxue');
  await confirm();
  expect(sent()).toMatchObject([{ Count: 20, InsuranceId: 'bx-30', CollType: 1 }]);
  expect(charged()).toBe(2130);
});

test('another count takes along what was chosen for the former, says so, and asks for the form in use', async () => {
  await open(GOODS.coins);
  await press('switch', '客服代收');
  for (const field of ['游戏账号', '游戏密码', '收货角色']) fill(field, 'tingxue');
  await press('checkbox', /^30天服务期/);
  fill('购买数量', '2');
  expectText('客服代收已关闭，如需代收请重新开启');
  expectText('交易安全险已取消，如需投保请重新选择');
  expectTotal('200.00');
  await confirm();
  expectText('收货角色未正确填写');
  expect(sent()).toEqual([]);
});

test('goods that were edited meanwhile are ordered as they are by now, once the buyer has read of it', async () => {
  await openFilled(GOODS.coins);
  await press('button', '增加购买数量');
  Object.assign(granted(sandbox.world.goods.get(GOODS.coins)), { price: 120, version: 2 });
  await confirm();
  expectText('单价由¥100.00变为¥120.00。商品信息发生变化，请核对后再提交订单');
  await press('button', '我知道了');
  expect(screen.queryByText('请注意')).toBeNull();

  expectTotal('240.00');
  await confirm();
  expect(sent()).toMatchObject([{ GoodsVersion: 1 }, { GoodsVersion: 2, Count: 2 }]);
  expect(charged()).toBe(240);
});

test('a count that the stock no longer allows is brought down to it', async () => {
  await openFilled(GOODS.coins);
  fill('购买数量', '9');
  granted(sandbox.world.goods.get(GOODS.coins)).stock = 4;
  await confirm();
  expectText('商品库存不足');
  expectTotal('400.00');
});

test('an account is not ordered before it is known whether insurance must be asked about', async () => {
  const release = sandbox.hold(insuranceApi.premiumRules);
  await openFilled(GOODS.account);
  expect(screen.getByRole('button', { name: /^确认订单/ })).toBeBusy();
  release();
  await passTime(500);
  await confirm();
  expectText('请选择交易安全险');
  expect(sent()).toEqual([]);
});

test('a count that makes the order insurable brings the question, though the goods cannot be read again', async () => {
  sandbox.override(insuranceApi.premiumRules, { data: [{ Exists: true, LowestAmount: 150 }] });
  await openFilled(GOODS.coins);
  expect(screen.queryByRole('checkbox', { name: /^30天服务期/ })).toBeNull();
  sandbox.override(easyDetailApi.list, { drop: true, times: 1 });
  await press('button', '增加购买数量');
  await passTime(500);
  expect(screen.getByRole('checkbox', { name: /^30天服务期/ })).toBeOnTheScreen();
});

test('a refresh resets at once, and its late answer neither wipes a newer choice nor brings back older packets', async () => {
  await openFilled(GOODS.coins);
  await press('switch', '客服代收');
  await press('checkbox', /^30天服务期/);
  expectTotal('106.50');

  const releaseOvertaken = sandbox.hold(easyDetailApi.list);
  await press('button', '增加购买数量');
  expectTotal('200.00');
  const releasePackets = sandbox.hold(orderRedPacketsApi.usable);
  await press('button', '增加购买数量');
  const releaseLatest = sandbox.hold(easyDetailApi.list);
  await press('button', '减少购买数量');
  await press('checkbox', /^90天服务期/);
  for (const release of [releaseLatest, releaseOvertaken, releasePackets]) {
    release();
    await settle();
  }

  expectTotal('216.00');
  expectText('可选红包，最高可减8.8元');
  await confirm();
  expect(charged()).toBe(216);
});

test('a red packet that the typed count no longer reaches is neither shown nor sent', async () => {
  await openFilled(GOODS.coins);
  await press('button', '增加购买数量');
  await press('button', '增加购买数量');
  await press('button', /^使用优惠/);
  await press('radio', /会员日红包/);
  expectTotal('280.00');
  fill('购买数量', '1');
  expectTotal('100.00');
  await confirm();

  expect(sent()).toMatchObject([{ Count: 1, RedPacketId: '' }]);
  expect(charged()).toBe(100);
});

test('a red packet stays with the form whose order holds it, goes with a refusal, and is put back once it is free', async () => {
  const app = await openFilled(GOODS.coins);
  await press('button', /^使用优惠/);
  await press('radio', /游戏币专享红包/);
  fireEvent(screen.getByLabelText('购买数量'), 'focus');
  fill('购买数量', '1');
  for (const _ of ['ordered', 'pressed again unchanged']) {
    await confirm();
    await app.expectRoute('CashDesk');
    fireEvent(screen.getByLabelText('购买数量', { includeHiddenElements: true }), 'blur');
    act(goBack);
    await passTime(500);
    expectTotal('91.20');
  }
  expect(sent()).toHaveLength(1);

  // The order is cancelled, and the red packet is now used by another one.
  granted(sandbox.world.orders.all()[0]).status = OrderStatus.Cancelled;
  await confirm();
  expectText('红包不可用');
  expectTotal('100.00');

  const packets = sandbox.world.redPackets.of(sandbox.world.users.named('buyer'));
  const { RedPacketId } = sent()[0] as CreateOrderRequest;
  granted(packets.find(({ id }) => id === RedPacketId)).isUsed = false;
  act(() => appEvents.emit('orderChanged', {}));
  await passTime(500);
  expectTotal('91.20');
});

test('a press on an emptied count orders one piece, with the red packet that was chosen for it', async () => {
  await openFilled(GOODS.coins);
  await press('button', /^使用优惠/);
  await press('radio', /^¥\s*8\.8/);
  fill('购买数量', '');
  await confirm();

  expect(charged()).toBe(91.2);
});

test('an order does not go out without the saved phone that failed to load', async () => {
  sandbox.override(userContactApi.get, { code: 1, message: '联系方式加载失败', times: 1 });
  await openFilled(GOODS.coins);
  await confirm();
  expectText('您的联系电话有误');
  await confirm();

  expect(sent()).toMatchObject([
    { ContactFormValues: [{ FldValue: sandbox.world.users.named('buyer').phone }] },
  ]);
});

test('nothing is ordered before the form in use has answered, and the press asks again', async () => {
  await openFilled(GOODS.coins);
  sandbox.override(generalFormApi.get, { code: 1, message: '表单加载失败', times: 1 });
  await press('switch', '客服代收');
  await confirm();

  expect(sent()).toEqual([]);
  fill('游戏账号', 'ting xue');
  fill('游戏密码', 'secret');
  fill('收货角色', '慕容 听雪');
  await confirm();
  expectText('账号文本未正确填写');
  expectText('您的角色包含空格，无法购买');
  expect(sent()).toEqual([]);
});

test('until all has come there is no price, and the button waits', async () => {
  const release = sandbox.hold(generalFormApi.get);
  const releaseGoods = sandbox.hold(easyDetailApi.list);
  const releaseSeller = sandbox.hold(sellerShopApi.info);
  await open(GOODS.coins);
  expect(screen.getByRole('button', { name: '确认订单' })).toBeBusy();
  expect(screen.queryByText(/成交率/)).toBeNull();

  for (const answer of [releaseGoods, releaseSeller]) answer();
  await passTime(500);
  expect(screen.getByText(/成交率/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '确认订单 ¥100.00' })).toBeBusy();
  release();
  await passTime(500);
  expect(screen.getByRole('button', { name: '确认订单 ¥100.00' })).not.toBeBusy();
});

test('an order waits for the form of a value-added service, and asks again for one that failed', async () => {
  await openFilled(GOODS.account);
  sandbox.override(generalFormApi.get, { code: 1, message: '表单加载失败', times: 1 });
  await press('switch', '专人陪同验号');
  const release = sandbox.hold(generalFormApi.get);
  await confirm();
  expect(screen.getByRole('button', { name: /^确认订单/ })).toBeBusy();
  release();
  await passTime(500);
  expect(sent()).toEqual([]);

  fill('角色等级', '60');
  await press('checkbox', /^30天服务期/);
  await confirm();
  const level = expect.objectContaining({ FldValue: '60' });
  expect(sent()).toMatchObject([{ AddedServices: [{ FormValues: expect.arrayContaining([level]) }] }]);
});

test('a sheet that is open for other coins shows and orders those that were pressed last', async () => {
  const app = await renderApp({ account: 'buyer' });
  const buy = (shopNumber: string, goodsVersion = 1) =>
    act(async () => navigateTo('OrdinaryOrderSureModal', { shopNumber, goodsVersion }));
  await buy(GOODS.coins);
  await passTime(500);
  await app.navigate('CdkExchange');
  await buy(GOODS.sellerCoins);
  await passTime(500);
  const { title = '', price = 0 } = sandbox.world.goods.get(GOODS.sellerCoins) ?? {};
  expectText(title);
  expectTotal(price.toFixed(2));

  // A list opens the same coins again, with their new price.
  fill('收货角色', '慕容听雪');
  Object.assign(granted(sandbox.world.goods.get(GOODS.sellerCoins)), { price: 66, version: 2 });
  await app.navigate('CdkExchange');
  await buy(GOODS.sellerCoins, 2);
  await passTime(500);
  expect(screen.queryByText('请注意')).toBeNull();
  await press('checkbox', '同意用户服务协议');
  await press('button', '确认订单 ¥66.00');
  expect(sent()).toMatchObject([{ ShopId: GOODS.sellerCoins, GoodsVersion: 2 }]);
});

test('an account asks about insurance at its card, which tells how to go without', async () => {
  await openFilled(GOODS.account);
  await confirm();
  expectText('请选择交易安全险');
  expectText('请选择');

  expectText('投保自愿：点选方案即投保，再次点击即不投保。');
  await press('checkbox', /^30天服务期/);
  expect(screen.queryByText('请选择')).toBeNull();
  await press('checkbox', /^30天服务期/);
  expectText('已选择不投保');
  // A press that was stopped by a missing answer does not block the next one.
  await press('checkbox', '同意用户服务协议');
  await press('button', /^确认订单/);
  expectText('请勾选《用户服务协议》');
  await press('checkbox', '同意用户服务协议');
  await press('button', /^确认订单/);
  expect(sent()).toMatchObject([{ InsuranceId: '不购买' }]);
});

test('a bid is not sent while the total holds the transfer fee of another amount', async () => {
  await openFilled(GOODS.account, { isReduction: true });
  await press('switch', '是否过户');
  fill('换绑手机号', '13900001111');
  await press('checkbox', /^30天服务期/);
  await confirm();
  expectText('请输入您的出价');

  sandbox.override(feesApi.fee, { code: 1, message: '费用查询失败', times: 1 });
  fill('您的出价', '1100');
  await passTime(500);
  await press('checkbox', /^30天服务期/);
  expectTotal('1167.80');
  await confirm();
  expect(sandbox.calls(createOrderApi.bid)).toEqual([]);

  expectTotal('1166.00');
  await confirm();
  expect(sandbox.calls(createOrderApi.bid)).toMatchObject([{ body: { NeedPrice: '1100', OverDay: 30 } }]);
  expect(charged()).toBe(1166);
});

test('an account that can no longer be transferred is ordered without that', async () => {
  await openFilled(GOODS.account);
  await press('switch', '是否过户');
  fill('换绑手机号', '13900001111');
  await press('checkbox', /^30天服务期/);
  granted(sandbox.world.goods.get(GOODS.account)).guarantees = [];
  sandbox.override(createOrderApi.common, { code: 1, message: '商品不支持过户', times: 1 });
  await confirm();
  expect(screen.queryByRole('switch', { name: '是否过户' })).toBeNull();
  await confirm();
  expect(sent()).toMatchObject([{ IsTransferAccount: true }, { IsTransferAccount: false }]);
});

test('a transfer costs nothing that the service has not named', async () => {
  sandbox.override(feesApi.fee, { code: 1, message: '费用查询失败', times: 1 });
  await open(GOODS.account);
  expect(screen.queryByText(/^过户[\d.]+元$/)).toBeNull();
  await leaveAndReturn();
  expectText('过户12.8元');
});

test('the transfer fee follows a price that the seller changes while the buyer bids', async () => {
  await openFilled(GOODS.account, { isReduction: true });
  await press('switch', '是否过户');
  granted(sandbox.world.goods.get(GOODS.account)).price = 1000;
  fill('您的出价', '1100');
  await passTime(1000);
  expect(screen.getByRole('button', { name: /^确认订单/ })).not.toBeBusy();
});

test.each([
  ['订单', createOrderApi.common, false, 'GoodsBuyListController'],
  ['求降价', createOrderApi.bid, true, 'BuyerPriceReductionContainer'],
] as const)(
  'after a lost answer another %s is made only if the buyer says so, or has looked',
  async (what, create, isReduction, list) => {
    const app = await renderApp({ account: 'buyer' });
    async function fillAnew() {
      await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.equipment, goodsVersion: 1, isReduction });
      await passTime(500);
      await press('checkbox', '同意用户服务协议');
      fill('收货角色', '慕容听雪');
      if (isReduction) fill('您的出价', '230.5');
    }
    sandbox.override(create, { loseAnswer: true, times: 2 });
    await fillAnew();
    await confirm();
    await act(async () => goBack());
    await fillAnew();
    await confirm();
    await press('button', '重新提交');
    await confirm();
    expectText(`${what}可能已经提交`);
    await press('button', `查看${what}`);
    await app.expectRoute(list);
    expect(sandbox.calls(create)).toHaveLength(2);

    await act(async () => goBack());
    await act(async () => goBack());
    await fillAnew();
    await confirm();
    await app.expectRoute('CashDesk');
    expect(sandbox.calls(create)).toHaveLength(3);
  },
);

test('neither a card that did not load nor a contact form without fields stands in the way', async () => {
  sandbox.override(insuranceApi.configurations, { code: 1, message: '保险配置加载失败' });
  sandbox.override(generalFormApi.get, { data: [] });
  await open(GOODS.account);
  await confirm();

  expect(sent()).toMatchObject([{ FormValues: [] }]);
  expect(sent()[0]).toHaveProperty('ContactFormValues', [{}]);
});

test('goods that failed to load are asked for again by the press', async () => {
  sandbox.override(easyDetailApi.list, { code: 1, message: '商品加载失败', times: 1 });
  await open(GOODS.ownFormCoins);
  await confirm();

  expect(sent()).toEqual([]);
  expect(screen.getByLabelText('确认收货角色')).toBeOnTheScreen();
  expect(screen.queryByText('客服代收')).toBeNull();
});

test('the count has its limits, and so has collection on behalf', async () => {
  sandbox.override(feesApi.collectionRule, { data: { MoneyLimit: 20, SxfType: 1, SxfMoney: 5 } });
  const releaseRule = sandbox.hold(feesApi.collectionRule);
  await openFilled(GOODS.autoSendCoins);
  await press('button', '减少购买数量');
  expectText('最少购买1件哦');
  fill('购买数量', '999');
  await press('button', '增加购买数量');
  expectText('库存只有这么多了呢');
  await confirm();
  expectText('单次最大可购买数量150');

  releaseRule();
  await settle();
  fill('购买数量', '');
  fireEvent(screen.getByLabelText('购买数量'), 'blur');
  await press('switch', '客服代收');
  expectText('订单金额小于20.00元不能选择代收货物');
  expectTotal('10.00');
});

test('the room number is tested before the missing rows', async () => {
  await open(GOODS.roomEquipment);
  fill('房间号', 'aAa');
  await confirm();

  expectText('房间号过于简单，请重新输入');
  expect(screen.queryByText('收货角色未正确填写')).toBeNull();
});

test('a freeze without a readable message shows nothing', async () => {
  await openFilled(GOODS.sellerCoins);
  sandbox.override(createOrderApi.common, { code: BUYING_FROZEN, message: '已冻结' });
  await confirm();

  expect(sent()).toMatchObject([{ FormType: 52 }]);
  expect(screen.queryByText(/冻结/)).toBeNull();
});

test.each(['收货角色', '购买数量'])(
  'a keystroke in %s leaves the other rows of the form alone',
  async (label) => {
    await open(GOODS.crossServerCoins);
    // If this row were drawn again, its field would get a new handler.
    const handler = () => screen.getByLabelText('游戏账号').props.onChangeText;
    const before = handler();
    fill(label, '2');

    expect(screen.getByLabelText(label)).toHaveDisplayValue('2');
    expect(handler()).toBe(before);
  },
);

test('the bar makes room for the keyboard on iOS alone', async () => {
  await open(GOODS.coins);
  await openKeyboard();
  expect(screen.queryAllByRole('button', { name: /^确认订单/ })).toHaveLength(Platform.OS === 'ios' ? 0 : 1);
});
