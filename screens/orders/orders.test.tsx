import { act, fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { ordersApi } from '#/core/api/order/orders';
import { MineUserInfoKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { stageOrder } from '#/sandbox/world/orders/staging';
import { leaveAndReturn, pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, press, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const THIS_YEAR = new Date().getFullYear();

beforeEach(() => void jest.useFakeTimers());

/** The account "newcomer" has no orders but these. */
const buys = (dealType: OrderDealType, status: OrderStatus, serviceScreenshots = 0) =>
  stageOrder({ buyer: 'newcomer', dealType, status, serviceScreenshots }, sandbox.world).id;

type ListRoute = 'GoodsBuyListController' | 'GoodsBuyListNew' | 'GoodsBuySearchList';

const open = (route: ListRoute = 'GoodsBuyListController', account = 'newcomer', floor = THIS_YEAR) =>
  renderApp({ account, route, storage: { [MineUserInfoKey]: JSON.stringify({ RegeditTime: floor }) } });

const listings = () => sandbox.calls(ordersApi.list).map(({ query }) => query);
/** The requests for this year, one for each batch of rows. Early in January, a batch also requests last year. */
const batches = () => listings().filter(({ QueryYear }) => QueryYear === String(THIS_YEAR));
const row = (id: string) => screen.queryByTestId(`order-${id}`);

async function pressOn(id: string, name: string | RegExp) {
  await userEvent.press(within(screen.getByTestId(`order-${id}`)).getByRole('button', { name }));
  await settle();
}

async function flingToEnd() {
  const [anyRow] = screen.getAllByTestId(/^order-/);
  if (!anyRow) return;
  fireEvent(anyRow, 'momentumScrollBegin');
  fireEvent(anyRow, 'endReached');
  await settle();
}

async function report() {
  act(() => appEvents.emit('orderChanged', {}));
  await passTime(250);
}

describe('paging', () => {
  test('a batch that fails is requested again, and the last year is that of the registration', async () => {
    await open('GoodsBuyListController', 'email-only', THIS_YEAR - 3);
    sandbox.override(ordersApi.list, { code: 1, message: '查询过于频繁', times: 1 });
    await flingToEnd();

    for (let fling = 0; fling < 3; fling++) await flingToEnd();
    const asked = listings().map(
      ({ QueryYear, PageIndex }) => `${THIS_YEAR - Number(QueryYear)}:${PageIndex}`,
    );
    expect(asked).toEqual(['0:1', '1:1', '2:1', '2:2', '2:2', '2:3', '3:1']);
    expect(screen.getByText('没有更多了')).toBeOnTheScreen();
  });

  test('the newer orders show without a year that fails, which is retried on the next return', async () => {
    const newest = { buyer: 'email-only', dealType: OrderDealType.Account, status: OrderStatus.Paid };
    const { id } = stageOrder(newest, sandbox.world);
    sandbox.override(ordersApi.list, { delayMs: 0, times: 1 });
    sandbox.override(ordersApi.list, { code: 1, message: '查询过于频繁', times: 1 });
    await open('GoodsBuyListController', 'email-only', THIS_YEAR - 3);
    expect(row(id)).toBeOnTheScreen();
    const years = () => listings().map(({ QueryYear }) => THIS_YEAR - Number(QueryYear));
    expect(years()).toEqual([0, 1]);
    await leaveAndReturn();
    expect(years().slice(0, 4)).toEqual([0, 1, 0, 1]);
  });

  test('a filtered list requests its older years all at once', async () => {
    await open('GoodsBuyListController', 'email-only', THIS_YEAR - 3);
    const before = listings().length;
    sandbox.override(ordersApi.list, { delayMs: 1000 });
    await touch('待支付', 'tab');
    await passTime(1500);
    const years = listings().slice(before);
    expect(years.map(({ QueryYear }) => THIS_YEAR - Number(QueryYear))).toEqual([0, 1, 2, 3]);
  });

  test('a failed change of filter leaves none of the former orders, and can be tried again', async () => {
    const coins = buys(OrderDealType.ServiceDelivery, OrderStatus.Paid);
    const account = buys(OrderDealType.Account, OrderStatus.Paid);
    await open();
    sandbox.override(ordersApi.list, { code: 1, message: '查询过于频繁', times: 1 });
    await touch('我购买的商品');
    await touch('账号', 'radio');
    await passTime(200);
    expect(row(coins)).toBeNull();

    await touch('重新加载');
    expect(row(account)).toBeOnTheScreen();
  });

  test.each([
    ['GoodsBuyListController', 9000001, true],
    ['GoodsBuyListController', 1, false],
    ['GoodsBuyListNew', 1, true],
  ] as const)('%s offers another try after refusal %p, which it shows: %p', async (route, code, isShown) => {
    sandbox.override(ordersApi.list, { code, message: '查询过于频繁' });
    await open(route);
    await passTime(200);
    expect(screen.queryByText('查询过于频繁') !== null).toBe(isShown);
    expect(screen.getByRole('button', { name: '重新加载' })).toBeOnTheScreen();
  });

  test('an order can be paid whatever else has failed, and gets its names on the next return', async () => {
    const id = buys(OrderDealType.Mall, OrderStatus.Unpaid);
    for (const side of [serviceInfoApi.briefs, gameInfoApi.rows, insuranceApi.premiumRules])
      sandbox.override(side, { code: 1, message: '服务繁忙', times: 1 });
    await open('GoodsBuyListNew');
    expect(row(id)).toHaveTextContent(/立即支付/);
    expect(row(id)).not.toHaveTextContent(/苍穹剑歌-/);

    await leaveAndReturn();
    expect(row(id)).toHaveTextContent(/苍穹剑歌-/);

    sandbox.override(gameInfoApi.rows, { code: 1, message: '服务繁忙', times: 1 });
    await leaveAndReturn();
    expect(row(id)).toHaveTextContent(/苍穹剑歌-/);
  });
});

describe('what reloads', () => {
  test.each([
    ['GoodsBuyListController', 0],
    ['GoodsBuyListNew', 2],
  ] as const)(
    '%s reloads for a change that is reported during a refresh',
    async (route, afterSaleQueries) => {
      const id = buys(OrderDealType.Account, OrderStatus.Paid);
      const release = sandbox.hold(ordersApi.list);
      await open(route);
      await report();
      release();
      await settle();
      expect(batches()).toHaveLength(2);
      expect(sandbox.calls(serviceInfoApi.briefs)).toHaveLength(afterSaleQueries);
      expect(row(id)).toBeOnTheScreen();
    },
  );

  test.each(['GoodsBuyListController', 'GoodsBuyListNew'] as const)(
    '%s updates an order after a payment, even behind other screens',
    async (route) => {
      const id = buys(OrderDealType.Mall, OrderStatus.Unpaid);
      const app = await open(route);
      await app.navigate('BuyerOrderDetial', { orderId: id });
      const order = sandbox.world.orders.get(id);
      if (order) sandbox.world.orders.cancel(order);

      act(() => appEvents.emit('PayOrderCharged', 'P1'));
      await passTime(100);
      act(goBack);
      await settle();
      expect(row(id)).not.toHaveTextContent(/立即支付/);
    },
  );

  test('a filter reaches another tab only when that is shown, and never a second list', async () => {
    await open();
    act(() => pushScreen('GoodsBuyListController', { initialIndex: 2 }));
    await passTime(100);
    await touch('我购买的商品');
    await pressBackKey();
    await touch('首充', 'radio');
    await touch('全部', 'tab');
    await passTime(100);
    await touch('已支付', 'tab');
    await report();
    await touch('全部', 'tab');

    const asked = batches().map(({ TabStatus, DealType }) => `${TabStatus} ${DealType}`);
    expect(asked).toEqual(['-1 -1', '2 -1', '2 6', '-1 6', '2 6', '2 6', '-1 6']);
    act(goBack);
    await passTime(250);
    expect(listings().at(-1)).toMatchObject({ TabStatus: '-1', DealType: '-1' });
  });

  test('a list that is read past its first page keeps its length, and notices wait for the next return', async () => {
    await open('GoodsBuyListController', 'email-only', THIS_YEAR - 3);
    await flingToEnd();
    const [first] = sandbox.world.orders.of(sandbox.world.users.named('email-only').id);
    const loads = listings().length;
    act(() => appEvents.emit('orderChanged', { isNotice: true }));
    await passTime(250);
    expect(listings()).toHaveLength(loads);

    act(() => pushScreen('CdkExchange'));
    await settle();
    act(goBack);
    await passTime(250);
    const again = listings()
      .slice(loads)
      .map(({ QueryYear, PageIndex }) => `${QueryYear}:${PageIndex}`);
    expect(again).toEqual(
      listings()
        .slice(0, loads)
        .map(({ QueryYear, PageIndex }) => `${QueryYear}:${PageIndex}`),
    );
    expect(first && row(first.id)).toBeOnTheScreen();
  });

  test('a search needs its button and a keyword, which it trims, and runs again after a change', async () => {
    const id = buys(OrderDealType.Account, OrderStatus.Paid);
    await open('GoodsBuySearchList');
    await userEvent.type(screen.getByLabelText('搜索内容'), ` ${id} `, { submitEditing: true });
    await settle();
    expect(listings()).toEqual([]);

    await touch('搜索');
    await passTime(1500);
    fill('搜索内容', ' ');
    await touch('搜索');
    await passTime(3000);
    expect(screen.queryByText('搜索内容不能为空')).toBeNull();
    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    expect(screen.getByText('搜索内容不能为空')).toBeOnTheScreen();
    await report();
    expect(batches()).toMatchObject([{ Keyword: id }, { Keyword: id }]);
  });
});

describe('row actions', () => {
  const verifiedAccount = (screenshots: number) =>
    buys(OrderDealType.Account, OrderStatus.Verified, screenshots);

  test('a press that lands while the cashier slides in makes no second pay order', async () => {
    const id = buys(OrderDealType.Mall, OrderStatus.Unpaid);
    const app = await open();
    const pay = within(screen.getByTestId(`order-${id}`)).getByRole('button', { name: '立即支付' });
    const release = sandbox.hold(orderActionsApi.pay);
    fireEvent.press(pay);
    await settle();
    expect(pay).toBeBusy();
    release();
    await settle();
    await app.expectRoute('CashDesk');
    fireEvent.press(pay);
    await settle();
    expect(sandbox.calls(orderActionsApi.pay)).toHaveLength(1);
  });

  test.each(['GoodsBuyListController', 'BuyerOrderDetial'] as const)(
    'paying an order that is already paid updates it in %s',
    async (route) => {
      const orderId = buys(OrderDealType.SellerDirect, OrderStatus.Unpaid);
      await renderApp({ account: 'newcomer', route, params: { orderId } });
      await settle();
      await sandbox.act('buyer-pays', { order: orderId });
      await press('立即支付');
      await passTime(500);
      expect(screen.getByText('订单已支付')).toBeOnTheScreen();
      expect(screen.queryByText('立即支付')).toBeNull();
    },
  );

  test('late screenshots of one order never stand in for those of the order pressed last', async () => {
    const [slow, wanted] = [verifiedAccount(3), verifiedAccount(1)];
    const app = await open();
    const release = sandbox.hold(orderActionsApi.screenshots);
    await pressOn(slow, '看图确认');
    await pressOn(wanted, '看图确认');
    release();
    await settle();

    await touch('确认购买');
    await touch('确定');
    expect(sandbox.calls(orderActionsApi.confirmBuy)).toMatchObject([{ query: { OrderId: wanted } }]);
    await app.expectRoute('BuyerOrderDetial', { orderId: wanted });
  });

  test('an account that has been bought is not offered again on the return', async () => {
    const id = verifiedAccount(1);
    const app = await open();
    await pressOn(id, '看图确认');
    await touch('确认购买');
    await touch('确定');
    await app.expectRoute('BuyerOrderDetial', { orderId: id });
    act(goBack);
    await settle();
    expect(row(id)).toHaveTextContent(/确认购买/);
  });

  test.each([
    ['GoodsBuyListController', '看图确认', 1, true],
    ['GoodsBuyListNew', '查看截图', 3, false],
  ] as const)('a refused purchase on %s', async (route, label, screenshots, keepsViewer) => {
    const id = verifiedAccount(screenshots);
    sandbox.override(orderActionsApi.confirmBuy, { code: 1, message: '订单已变更' });
    await open(route);
    await pressOn(id, label);
    await touch('确认购买');
    await touch('确定');
    await passTime(500);
    expect(screen.getByText('订单已变更')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: '确认购买' }) !== null).toBe(keepsViewer);
  });

  test('screenshots of an account that cannot be bought yet open in the gallery', async () => {
    const id = buys(OrderDealType.Account, OrderStatus.ScreenshotsTaken, 1);
    const app = await open();
    await pressOn(id, '看图确认');
    const imageDatas = [{ type: 'image', url: expect.stringMatching(/^https:.*_watermark$/) }];
    await app.expectRoute('ImageGalleryView', { imageDatas });
  });

  test("a row returns to an open detail only when that is its own order's", async () => {
    const [shown, other] = [buys(OrderDealType.Mall, OrderStatus.Paid), verifiedAccount(0)];
    const app = await renderApp({
      account: 'newcomer',
      route: 'BuyerOrderDetial',
      params: { orderId: shown },
    });
    await app.navigate('GoodsBuyListController');
    await pressOn(other, /合计/);
    await app.expectRoute('BuyerOrderDetial', { orderId: other });
    expect(app.routes()).toHaveLength(4);

    await app.navigate('GoodsBuyListController');
    await pressOn(shown, /合计/);
    expect(app.routes()).toHaveLength(2);
  });

  test('a reminder that got no answer is not reported as "too soon"', async () => {
    const id = buys(OrderDealType.Mall, OrderStatus.Paid);
    sandbox.override(orderActionsApi.remind, { drop: true });
    await open();
    await pressOn(id, '提醒发货');
    expect(screen.queryByText('每隔五分钟可再次提醒！')).toBeNull();
    await passTime(200);
    expect(screen.getByText('请检查您的网络是否已经连接')).toBeOnTheScreen();
  });
});
