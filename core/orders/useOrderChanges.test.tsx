import { act, screen, userEvent } from '@testing-library/react-native';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import { chatApi } from '#/core/api/imservice/chat';
import { sessionApi } from '#/core/api/login/session';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { pointsApi } from '#/core/api/point/points';
import { appEvents, type OrderChange } from '#/core/events/appEvents';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { LoginTool } from '#/core/session/LoginTool';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { stageOrder } from '#/sandbox/world/orders/staging';
import { run } from '#/testing/hub';
import { orderChatParams } from '#/testing/orderChat';
import { agree, press as choose, fill as enter } from '#/testing/orderConfirm';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import type { RouteName, RouteParams } from '#/testing/routes';
import { sandbox } from '#/testing/sandbox';
import { fill, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

beforeEach(() => void jest.useFakeTimers());

/** The account "newcomer" has no orders but these. */
const buys = (status: OrderStatus) =>
  stageOrder({ buyer: 'newcomer', dealType: OrderDealType.SellerDirectWithProof, status }, sandbox.world).id;

const advance = (order: string, status: OrderStatus) =>
  run(() => sandbox.act('advance-order', { order, status: String(status) }));

async function open<Name extends RouteName>(route: Name, params?: RouteParams[Name]) {
  await renderApp({ account: 'newcomer', route, params });
  await passTime(200);
}

const STATES = ['正在发货', '客服介入', '部分完成'];

describe('what others do to an order', () => {
  test.each([
    ['GoodsBuyListController', undefined, STATES],
    ['GoodsBuyListNew', undefined, STATES],
    ['GoodsBuySearchList', undefined, STATES],
    ['BuyerOrderDetial', (orderId: string) => ({ orderId }), ['申请取消', '确认收货', '申请售后']],
    [
      'OrderServiceChatDetail',
      (orderId: string) => orderChatParams(orderId, 'buyer', sandbox.world),
      ['订单详情', '确认收货', '申请售后'],
    ],
    ['OrderChatListContainer', undefined, STATES],
    ['Message', undefined, STATES],
  ] as const)('shows in %s at once, and once it is next in front', async (route, paramsOf, texts) => {
    const order = buys(OrderStatus.Shipping);
    await sandbox.act('say-in-order-chat', { order, text: '在吗' });
    await open(route, paramsOf?.(order));
    if (route === 'GoodsBuySearchList') {
      await userEvent.type(screen.getByLabelText('搜索内容'), order);
      await touch('搜索');
    }
    expect(screen.getByText(texts[0])).toBeOnTheScreen();

    await advance(order, OrderStatus.ServiceIntervening);
    await passTime(500);
    expect(screen.getByText(texts[1])).toBeOnTheScreen();

    act(() => pushScreen('CdkExchange'));
    await run(() => sandbox.act('complete-in-part', { order }));
    await passTime(500);
    act(goBack);
    await passTime(500);
    expect(screen.getByText(texts[2])).toBeOnTheScreen();
  });

  test.each([
    ['AfterOrderChatList', undefined],
    ['AfterOrderDetail', { orderID: ORDERS.afterSaleOpen, afterID: CASES.open }],
  ] as const)('shows in %s when an after-sale case ends', async (route, params) => {
    await renderApp({ account: 'buyer', route, params });
    await passTime(500);
    expect(screen.getByText('等待处理')).toBeOnTheScreen();
    await run(() => sandbox.act('resolve-case', { case: CASES.open }));
    await passTime(500);
    expect(screen.queryByText('等待处理')).toBeNull();
    expect(screen.getAllByText('处理成功')).not.toHaveLength(0);
  });

  test("moves on the counts of Mine, and the seller's money with them", async () => {
    const order = buys(OrderStatus.Shipped);
    await open('Mine');
    expect(screen.getByRole('button', { name: '已发货 1' })).toBeOnTheScreen();
    await run(() => sandbox.act('complete-order', { order }));
    await passTime(500);
    expect(screen.queryByRole('button', { name: '已发货 1' })).toBeNull();
  });

  test('shows after the app was away, though nobody could tell of it then', async () => {
    const order = buys(OrderStatus.Shipping);
    await open('GoodsBuyListController');
    await setAppState('background');
    await run(() => sandbox.act('complete-in-part', { order }));
    await setAppState('active');
    await passTime(500);
    expect(screen.getByText('部分完成')).toBeOnTheScreen();
  });
});

describe('without a connection to the hub', () => {
  test.each([
    ['the connection drops', undefined, 0],
    // The push hub asks for a user token as well.
    ['no user token comes', userTokenApi.userToken, 3],
    ['no chat token comes', chatApi.chatToken, 2],
    ['the session cannot be looked up', sessionApi.isLoginByRefreshToken, 9],
  ] as const)('%s, and what others do shows before long, without a message', async (_, failing, times) => {
    const order = buys(OrderStatus.Shipping);
    if (failing) sandbox.override(failing, { drop: true, times });
    await open('GoodsBuyListController');
    if (!failing) await run(() => sandbox.act('drop-connection', { account: 'newcomer', hub: 'im' }));
    await run(() => sandbox.act('complete-in-part', { order }));
    await passTime(5000);
    expect(screen.getByText('正在发货')).toBeOnTheScreen();
    for (let retries = 0; retries < 2; retries++) {
      await passTime(8000);
      expect(shownToasts()).toEqual([]);
    }
    expect(screen.getByText('部分完成')).toBeOnTheScreen();
  });

  test('nothing is tried from the background or without a session', async () => {
    sandbox.override(chatApi.chatToken, { code: 1, message: '服务繁忙' });
    await open('GoodsBuyListController');
    const tries = async () => {
      const before = sandbox.calls(chatApi.chatToken).length;
      await passTime(60_000);
      return sandbox.calls(chatApi.chatToken).length - before;
    };
    expect(await tries()).toBe(6);
    await setAppState('background');
    expect(await tries()).toBe(0);
    await setAppState('active');
    await run(LoginTool.logoutAccount);
    await run(() => appEvents.emit('UserLoginOutSuccessNoti'));
    expect(await tries()).toBe(0);
  });
});

describe('a reload after a change', () => {
  test.each([
    ['GoodsBuyListController', undefined, ordersApi.list, STATES],
    ['BuyerOrderDetial', (orderId: string) => ({ orderId }), ordersApi.detail, ['申请取消', '确认收货']],
    [
      'OrderServiceChatDetail',
      (orderId: string) => orderChatParams(orderId, 'buyer', sandbox.world),
      ordersApi.detail,
      ['订单详情', '确认收货'],
    ],
  ] as const)('is repeated silently in %s until it is answered', async (route, paramsOf, api, texts) => {
    const order = buys(OrderStatus.Shipping);
    await open(route, paramsOf?.(order));
    await passTime(1000);
    sandbox.override(api, { drop: true, times: 2 });
    await advance(order, OrderStatus.ServiceIntervening);
    await passTime(1000);
    expect(screen.getByText(texts[0])).toBeOnTheScreen();
    await passTime(22_000);
    expect(screen.getByText(texts[1])).toBeOnTheScreen();
    expect(shownToasts()).toEqual([]);
  });

  test.each([
    ['Mine', pointsApi.balance],
    ['BuyerOrderDetial', ordersApi.detail],
  ] as const)('is not repeated in %s once a service has refused it', async (route, api) => {
    const orderId = buys(OrderStatus.Shipping);
    await open(route, route === 'Mine' ? undefined : { orderId });
    await passTime(1000);
    const asksWithin20s = async (fault: { drop?: true; code?: number; data?: null }) => {
      sandbox.override(api, fault);
      act(() => appEvents.emit('orderChanged', { isNotice: true }));
      await passTime(1000);
      const before = sandbox.calls(api).length;
      await passTime(20_000);
      return sandbox.calls(api).length - before;
    };
    expect(await asksWithin20s({ drop: true })).toBe(2);
    expect(await asksWithin20s({ code: 1 })).toBe(0);
    expect(await asksWithin20s({ data: null })).toBe(0);
  });

  test('is started again by an action of the user, but not by further notices', async () => {
    await open('MyWallet');
    const before = sandbox.calls(fundInfoApi.base).length;
    const release = sandbox.hold(fundInfoApi.base);
    const looksAfter = async (news: OrderChange) => {
      act(() => appEvents.emit('orderChanged', news));
      await passTime(200);
      return sandbox.calls(fundInfoApi.base).length - before;
    };
    expect([await looksAfter({ isNotice: true }), await looksAfter({ isNotice: true })]).toEqual([1, 1]);
    expect(await looksAfter({})).toBe(2);
    release();
    await passTime(200);
    expect(await looksAfter({ isNotice: true })).toBe(3);
  });

  test('happens only once in an open order if it is answered', async () => {
    const order = buys(OrderStatus.Shipping);
    await open('BuyerOrderDetial', { orderId: order });
    await passTime(1000);
    const before = sandbox.calls(ordersApi.detail).length;
    await advance(order, OrderStatus.ServiceIntervening);
    await passTime(1000);
    expect(screen.getByText('确认收货')).toBeOnTheScreen();
    expect(sandbox.calls(ordersApi.detail).length - before).toBe(1);
  });
});

test('a change without a notice shows once the list is back in front', async () => {
  await open('GoodsBuyListController');
  await run(() => sandbox.act('silence-connection', { account: 'newcomer', hub: 'im' }));
  act(() => pushScreen('CdkExchange'));
  const order = buys(OrderStatus.Shipping);
  await passTime(500);
  act(goBack);
  await passTime(500);
  expect(screen.getByTestId(`order-${order}`)).toBeOnTheScreen();
});

describe('what is done here', () => {
  /**
   * Opens the chat of an order above the list of orders. The chat gets no connection to the hub, so only the chat
   * itself can announce what follows.
   */
  async function openAboveList(party: 'buyer' | 'seller', order: string) {
    const route = party === 'buyer' ? 'GoodsBuyListController' : 'GoodsSaleListController';
    const app = await renderApp({ account: party, route });
    await app.navigate('OrderServiceChatDetail', orderChatParams(order, party, sandbox.world));
    await passTime(500);
    await run(() => sandbox.act('silence-connection', { account: party, hub: 'im' }));
  }

  const answerRequest = async () => {
    await touch('同意取消');
    fill('图形验证码', sandbox.world.imageCodes.latest() ?? '');
    await touch('确认');
  };
  const confirmReceipt = async () => {
    await touch('确认收货');
    fill('支付密码', '258369');
    await touch('同意打款给卖家', 'checkbox');
    await userEvent.press(granted(screen.getAllByRole('button', { name: '确认收货' }).at(-1)));
    await settle();
  };

  const payTooLate = async () => {
    await sandbox.act('buyer-pays', { order: ORDERS.unpaid });
    await touch('立即支付');
  };

  test.each([
    ['an agreement', 'seller', ORDERS.cancelRequested, answerRequest, '交易取消'],
    ['a call for customer service', 'seller', ORDERS.cancelRequested, () => touch('客服介入'), '客服介入'],
    ['a receipt', 'buyer', ORDERS.shipped, confirmReceipt, '交易成功'],
    ['a payment that comes too late', 'buyer', ORDERS.unpaid, payTooLate, '支付成功'],
  ] as const)('%s in the chat shows in the list beneath', async (_, party, order, perform, state) => {
    await openAboveList(party, order);
    await perform();
    await passTime(4000);
    act(goBack);
    await passTime(500);
    expect(screen.getByTestId(`order-${order}`)).toHaveTextContent(new RegExp(state));
  });
});

type RenderedApp = Awaited<ReturnType<typeof renderApp>>;

describe('an order that is made here', () => {
  const buy = async (app: RenderedApp) => {
    await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.coins, goodsVersion: 1 });
    await passTime(2500);
    await agree();
    enter({ 收货角色: '慕容听雪' });
    await choose('button', /^确认订单/);
    await app.expectRoute('CashDesk');
    act(goBack);
  };
  const sell = async (app: RenderedApp) => {
    const goodsInfo = { ShopNumber: OFFERS.receiving } as ReceiveOffer;
    await app.navigate('ShippingOrderSureNewModal', { goodsInfo, goodsNum: '' });
    await passTime(500);
    await agree();
    enter({ 出货角色名称: '剑客', 角色所在地图: '主城' });
    await choose('radio', '邮寄交易');
    await choose('radio', '主城仓库');
    await choose('button', /^确认出货/);
    await app.expectRoute('BuyerOrderDetial');
    act(goBack);
  };

  test.each([
    ['a purchase, though unpaid,', 'GoodsBuyListController', buy],
    ['a sale to a merchant', 'GoodsSaleListController', sell],
  ] as const)('%s shows in the list beneath', async (_, list, make) => {
    const app = await renderApp({ account: 'buyer', route: list });
    await run(() => sandbox.act('silence-connection', { account: 'buyer', hub: 'im' }));
    await make(app);
    act(goBack);
    await passTime(500);
    expect(screen.getByTestId(`order-${sandbox.world.orders.all()[0]?.id}`)).toBeOnTheScreen();
  });
});

test('what is announced together counts as one, and not at all for a screen of another order', async () => {
  const [paid, other] = [buys(OrderStatus.Unpaid), buys(OrderStatus.Paid)];
  await open('BuyerOrderDetial', { orderId: other });
  act(() => pushScreen('GoodsBuyListController'));
  await settle();
  // In the first days of a year, a list goes on to the year before.
  const thisYear = String(new Date().getFullYear());
  const lists = () =>
    sandbox.calls(ordersApi.list).filter(({ query }) => query.QueryYear === thisYear).length;
  const [listed, looked] = [lists(), sandbox.calls(ordersApi.progress).length];

  await run(() => sandbox.act('buyer-pays', { order: paid }));
  act(() => {
    appEvents.emit('PayOrderCharged', 'P1');
    appEvents.emit('orderChanged', { orderId: paid });
  });
  await passTime(500);
  expect(lists() - listed).toBe(1);
  act(goBack);
  await passTime(500);
  expect(sandbox.calls(ordersApi.progress).length - looked).toBe(0);
});
