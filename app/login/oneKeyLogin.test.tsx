import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { CodePurpose } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { ordersApi } from '#/core/api/order/orders';
import { goToLogin } from '#/core/navigation/loginEntry';
import { sdkControl } from '#/core/platform/sdk/standIns';
import type { OneKeyStatus } from '#/core/platform/sdk/types';
import { LoginTool } from '#/core/session/LoginTool';
import { flashTokenOf } from '#/sandbox/world/logins';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { listenTo } from '#/testing/events';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

const isAndroid = Platform.OS === 'android';
const logins = () => sandbox.calls(loginApi.byPhoneNo);
/**
 * Counts how often the app asked the SDK to close the carrier's page. Several tests expect this on
 * Android only.
 */
const timesClosed = () => sdkControl.calls('oneKey.finishAuthActivity').length;

async function report(status: OneKeyStatus) {
  act(() => sdkControl.raise('getOpenLoginAuthStatus', status));
  await settle();
}

/**
 * The token comes in a different shape on each platform: on Android as JSON text inside a typed
 * result, elsewhere as a plain field.
 */
function logInAs(phone: string) {
  const token = flashTokenOf(phone);
  return report(isAndroid ? { type: 1, code: '1000', result: JSON.stringify({ token }) } : { token });
}

beforeEach(() => jest.useFakeTimers());

// Each number stands for an account in a different state, and so leads to a different next step.
test.each([
  ['13800000101', 'OneKeyLogin', { type: 3, lockTime: expect.stringMatching(/^\d{4}-\d\d-\d\d$/) }],
  [
    '13800000102',
    'ThirdLoginBindPhone',
    { Purpose: CodePurpose.Activation, ValidateRegCode: expect.any(String) },
  ],
  ['13800000104', 'LoginVerifyChooseWay', { code: expect.any(String) }],
  ['13900000001', 'SetLoginPassword', { phone: '', phoneCode: expect.any(String) }],
] as const)('the number %s leads to %s, in place of the login screen', async (phone, route, params) => {
  const app = await renderApp({ route: 'Login' });
  await logInAs(phone);
  await passTime(250);
  // The change takes two steps: after 250 ms only the bottom route is left, and by 500 ms the next
  // screen lies on it.
  expect(app.routes()).toHaveLength(1);
  await passTime(250);
  expect(app.routes()[1]).toMatchObject({ name: route, params });
  expect(timesClosed()).toBe(isAndroid ? 1 : 0);
});

test('a second token within three seconds is dropped, and without an answer the page stays', async () => {
  sandbox.override(loginApi.byPhoneNo, { drop: true });
  await renderApp();
  // The tokens come at about 0, 2 and 4 seconds. The second is dropped. The third counts again,
  // which shows that the three seconds run from the first token and are not prolonged by the
  // dropped one.
  for (const sent of [1, 1, 2]) {
    await logInAs('13800000001');
    expect(logins()).toHaveLength(sent);
    await passTime(2000);
  }
  expect(timesClosed()).toBe(0);
});

test('after the login, the user is asked for the real name that the screen below needs', async () => {
  const params = { orderId: ORDERS.paid };
  const app = await renderApp({ route: 'BuyerOrderDetial', params });
  await passTime(1500);
  // Set only after the order has had time to load, so that the refusal meets the requests made
  // after the login.
  sandbox.override(ordersApi.detail, { code: 4002, message: '请先实名认证' });
  // The carrier's page lies over the app.
  await setAppState('background');
  await logInAs('13800000001');
  await setAppState('active');
  await passTime(3000);
  await app.expectRoute('RealNameChooseWay');
});

test('only the retry from the cancellation dialog carries the confirmation', async () => {
  await renderApp();
  await logInAs('13800000103');
  fireEvent.press(screen.getByRole('button', { name: '继续登录' }));
  // Gets past the three seconds in which another token would be dropped.
  await passTime(3000);
  await logInAs('13800000103');

  // The first call is refused, the retry from the dialog confirms, and the later login starts
  // without the confirmation. `Object` turns a missing body into an empty object, on which `in`
  // does not throw.
  expect(logins().map(({ code, body }) => [code, 'ConfirmToken' in Object(body)])).toEqual([
    [9001, false],
    [0, true],
    [0, false],
  ]);
});

test('on Android the login screen stands in for a page that fails to open, and yields to one that opens', async () => {
  const app = await renderApp();
  await report({ type: 0, code: 1003 });
  await app.expectRoute(isAndroid ? 'Login' : 'Home');
  // Only Android put the login screen up, so elsewhere both reports must leave Home as it is.
  await report({ type: 0, code: 1000 });
  await app.expectRoute('Home');
});

if (isAndroid) {
  describe("while the carrier's page is in front, and no timer runs,", () => {
    // Carries a token just as a login does, so the app must go by the code and not by the token's
    // presence.
    const leave = () => report({ type: 1, code: 1011, result: '{"token":"flash-13800000001"}' });

    // Opens the carrier's page as a user would, and starts listening only then, so that the count
    // covers just what follows.
    async function openPage() {
      sdkControl.answer({ 'oneKey.isMobileEnableNet': true });
      await renderApp();
      act(() => goToLogin());
      await settle();
      expect(sdkControl.calls('oneKey.openLoginAuth')).toHaveLength(1);
      return listenTo('UserCancelLoginNoti');
    }

    test('leaving it cancels the login', async () => {
      const cancelled = await openPage();
      await leave();
      expect(logins()).toEqual([]);
      expect(cancelled).toHaveBeenCalledTimes(1);
    });

    // Nothing here calls `passTime`, so closing the page must not depend on a delay.
    test.each([
      ['a login', '13800000001'],
      ['a second step', '13800000104'],
      ['a question', '13800000103'],
    ])('%s closes it without cancelling the login', async (_, phone) => {
      const cancelled = await openPage();
      await logInAs(phone);
      expect(timesClosed()).toBeGreaterThan(0);
      // The report of leaving may still arrive after the app has closed the page itself, and must
      // not count as the user's refusal.
      await leave();
      expect(cancelled).not.toHaveBeenCalled();
    });
  });
}

test.each([
  ['another way', 2, 'Login'],
  ['WeChat', 4, 'ThirdLoginBindPhone'],
] as const)("on Android, choosing %s closes the carrier's page and goes on", async (_, type, route) => {
  sdkControl.answer({ 'weChat.authorize': { code: 'wechat-unbound' } });
  const app = await renderApp();
  await report({ type });
  // Elsewhere than on Android, the same report must change nothing.
  await app.expectRoute(isAndroid ? route : 'Home');
  expect(timesClosed()).toBe(isAndroid ? 1 : 0);
});

test.each([
  ['one-key', loginApi.byPhoneNo, () => logInAs('13800000001')],
  ['WeChat', loginApi.byThirdParty, () => report({ type: 4 })],
] as const)(
  'a slow %s login does not replace the one that the user has made meanwhile',
  async (_, endpoint, begin) => {
    sdkControl.answer({ 'weChat.authorize': { code: 'wechat-bound' } });
    await renderApp();
    // The order matters: the slow login is under way before the seller signs in, and its answer
    // arrives after the seller's token has been read.
    const release = sandbox.hold(endpoint);
    await begin();
    await sandbox.signIn('seller');
    const token = await LoginTool.getRefreshToken();
    release();
    await settle();
    await settle();
    // A late answer that still took effect would have replaced the seller's refresh token.
    expect(await LoginTool.getRefreshToken()).toBe(token);
  },
);

test('a WeChat identity without a phone asks for none over the screen that the user has gone to since', async () => {
  sdkControl.answer({ 'weChat.authorize': { code: 'wechat-unbound' } });
  const app = await renderApp();
  // Holds the answer until the user has opened another screen. Asking for the phone then would add
  // a third route.
  const release = sandbox.hold(loginApi.byThirdParty);
  await report({ type: 4 });
  await app.navigate('CdkExchange');
  release();
  await settle();
  expect(app.routeNames()).toEqual(['Tabbar', 'CdkExchange']);
});
