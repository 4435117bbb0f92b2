/*
 * Tests that navigation stays right when answers are slow or fingers are quick. The first table
 * holds back an answer that would open a screen, moves on to another screen, and then lets the
 * answer through. The second presses an entry twice and expects one new screen. Both judge by the
 * list of open route names.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { MENU_ENTRIES } from '#/components/header/menuEntries';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { appealsApi } from '#/core/api/exception/appeals';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { sessionApi } from '#/core/api/login/session';
import { orderChatApi } from '#/core/api/order/orderChat';
import { promotionCodesApi } from '#/core/api/tg/promotionCodes';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { SendRemoteNoti } from '#/core/constants/events';
import { OrderBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

type App = Awaited<ReturnType<typeof renderApp>>;

/**
 * Without the captcha, the press leads straight to the request that the test holds back.
 */
async function sendCode() {
  sandbox.world.captchas.needed.sms = false;
  fill('手机号', '13800000001');
  await choose('checkbox', /同意/);
  await press('获取短信验证码');
}

async function search(field: string) {
  fill(field, GOODS.equipment);
  await press('搜索');
}

/**
 * Fills in the whole form but does not send it: sending is the step under test, and must come
 * after the hold.
 */
async function writeAppeal(app: App) {
  sandbox.act('set-captchas', { appeal: 'off' });
  await app.navigate('AccountUnblock');
  fill('Velmora用户名', 'qinzimo');
  fill('账户解封原因', '误封');
  fill('您的联系电话', '13800000101');
  fill('您的QQ号码', '10086');
}

async function findTroubledOrder(app: App) {
  await app.navigate('GoodsBuySearchList');
  fill('搜索内容', ORDERS.afterSaleOpen);
  await press('搜索');
}

/**
 * Emits the event that a tapped notification would, inside `act` because its listeners may set
 * state.
 */
async function tapNotification() {
  const payload = { sysType: 2, businessId: OrderBusinessID, businessCode: ORDERS.preparing };
  act(() => appEvents.emit(SendRemoteNoti, payload));
  await settle();
}

/** Opens the menu entry directly: by then the menu itself has closed. */
async function chooseMessages() {
  void MENU_ENTRIES.find(({ label }) => label === '订单留言')?.open();
  await settle();
}

// Each row gives a name, the steps that open the starting screen, the step that asks the server,
// and the endpoint whose answer is held back.
test.each([
  [
    'the Message tab',
    (app: App) => app.navigate('Buy'),
    () => choose('tab', '消息'),
    sessionApi.isLoginByRefreshToken,
  ],
  [
    "the header's menu",
    (app: App) => app.navigate('CdkExchange'),
    chooseMessages,
    sessionApi.isLoginByRefreshToken,
  ],
  ['a code login', (app: App) => app.navigate('Login', { isShowCode: true }), sendCode, verifyCodeApi.send],
  [
    'the game search',
    (app: App) => app.navigate('BuyGameSearch'),
    () => search('搜索内容'),
    promotionCodesApi.isCode,
  ],
  [
    'the goods search',
    (app: App) => app.navigate('GoodsListViewNew', { gameId: GAMES.flagship.Id }),
    () => search('商品关键字'),
    shopDetailApi.get,
  ],
  [
    "an order's conversation",
    (app: App) => app.navigate('Message'),
    () => press(new RegExp(ORDERS.preparing)),
    orderChatApi.groups,
  ],
  ['a tapped notification', (app: App) => app.navigate('Home'), tapNotification, orderChatApi.orderInfo],
  ["an order's after-sale case", findTroubledOrder, () => press('查看售后'), serviceInfoApi.batch],
  ['an appeal', writeAppeal, () => press('提交'), appealsApi.unblockCaptcha],
])('the late answer to %s opens nothing over the next screen', async (_, open, go, asked) => {
  const app = await renderApp({ account: 'buyer' });
  await open(app);
  const before = app.routeNames();
  // Opening the screen may have called the endpoint already, so count first, and hold only from
  // here on, lest the opening itself get stuck.
  const callsBefore = sandbox.calls(asked).length;
  const release = sandbox.hold(asked);
  await go();
  // Proves that a request is really pending. Without this, the test would also pass if the step
  // had done nothing.
  expect(sandbox.calls(asked).length).toBeGreaterThan(callsBefore);

  await app.navigate('FindPassword');
  release();
  await settle();
  // Compares the whole list: from Tabbar and CdkExchange, only FindPassword may be added. A screen
  // opened late would be one entry too many.
  expect(app.routeNames()).toEqual([...before, 'FindPassword']);
});

test.each([
  ['buyer', 'Home', /^请输入游戏名称/, 'BuyGameSearch'],
  ['buyer', 'Home', '收藏', 'MyCollection'],
  ['buyer', 'Home', '更多公告', 'NoticeList'],
  [undefined, 'Home', '注册领取新人红包', 'Login'],
  ['buyer', 'Mine', '设置', 'UserBaseInfo'],
  ['buyer', 'Mine', /^已支付/, 'GoodsBuyListController'],
] as const)('a double tap of %s on %s opens %s once', async (account, tab, name, route) => {
  const app = await renderApp({ account, route: tab });
  // The button is looked up once, so the second press reaches the same one even after the new
  // screen has opened over it.
  const [target] = screen.getAllByRole('button', { name });
  for (let taps = 0; taps < 2; taps++) {
    if (target) fireEvent.press(target);
    await settle();
  }
  // A second copy of the screen would show as a third entry.
  expect(app.routeNames()).toEqual(['Tabbar', route]);
});
