/*
 * Runs the buyer's and the seller's price-reduction screens in the whole app against a sandbox
 * service. The tests press what a user would press, then look at the cards, at the route, or at
 * the calls that the service received. `sandbox.override` changes an answer, `sandbox.hold` delays
 * it until it is released, and `sandbox.world` changes the data behind the app's back. Time is
 * faked, so each test must pass it by hand for throttles and loads to go on.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const BUYERS = 'BuyerPriceReductionContainer';
const SELLERS = 'SellerPriceReductionContainer';

beforeEach(() => void jest.useFakeTimers());

/**
 * The route decides the account, so a list is opened by someone of the matching role.
 */
const open = (route: typeof BUYERS | typeof SELLERS) =>
  renderApp({ account: route === BUYERS ? 'buyer' : 'seller', route });

const cardOf = (name: keyof typeof BIDS) => screen.getByTestId(`bid-${BIDS[name].id}`);
const buttonOn = (name: keyof typeof BIDS, label: string) =>
  within(cardOf(name)).getByRole('button', { name: label });

async function pressOn(name: keyof typeof BIDS, label: string) {
  fireEvent.press(buttonOn(name, label));
  await settle();
}

async function search(keyword: string) {
  fill('搜索内容', keyword);
  await press('搜索');
  // The wait is part of the helper, so that callers find the results on the screen.
  await passTime(1500);
}

/**
 * The queries of all list calls so far, in order, which shows both how often the app loaded and
 * what it asked for.
 */
const listings = () => sandbox.calls(priceReductionsApi.list).map(({ query }) => query);

// The buttons come last in a card's text, so a pattern that ends in `$` also proves that no other
// button follows. A card whose pattern ends with its price has no buttons at all.
test.each([
  [
    SELLERS,
    {
      equipment: /苍穹剑歌 - 装备.*待确认.*¥ 268\.00.*共2件.*拒绝降价同意降价$/,
      account: /苍穹剑歌 - 账号.*7天/,
      unpaid: /等待支付.*出价：¥420\.00$/,
    },
  ],
  [
    BUYERS,
    {
      unpaid: /等待支付.*取消交易立即支付$/,
      underReview: /卖家同意.*查看订单$/,
      withdrawn: /买家撤销.*查看退款$/,
      failed: /降价失败.*查看退款$/,
      neverPaid: /降价失败.*出价：¥160\.00$/,
    },
  ],
] as const)('%s shows each request with what its viewer can do', async (route, cards) => {
  await open(route);
  for (const [name, text] of Object.entries(cards))
    expect(cardOf(name as keyof typeof BIDS)).toHaveTextContent(text);
});

test.each([
  [BUYERS, 'equipment'],
  [SELLERS, 'failed'],
] as const)('on %s an unpaid request has the badge of the one called "%s"', async (route, alike) => {
  await open(route);
  // Compares background colours, because the words on the two badges differ: 等待支付 is the text of
  // the unpaid request in either role.
  const badgeOf = (name: keyof typeof BIDS, word: string) =>
    StyleSheet.flatten(within(cardOf(name)).getByText(word).parent?.props.style).backgroundColor;
  const word = alike === 'failed' ? '降价失败' : '待确认';
  expect(badgeOf('unpaid', '等待支付')).toBe(badgeOf(alike, word));
});

test('a list ends on an empty page after a full one, and a failed load says nothing but offers another', async () => {
  // Just the first load is refused, so the retry below gets the usual answer.
  sandbox.override(priceReductionsApi.list, { code: 1, message: '系统繁忙', times: 1 });
  await open(BUYERS);
  await passTime(200);
  expect(screen.queryByText('系统繁忙')).toBeNull();

  await press('重新加载');
  // Set after the retry is pressed, this empties the page that comes next, and the rows already
  // loaded must stay.
  sandbox.override(priceReductionsApi.list, { data: { PageResult: [] } });
  fireEvent(cardOf('equipment'), 'momentumScrollBegin');
  fireEvent(cardOf('equipment'), 'endReached');
  await settle();
  // Page 1 is asked for twice, once in vain and once by the retry. Reaching the end then asks for
  // page 2.
  expect(listings().map((query) => query?.PageIndex)).toEqual(['1', '1', '2']);
  expect(screen.getByText('没有更多了')).toBeOnTheScreen();
  expect(cardOf('equipment')).toBeOnTheScreen();
});

test.each([
  ['that the buyer has forestalled', '求降价状态已变更，请刷新后再试', '买家撤销'],
  ['whose outcome gets lost', '请检查您的网络是否已经连接', '卖家同意'],
])('after an answer %s the list shows the current state', async (_, message, state) => {
  await open(SELLERS);
  const { bids } = sandbox.world;
  const bid = bids.all().find(({ id }) => id === BIDS.equipment.id);
  // In the first case the buyer withdraws after the seller's list has loaded, so the card still
  // offers 同意降价. In the second the service accepts the bid but its answer never arrives. Either
  // way the true state can come only from loading the list again.
  if (bid && state === '买家撤销') bids.recall(bid);
  else sandbox.override(priceReductionsApi.accept, { loseAnswer: true });

  await pressOn('equipment', '同意降价');
  await press('同意');
  await passTime(200);
  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(cardOf('equipment')).toHaveTextContent(new RegExp(state));
});

test('a bid is agreed to once, however long the list takes to show it', async () => {
  await open(SELLERS);
  await pressOn('equipment', '同意降价');
  // While the list is held, the card keeps its old button although the bid has been agreed to.
  const release = sandbox.hold(priceReductionsApi.list);
  await press('同意');
  // Outlasts the throttle of the button, so that the next press is stopped by something other than
  // the throttle.
  await passTime(2000);
  await pressOn('equipment', '同意降价');
  expect(screen.queryByText('您确定同意求降价吗？')).toBeNull();
  release();
  await settle();
});

// Runs on the tabs and on the search, since both use the same actions but load their lists
// separately.
test.each([BUYERS, 'BuyerPriceReductionSearch'] as const)(
  'two presses on %s make one pay order, and a payment shows on coming back',
  async (route) => {
    const app = await renderApp({ account: 'buyer', route });
    // The search shows no cards until something has been searched for.
    if (route !== BUYERS) await search(GOODS.mobileAccount);
    const pay = buttonOn('unpaid', '立即支付');
    fireEvent.press(pay);
    // 2100 ms is more than the throttle of 2000 ms, so the second press does reach the action. It
    // still must not create another pay order.
    await passTime(2100);
    fireEvent.press(pay);
    await settle();
    await app.expectRoute('CashDesk', { isFinish: false, isDismiss: true });
    expect(sandbox.calls(payOrderApi.create)).toHaveLength(1);
    // The return address names the tabbed list even when the payment started from the search.
    expect(sandbox.calls(priceReductionsApi.pay)).toMatchObject([
      { query: { Ids: BIDS.unpaid.id, ReturnUrl: 'veltrade://BuyerPriceReductionContainer' } },
    ]);

    const { payments } = sandbox.world;
    // The payment is completed in the sandbox and announced while the cashier is still on top. The
    // list beneath must show it after going back.
    for (const payOrder of payments.all()) payments.settle(payOrder, 0);
    act(() => appEvents.emit('orderChanged', {}));
    act(goBack);
    await settle();
    expect(cardOf('unpaid')).toHaveTextContent(/待确认/);
  },
);

test('one press in each of two tabs opens one cashier', async () => {
  const app = await open(BUYERS);
  // With the answer held, the first payment is still under way when the second tab is pressed.
  const release = sandbox.hold(payOrderApi.create);
  await pressOn('unpaid', '立即支付');
  // This tab has a `RequestList` of its own, and with it a separate call of `useRequestActions`.
  // The guard against a second payment therefore has to work across lists.
  await choose('tab', '待支付');
  await pressOn('unpaid', '立即支付');
  release();
  await settle();
  expect(app.routeNames()).toEqual(['Tabbar', BUYERS, 'CashDesk']);
});

test("the seller's list does not open an order that waits for an agent or for review, but the search does", async () => {
  // For the seller, index 2 is the tab 已同意, where both waiting orders are listed.
  const app = await renderApp({ account: 'seller', route: SELLERS, params: { defaultSelect: 2 } });
  await pressOn('awaitingAgent', '查看订单');
  expect(screen.getByText('该订单正在等待分配客服，为了交易安全暂不支持查看详情')).toBeOnTheScreen();
  await pressOn('underReview', '查看订单');
  expect(screen.getByText('订单等待审核，暂时无法查看')).toBeOnTheScreen();

  // The search passes `isSearch`, which turns `blocksWaitingOrders` off, so the same button now
  // opens the order.
  await app.navigate('SellerPriceReductionSearch');
  await search(GOODS.coins);
  await pressOn('awaitingAgent', '查看订单');
  await app.expectRoute('BuyerOrderDetial', { orderId: BIDS.awaitingAgent.orderId });
});

test('an empty search changes nothing: an action after it reloads the search before it', async () => {
  await renderApp({ account: 'buyer', route: 'BuyerPriceReductionSearch' });
  await search(GOODS.mobileAccount);
  // A single space counts as empty, so the hint appears and no request is sent.
  await search(' ');
  expect(screen.getByText('请输入商品编号或商品关键字')).toBeOnTheScreen();

  await pressOn('unpaid', '取消交易');
  await press('确定');
  expect(screen.getByText('求降价已取消！')).toBeOnTheScreen();
  // There are two calls for three events: the first search and the reload after the cancellation.
  // The blank search adds none, and the reload still carries the first keyword.
  expect(listings()).toMatchObject([{ Keyword: GOODS.mobileAccount }, { Keyword: GOODS.mobileAccount }]);
  expect(cardOf('unpaid')).toHaveTextContent(/降价失败/);
});

test('the detail names the reason of a failure, and opens the goods once it knows them', async () => {
  const app = await open(BUYERS);
  await choose('tab', '已失败');
  // Keeps the detail screen without its data, so that the first press on 商品详情 has no goods to open
  // and must leave the route as it is.
  const release = sandbox.hold(priceReductionsApi.detail);
  fireEvent.press(cardOf('failed'));
  await settle();
  await press('商品详情');
  await app.expectRoute('PriceReductionDetail', { id: BIDS.failed.id });

  release();
  await settle();
  for (const text of ['苍穹剑歌/电信一区/剑啸九天', '30天', '¥75.00', '卖家未同意降价'])
    expect(screen.getAllByText(text).length).toBeGreaterThan(0);
  // The reason can be long, so it must not be cut to a single line.
  expect(screen.getByText('卖家未同意降价')).not.toHaveProp('numberOfLines', 1);
  await passTime(2000);
  await press('商品详情');
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.sellerEquipment });
});

test('a request whose goods have gone shows its own price, and none for them', async () => {
  // With neither game info nor summaries, the card has no title, game or original price. The count
  // and the offer belong to the request itself, so they remain.
  sandbox.override(gameInfoApi.rows, { data: [] });
  sandbox.override('/Api/ShopDetail/ListEasyDetail', { data: [] });
  await open(SELLERS);
  expect(cardOf('equipment')).toHaveTextContent(/待确认30天 共2件出价：¥236\.50/);
});

test('a bid that is refused in the search, or elsewhere without a notice, shows so in the list beneath', async () => {
  const app = await open(SELLERS);
  await app.navigate('SellerPriceReductionSearch');
  await search(GOODS.equipment);
  await pressOn('equipment', '拒绝降价');
  await press('拒绝');
  await passTime(1000);
  // This bid is rejected straight in the sandbox, with no event in the app. The list beneath can
  // learn of it only by asking the service again.
  const other = sandbox.world.bids.all().find(({ id }) => id === BIDS.account.id);
  if (other) sandbox.world.bids.reject(other);
  act(goBack);
  await passTime(250);
  expect(cardOf('equipment')).toHaveTextContent(/降价失败/);
  expect(cardOf('account')).toHaveTextContent(/降价失败/);
});
