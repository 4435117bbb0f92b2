/*
 * Calls the navigation helpers and the login entry inside a rendered app, and reads the outcome
 * mostly from the route stack. Server answers are set through the sandbox and the answers of the
 * carrier's SDK through sdkControl, in both cases before the call that needs them. The carrier's
 * page is no route, so its tests count SDK calls instead, and they branch on the platform because
 * only Android has that page.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { ShopState, shopDetailApi } from '#/core/api/goods/shopDetail';
import { appEvents } from '#/core/events/appEvents';
import { CommonRouteUtil } from '#/core/navigation/loginEntry';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { goBack, openRoutes } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

/**
 * Leaves out the bottom route, the tabs, so an empty list means that nothing was opened.
 */
const opened = () =>
  openRoutes()
    .slice(1)
    .map(({ name }) => name);

const goods = (Property: string, state = ShopState.Approved) => ({
  ShopState: state,
  GameInfo: { GameInfo: { Id: 'g1' }, GoodsType: [{ Property }] },
});

// The last two columns are the routes after goGoodsDetail and after goReplceGoodsDetail. Coins
// without `toList` push nothing, but a payment still has to replace its screen. An empty answer
// leaves the calling screen in place.
test.each([
  ['an account', goods('账号'), false, ['GoodsDetail'], ['GoodsDetail']],
  ['coins', goods('游戏币'), false, [], ['GoodsPublishListController']],
  ['coins, as a list', goods('游戏币'), true, ['GoodsListViewNew'], ['GoodsPublishListController']],
  ['coins under review', goods('游戏币', ShopState.AwaitingReview), true, ['CheckingView'], ['CheckingView']],
  ['an empty answer', null, true, [], ['CdkExchange']],
])('the goods lookup: %s', async (_kind, data, toList, pushed, replaced) => {
  const app = await renderApp({ account: 'seller' });
  sandbox.override(shopDetailApi.get, { data });
  await NavigationHelper.goGoodsDetail('S1', { toList });
  expect(opened()).toEqual(pushed);

  // Replacing needs a calling screen: back at the tabs, CdkExchange becomes route 1, and its key
  // is handed over.
  await app.navigate('Home');
  await app.navigate('CdkExchange');
  await NavigationHelper.goReplceGoodsDetail(openRoutes()[1]?.key ?? '', 'S1');
  expect(opened()).toEqual(replaced);
});

test('a title among the parameters replaces the one beside them', async () => {
  const app = await renderApp();
  act(() => NavigationHelper.pushNextComponent('CdkExchange', null));
  act(() => NavigationHelper.pushNextComponent('ShowBindBanKResult', '甲', { title: '乙' }));
  expect(app.routes().slice(1)).toMatchObject([{ params: { title: '' } }, { params: { title: '乙' } }]);
});

test('a consultation names the agent of last time, and opens', async () => {
  // The agent of the last chat is stored under the goods number. The "#" in the name has to reach
  // the query intact.
  const earlier = JSON.stringify({ CustomerId: '7', CustomerName: '客服#小薇' });
  const app = await renderApp({ account: 'buyer', storage: { S1: earlier } });
  await NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum: 'S1' });
  await app.expectRoute('RobotChat', { goodsNum: 'S1' });
  expect(sandbox.calls(userMessageApi.firstVisit)[0]?.query).toMatchObject({
    RelatedId: 'S1',
    customerIdold: '7',
    customerNameold: '客服#小薇',
  });
});

test('a chat with customer service never lies above itself', async () => {
  const app = await renderApp({ account: 'buyer' });
  // Each call is awaited because the next one looks at the stack it leaves. The third finds the
  // chat about S1 open and skips the check with the server.
  for (const goodsNum of [undefined, 'S1', 'S1', undefined])
    await act(() => NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum }));
  expect(app.routeNames()).toEqual(['Tabbar', 'RobotChat']);
});

test('a barred user gets no consultation', async () => {
  await renderApp({ account: 'barred' });
  await NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum: 'S1' });
  expect(await screen.findByText('账户异常，暂无法联系咨询客服')).toBeOnTheScreen();
  expect(opened()).toEqual([]);
});

// modalPublishGameList passes the login and real-name gates only, so a frozen seller still reaches
// the screen.
test("the menus' sell gate does not look for a freeze", async () => {
  const app = await renderApp({ account: 'frozen-seller' });
  await NavigationHelper.modalPublishGameList();
  await app.expectRoute('Sell');
});

describe('the login entry', () => {
  // The pause lets the first event open its login, so that the second would show up as a
  // duplicate.
  async function needLoginTwice() {
    act(() => appEvents.emit('LoginRequired'));
    await settle();
    act(() => appEvents.emit('LoginRequired'));
    await settle();
  }

  test('opens once, leaves a login under way alone, and opens again after a press', async () => {
    const app = await renderApp();
    await needLoginTwice();
    await app.navigate('FindPassword');
    await needLoginTwice();
    expect(opened()).toEqual(['Login', 'FindPassword']);

    // Leaving both screens turns the login down. Further events then open nothing until the user
    // presses something.
    act(goBack);
    act(goBack);
    await needLoginTwice();
    expect(opened()).toEqual([]);
    await touch('首页', 'tab');
    await needLoginTwice();
    expect(opened()).toEqual(['Login']);
  });

  test("shows the carrier's page on Android only, again once the user has backed out and pressed something", async () => {
    sdkControl.answer({ 'oneKey.isAvailable': true, 'oneKey.isMobileEnableNet': true });
    await renderApp();
    await needLoginTwice();
    // Type 1 is PageEvent.Result, and 1011 is not ONE_KEY_SUCCESS. The helper therefore stops
    // watching the page and emits UserCancelLoginNoti, as when the user gives up.
    sdkControl.raise('getOpenLoginAuthStatus', { type: 1, code: 1011 });
    await needLoginTwice();
    const pages = () => sdkControl.calls('oneKey.openLoginAuth').length;
    if (device.os !== 'android') return expect([pages(), opened()]).toEqual([0, ['Login']]);

    expect(pages()).toBe(1);
    await touch('首页', 'tab');
    await needLoginTwice();
    expect([pages(), opened()]).toEqual([2, []]);
  });

  test("leads from the carrier's page to the login screen, and then closes the page", async () => {
    sdkControl.answer({ 'oneKey.isMobileEnableNet': true });
    const app = await renderApp();
    await act(() => CommonRouteUtil.goLoginView(true));
    if (device.os !== 'android') return app.expectRoute('Login', { isAutonomously: true });

    // The last three calls are setAuthThemeConfig, openLoginAuth and clearScripCache. The cache is
    // cleared only after the page has been asked to open.
    const [theme, open, clear] = sdkControl.calls('oneKey.').slice(-3);
    expect([open, clear]).toEqual([
      { name: 'oneKey.openLoginAuth', args: [false, true] },
      { name: 'oneKey.clearScripCache', args: [] },
    ]);
    // The second argument of setAuthThemeConfig is the callback for the other way to log in. It
    // opens the login screen first and then closes the carrier's page.
    act(theme?.args[1] as () => void);
    await app.expectRoute('Login', { isAutonomously: true, isShowQuickLogin: true });
    await waitFor(() => expect(sdkControl.calls('oneKey.finishAuthActivity')).toHaveLength(1));
  });

  // Any prefetch code but 1022 makes `canOpen` false, so openPage is skipped.
  test('falls back on the login screen when the carrier does not answer', async () => {
    sdkControl.answer({ 'oneKey.isMobileEnableNet': true, 'oneKey.getPhoneInfo': { code: 1023 } });
    const app = await renderApp();
    act(() => NavigationHelper.goToLogin());
    await app.expectRoute('Login');
    expect(sdkControl.calls('oneKey.openLoginAuth')).toEqual([]);
  });

  test('does not wait for ever for the carrier', async () => {
    jest.useFakeTimers();
    // A promise that never settles stands for a silent carrier. After CARRIER_TIME_LIMIT_MS,
    // withTimeLimit yields NO_ANSWER, which leads to the login screen. Without the limit
    // `isOpening` would stay true, and later logins would return at once.
    jest.spyOn(sdk.oneKey, 'isMobileEnableNet').mockReturnValue(new Promise(() => {}));
    const app = await renderApp();
    act(() => NavigationHelper.goToLogin());
    await passTime(5000);
    await app.expectRoute('Login');
  });
});
