import CookieManager from '@preeternal/react-native-cookie-manager';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SendRemoteNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { storage } from '#/core/platform/storage';
import { LoginTool } from '#/core/session/LoginTool';
import { closeKeyboard, openKeyboard, openLink, pressBackKey, WINDOW } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { webViewCommands } from '#/testing/stand-ins/webView';
import { press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

const SITE = 'https://m.velmora.test';

const view = () => screen.getByTestId('web-view', { includeHiddenElements: true });
const open = (url: string) => renderApp({ route: 'webView', params: { url, title: '活动' } });
const wouldLoad = (url: string): boolean => view().props.onShouldStartLoadWithRequest({ url });

async function post(url: string, message: unknown) {
  fireEvent(view(), 'message', { nativeEvent: { url, data: JSON.stringify(message) } });
  await settle();
}

/** Each phone reports a navigation in its own way, and more than once. */
async function visit(url: string) {
  const { onLoadStart, onNavigationStateChange } = view().props;
  const state = { url, canGoBack: true };
  for (const _ of ['start', 'end']) {
    act(() =>
      Platform.OS === 'android' ? onLoadStart({ nativeEvent: state }) : onNavigationStateChange(state),
    );
  }
  await settle();
}

test.each([
  ['//other.cn/a', 'https://other.cn/a?fromApp=true'],
  ['http://other.cn/a?to=http://b.cn', 'https://other.cn/a?to=http://b.cn&fromApp=true'],
  [`${SITE}/#/a?q=%E4%B8%80二 100%`, `${SITE}/#/a?q=%E4%B8%80%E4%BA%8C%20100%25&fromApp=true`],
])('%s loads as %s', async (url, uri) => {
  await open(url);
  expect(view().props.source).toEqual({ uri });
});

test('a page of the mobile site gets the session cookie, whatever has opened it', async () => {
  let store = (_: boolean) => {};
  jest.mocked(CookieManager.set).mockReturnValueOnce(new Promise((resolve) => (store = resolve)));
  await renderApp({ account: 'buyer' });
  act(() => appEvents.emit(SendRemoteNoti, { sysType: 4, url: `${SITE}/#/gift_shop` }));
  await settle();
  const cookie = { name: 'refreshToken', value: await LoginTool.getRefreshToken() };
  expect(CookieManager.set).toHaveBeenCalledWith(SITE, expect.objectContaining(cookie), expect.anything());
  expect(screen.queryByTestId('web-view')).toBeNull();

  store(true);
  await settle();
  expect(screen.getByTestId('web-view')).toBeOnTheScreen();
});

test.each([{ url: 'https://other.cn/' }, { content: '<p>公告</p>' }])(
  '%j does not wait for the cookie',
  async (params) => {
    jest.mocked(CookieManager.set).mockReturnValueOnce(new Promise(() => {}));
    await renderApp({ account: 'buyer', route: 'webView', params });
    expect(view()).toBeOnTheScreen();
  },
);

test('no other site can lose the header by looking like the promotion page', async () => {
  await open(`${SITE}.other.cn/#/promotion_registration`);
  expect(screen.getByText('活动')).toBeOnTheScreen();
});

test('the promotion page has no header, and its own back control leaves', async () => {
  const url = `${SITE}/#/promotion_registration`;
  const app = await open(url);
  expect([view().props.source, screen.queryByText('活动')]).toEqual([{ uri: url }, null]);
  fireEvent(view(), 'loadEnd');
  expect(webViewCommands.injectJavaScript).toHaveBeenCalledWith(expect.stringContaining('.back-option'));
  await post(url, { type: 'promotion_container_click' });
  expect(app.routes()).toHaveLength(1);
});

test("a piece of HTML is shown as a page, which ends above the system's bar and the keyboard", async () => {
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 0, left: 0, right: 0, bottom: 34 });
  const content = '<img src="http://a.cn/b.png"><a href="http://a.cn/">a</a><input>';
  await renderApp({ route: 'webView', params: { content } });
  const margin = () => StyleSheet.flatten(view().props.containerStyle).marginBottom;
  expect(view().props.source.html).toMatch(
    /user-scalable=no.*<img src="https:\/\/a.cn\/b.png"><a href="https:\/\/a.cn\/">a<\/a><input><\/body>/,
  );

  expect(margin()).toBe(34);
  await openKeyboard();
  expect(margin()).toBe(WINDOW.keyboard + (Platform.OS === 'android' ? 34 : 0));
  await closeKeyboard();
  expect(margin()).toBe(34);
});

test('a page that fails to load shows an error of the app, and can be retried', async () => {
  await open(`${SITE}/#/gift_shop`);
  fireEvent(view(), 'error', {});
  expect(screen.getByText('加载失败，请稍后重试')).toBeOnTheScreen();
  await press('重新加载');
  expect(webViewCommands.reload).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('加载失败，请稍后重试')).toBeNull();
});

describe('a page whose process the system has ended', () => {
  const end = () =>
    fireEvent(view(), Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone');
  const bank = {
    content: '<form></form>',
    titletText: '招商银行',
    title: '',
    isFinish: true,
    isDismiss: false,
  };
  const ids = { velThirdOrderId: 'V1', requestNo: 'R1', orderId: 'P1' };

  test.each([
    ['webView', { url: `${SITE}/#/publish_account_form` }],
    ['bankBindWebView', { ...bank, ...ids }],
  ] as const)('says so in %s, and loads anew only when asked', async (route, params) => {
    await renderApp({ account: 'buyer', route, params });
    const { source } = view().props;
    end();
    expect(screen.queryByTestId('web-view')).toBeNull();
    await press('重新加载');
    expect(view().props.source).toEqual(source);
    expect(webViewCommands.reload).not.toHaveBeenCalled();
  });
});

test('a piece of HTML that fails to load is set again, since an iPhone would reload a blank page', async () => {
  await renderApp({ route: 'webView', params: { content: '<form></form>' } });
  fireEvent(view(), 'load', { nativeEvent: { url: 'about:blank' } });
  fireEvent(view(), 'error', {});
  await press('重新加载');
  expect(view()).toBeOnTheScreen();
  expect(webViewCommands.reload).not.toHaveBeenCalled();

  fireEvent(view(), 'load', { nativeEvent: { url: 'https://bank.cn/step2' } });
  fireEvent(view(), 'error', {});
  await press('重新加载');
  expect(webViewCommands.reload).toHaveBeenCalledTimes(1);
});

const onAndroid = Platform.OS === 'android' ? describe : () => {};

onAndroid("Android's back key", () => {
  const goesBack = async (params: object) => {
    const app = await renderApp({ route: 'webView', params });
    const reach = (canGoBack: boolean) =>
      act(() => view().props.onNavigationStateChange({ url: 'https://a.cn/2', canGoBack }));
    reach(true);
    await pressBackKey();
    const isStillOpen = app.routeNames().includes('webView');
    if (isStillOpen) reach(false);
    if (isStillOpen) await pressBackKey();
    expect(app.routeNames()).toEqual(['Tabbar']);
    return isStillOpen && webViewCommands.goBack.mock.calls.length === 1;
  };

  test('goes back in a page, and leaves it from the first one', async () => {
    expect(await goesBack({ url: 'https://a.cn/' })).toBe(true);
  });

  test('leaves a piece of HTML, to which no phone can go back', async () => {
    expect(await goesBack({ content: '<a href="https://a.cn/2">2</a>' })).toBe(false);
  });
});

test('a link with a native twin opens it once and steps back; other pages just load', async () => {
  const app = await open(`${SITE}/#/gift_shop`);
  await visit('https://other.cn/');
  await visit('https://other.cn/goods_list?id=1');
  await visit(`${SITE}/#/help_center`);
  expect(app.routeNames()).toEqual(['Tabbar', 'webView', 'HelperCenter']);
  expect(webViewCommands.goBack).toHaveBeenCalledTimes(1);
});

test('only a page of the platform logs the app in, and only with a token', async () => {
  await open(`${SITE}/#/login`);
  const { users, sessions } = sandbox.world;
  const refreshToken = sessions.open(users.named('buyer')).RefreshToken;
  const tokensAtLogin: Promise<unknown>[] = [];
  appEvents.on(UserLoginSuccessNoti, () => tokensAtLogin.push(LoginTool.getRefreshToken()));
  const strangers = [
    `${SITE}.other.cn/`,
    `${SITE}@other.cn/`,
    `${SITE}:8443/`,
    'http://m.velmora.test/',
    'about:blank',
  ];
  for (const sender of strangers) await post(sender, { refreshToken });
  await post(SITE, null);
  expect(await LoginTool.getRefreshToken()).toBeUndefined();

  await post(SITE, { refreshToken, naviTitle: ' 我的积分 ' });
  await post(SITE, { refreshToken: '' });
  expect(await Promise.all(tokensAtLogin)).toEqual([expect.any(String)]);
  expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: true });
  expect(screen.getByText('我的积分')).toBeOnTheScreen();
});

test("a page's login over another user's session closes what that user had opened, and forgets their chats", async () => {
  const app = await renderApp({
    account: 'buyer',
    route: 'webView',
    params: { url: `${SITE}/#/login`, title: '活动' },
    storage: { [RobotChatParamsKey]: '{}' },
  });
  const { users, sessions } = sandbox.world;
  await post(SITE, { refreshToken: sessions.open(users.named('seller')).RefreshToken });
  expect(app.routeNames()).toEqual(['Tabbar']);
  expect(await storage.get(RobotChatParamsKey)).toBeNull();
});

test('other apps get their addresses, but never a script or a local file', async () => {
  await open('https://other.cn/a');
  const installer = 'https://other.cn/game.apk';
  const addresses = [
    'alipays://pay',
    'intent://scan#Intent;scheme=weixin;package=com.tencent.mm;end',
    'intent://a/b#Intent;scheme=file;end',
    'mqq://chat',
    ' JavaScript:alert(1)',
    'file:///data',
    'content://sms',
    'data:,x',
    installer,
  ];
  const android = Platform.OS === 'android';
  expect(addresses.filter(wouldLoad)).toEqual(android ? [] : [installer]);
  const opened = ['alipays://pay', 'weixin://scan', 'mqq://chat', ...(android ? [installer] : [])];
  expect(jest.mocked(Linking.openURL).mock.calls.flat()).toEqual(opened);
});

test('an iPhone user who has paid in the Alipay app returns to the page, and nothing else opens', async () => {
  const app = await open('https://other.cn/a');
  openFaceCheck('alipays://check', { returnUrl: 'veltrade://realNameAuth' });
  jest.mocked(Linking.openURL).mockClear();
  const order = '%2C%22dataString%22%3A%22%5C%22fromAppUrlScheme%5C%22%3A%5C%22other%5C%22%22%7D';
  const payment = (scheme: string) =>
    `alipay://alipayclient/?%7B%22requestType%22%3A%22SafePay%22%2C%22fromAppUrlScheme%22%3A%22${scheme}%22${order}`;
  wouldLoad(payment('alipays'));
  const scheme = Platform.OS === 'ios' ? 'veltrade' : 'alipays';
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([[payment(scheme)]]);

  await openLink('veltrade://safepay/?%7B%22memo%22%3A%7B%22ResultStatus%22%3A%229000%22%7D%7D');
  expect(shownToasts()).toEqual([]);
  expect(app.routeNames()).toEqual(['Tabbar', 'webView']);
});

test('a page that another screen covers opens nothing over it', async () => {
  const app = await open(`${SITE}/#/gift_shop`);
  await app.navigate('CdkExchange');
  const addresses = ['alipays://pay', 'intent://scan#Intent;scheme=weixin;end', 'https://other.cn/game.apk'];
  addresses.map(wouldLoad);
  await visit(`${SITE}/#/help_center`);
  expect(Linking.openURL).not.toHaveBeenCalled();
  expect(app.routeNames()).toEqual(['Tabbar', 'webView', 'CdkExchange']);
});

test('the bank’s form gives way to the binding result, which never loads as a page', async () => {
  const binding = {
    velThirdOrderId: 'V1',
    requestNo: 'R1',
    orderId: 'P1',
    title: '订单',
    isFinish: true,
    isDismiss: false,
  };
  const params = { ...binding, content: '<form></form>', titletText: '招商银行' };
  const app = await renderApp({ account: 'buyer', route: 'bankBindWebView', params });
  expect(screen.getByText('招商银行')).toBeOnTheScreen();
  expect(wouldLoad('https://bank.cn/step2')).toBe(true);
  act(() => expect(wouldLoad(`${SITE}/#/bind_result?ok=1`)).toBe(false));
  await settle();
  expect(app.routes().slice(1)).toEqual([{ name: 'QueryBindBanKResult', params: binding }]);
});
