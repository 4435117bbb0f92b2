import { act, fireEvent, screen } from '@testing-library/react-native';
import { appEvents } from '#/core/events/appEvents';
import { closeScreen, goBack, openRoutes, pushScreen, replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import type { ScreenName } from '#/core/navigation/routes';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { updateOffer } from '#/screens/home/start-up/updates';
import { holderOf, presentedScreens, testOnIos } from '#/testing/iosWindow';
import { fill, press } from '#/testing/orderConfirm';
import { renderApp } from '#/testing/renderApp';
import { passTime } from '#/testing/time';

const keyOf = (name: ScreenName) => openRoutes().find((route) => route.name === name)?.key ?? '';

testOnIos('a modal that closes under another leaves with it, and is at once out of use', async () => {
  const app = await renderApp({ route: 'Login' });
  act(() => pushScreen('FindPassword'));
  act(() => pushScreen('CdkExchange'));

  act(() => closeScreen(keyOf('Login')));
  act(() => closeScreen(keyOf('FindPassword')));
  expect(app.routeNames()).toEqual(['Tabbar', 'CdkExchange']);
  expect(presentedScreens()).toEqual(['Login', 'FindPassword', 'CdkExchange']);
  expect(screen.queryByPlaceholderText(/手机号/, { includeHiddenElements: true })).toBeNull();

  act(() => closeScreen(keyOf('CdkExchange')));
  expect(app.routeNames()).toEqual(['Tabbar']);
  expect(presentedScreens()).toEqual([]);
});

testOnIos('once an order is paid, its sheet leaves together with the cashier above it', async () => {
  jest.useFakeTimers();
  const params = { shopNumber: GOODS.coins, goodsVersion: 1 };
  const app = await renderApp({ account: 'buyer', route: 'OrdinaryOrderSureModal', params });
  await passTime(500);
  await press('checkbox', '同意用户服务协议');
  fill({ 收货角色: '慕容听雪' });
  await passTime(2500);
  await press('button', /^确认订单/);
  await app.expectRoute('CashDesk');

  // The cashier stays while it looks up where a payment leads.
  const { orderId = '' } = (openRoutes().at(-1)?.params ?? {}) as Partial<CashDeskParams>;
  act(() => appEvents.emit('PayOrderCharged', orderId));
  expect(app.routeNames()).toEqual(['Tabbar', 'CashDesk']);
  expect(presentedScreens()).toEqual(['OrdinaryOrderSureModal', 'CashDesk']);
  act(goBack);
  expect(presentedScreens()).toEqual([]);
});

testOnIos(
  'a screen that is put in place of a covered modal waits, unless it can lie below them all',
  async () => {
    const app = await renderApp({ route: 'Login' });
    act(() => pushScreen('FindPassword'));
    act(() => pushScreen('CdkExchange'));

    act(() => replaceScreen(keyOf('FindPassword'), 'ShowBindBanKResult'));
    expect(app.routeNames()).toEqual(['Tabbar', 'Login', 'ShowBindBanKResult', 'CdkExchange']);
    expect(presentedScreens()).toEqual(['Login', 'FindPassword', 'CdkExchange']);

    act(() => replaceScreen(keyOf('Login'), 'MyWallet'));
    expect(presentedScreens()).toEqual(['Login', 'FindPassword', 'CdkExchange']);

    act(() => closeScreen(keyOf('CdkExchange')));
    expect(app.routeNames()).toEqual(['Tabbar', 'MyWallet', 'ShowBindBanKResult']);
    expect(presentedScreens()).toEqual([]);
  },
);

testOnIos('a forced update and a toast stay above a login that opens after them', async () => {
  const app = await renderApp();
  await app.navigate('Login');
  act(() => ToastUtil.showText('请先登录'));
  const toast = holderOf('请先登录');
  fireEvent(screen.getByPlaceholderText(/手机号/), 'willAppear');
  expect(holderOf('请先登录')).not.toBe(toast);

  act(() => updateOffer.set({ isHotFix: false, mustUpData: true, info: {} }));
  const update = holderOf('发现新版本');
  act(() => pushScreen('FindPassword'));
  fireEvent(screen.getByText('找回密码'), 'willAppear');
  expect(holderOf('发现新版本')).not.toBe(update);
});
