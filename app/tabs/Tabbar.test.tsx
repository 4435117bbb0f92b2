import { act, fireEvent, screen } from '@testing-library/react-native';
import { sellerApi } from '#/core/api/goods/seller';
import { sessionApi } from '#/core/api/login/session';
import { realNameApi } from '#/core/api/newuser/realName';
import { TabbarSelectMineNoti, UserCancelLoginNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

async function pressTab(name: string) {
  fireEvent.press(screen.getByRole('tab', { name }));
  await settle();
}

test.each([
  [undefined, 'Login'],
  ['seller', 'Sell'],
  ['unverified', 'RealNameChooseWay'],
  ['failed', 'RealNameChooseWay'],
  ['waiting', 'RealNameCompleted'],
] as const)('the sell tab takes %s to %s, and is never the focused tab', async (account, route) => {
  const app = await renderApp({ account });
  await pressTab('我要卖');
  await app.expectRoute(route);
  act(goBack);
  await app.expectRoute('Home');
});

test('a seller who is frozen is told why, once for several taps', async () => {
  const app = await renderApp({ account: 'frozen-seller' });
  const release = sandbox.hold(sellerApi.canPublish);
  await pressTab('我要卖');
  await pressTab('我要卖');
  release();
  await settle();
  expect(screen.getByText('您的账户发布商品功能已被冻结！')).toBeOnTheScreen();
  expect(screen.getByText(/发布的商品与描述不符/)).toBeOnTheScreen();
  await app.expectRoute('Home');
});

test('if the service says nothing about a freeze, none is shown', async () => {
  const app = await renderApp({ account: 'seller' });
  sandbox.override(sellerApi.canPublish, { data: null });
  await pressTab('我要卖');
  expect(sandbox.calls(sellerApi.canPublish)).toHaveLength(1);
  expect(screen.queryByText('您的账户发布商品功能已被冻结！')).toBeNull();
  await app.expectRoute('Home');
});

test('a refused query shuts the sell gate with its message', async () => {
  const app = await renderApp({ account: 'seller' });
  sandbox.override(realNameApi.certificateStatus, { code: 500, message: '认证服务维护中' });
  await pressTab('我要卖');
  expect(await screen.findByText('认证服务维护中')).toBeOnTheScreen();
  await app.expectRoute('Home');
});

test('the Message tab opens after the login that it asked for, and after no later one', async () => {
  const app = await renderApp();
  await pressTab('消息');
  await app.expectRoute('Login');
  await sandbox.signIn('buyer');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await app.expectRoute('Message');

  await pressTab('首页');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();
  await app.expectRoute('Home');
});

test.each([
  ['of a user', 'buyer', 'Message'],
  ['whose login was given up', undefined, 'Login'],
] as const)('a press of the Message tab %s leaves the next login alone', async (_, account, route) => {
  const app = await renderApp({ account });
  await pressTab('消息');
  await app.expectRoute(route);
  if (account) await pressTab('首页');
  else act(goBack);
  await app.expectRoute('Home');
  await sandbox.signIn('buyer');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();
  await app.expectRoute('Home');
});

test('a login leaves the screen open that the user has gone to since', async () => {
  const app = await renderApp();
  await pressTab('消息');
  await app.navigate('CdkExchange');
  await sandbox.signIn('buyer');
  act(() => appEvents.emit(UserLoginSuccessNoti));
  await settle();
  await app.expectRoute('CdkExchange');
});

test("a link's parameters for a tab apply to that visit only", async () => {
  const app = await renderApp();
  await app.navigate('Buy', { property: '装备' });
  await pressTab('首页');
  await pressTab('我要买');
  await app.expectRoute('Buy');
  expect(navigationRef.getCurrentRoute()?.params).toBeUndefined();
});

test('a tab ignores presses while another screen covers it', async () => {
  const app = await renderApp({ account: 'buyer' });
  const messages = screen.getByRole('tab', { name: '消息' });
  await app.navigate('CdkExchange');
  fireEvent.press(messages);
  await settle();
  await app.expectRoute('CdkExchange');
});

test('an unreachable login service opens neither the Message tab nor a login', async () => {
  const app = await renderApp({ account: 'buyer' });
  sandbox.override(sessionApi.isLoginByRefreshToken, { drop: true });
  await pressTab('消息');
  await app.expectRoute('Home');
});

test('a login that is left by the back key or the close button has been cancelled', async () => {
  const app = await renderApp({ route: 'Login' });
  const cancelled = jest.fn();
  appEvents.on(UserCancelLoginNoti, cancelled);
  act(goBack);
  await app.expectRoute('Home');
  expect(cancelled).toHaveBeenCalledTimes(1);

  await app.navigate('Login');
  fireEvent.press(screen.getByRole('button', { name: '关闭' }));
  await app.expectRoute('Home');
  expect(cancelled).toHaveBeenCalledTimes(2);
});

test.each([
  [undefined, 0],
  ['buyer', 1],
])('the Mine tab opens for %s, and is announced only for a user', async (account, times) => {
  const app = await renderApp({ account });
  const announced = jest.fn();
  appEvents.on(TabbarSelectMineNoti, announced);
  await pressTab('我的');
  await app.expectRoute('Mine');
  expect(announced).toHaveBeenCalledTimes(times);
});
