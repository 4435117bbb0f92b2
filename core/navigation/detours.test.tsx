/*
 * Follows users whom a screen sends on to the login or to the real-name choice. Leaving such a
 * detour must lead back to the screen behind without opening the detour again, while a new press,
 * a pull or a newly opened screen may lead there once more. Time is faked, and the cases let it
 * pass before they look at the route, so that requests and delayed navigation can finish.
 */
import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { ordersApi } from '#/core/api/order/orders';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { changeAppState } from '#/testing/stand-ins/appState';
import { touch } from '#/testing/steps';
import { passTime } from '#/testing/time';

beforeEach(() => void jest.useFakeTimers());

/**
 * The wait after going back matters: a screen behind that asked for the login again would have
 * opened it by then.
 */
async function leave() {
  act(goBack);
  await passTime(1500);
}

test.each([
  ['BuyerOrderDetial', { orderId: ORDERS.paid }],
  ['AfterOrderDetail', { orderID: ORDERS.afterSaleOpen, afterID: CASES.open }],
  ['CashWithdrawal', undefined],
  ['ShippingOrderSure', { shopNumber: OFFERS.receiving }],
] as const)('a visitor can leave the login that %s opens, for good', async (route, params) => {
  const app = await renderApp({ route, params } as Parameters<typeof renderApp>[0]);
  await passTime(1500);
  await app.expectRoute('Login');
  await leave();
  await app.expectRoute(route);
});

test('a user whose session has ended elsewhere can leave the login, and a press leads there again', async () => {
  const app = await renderApp({ account: 'buyer' });
  // The app still believes it is logged in; only the server knows that the session is over.
  await sandbox.act('revoke-session', { account: 'buyer' });
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid });
  await passTime(1500);
  await app.expectRoute('Login');
  await leave();
  await app.expectRoute('BuyerOrderDetial');
  await touch('重新加载');
  await app.expectRoute('Login');
});

test('a notification that opens a screen just before the app is in front leads to the login', async () => {
  const app = await renderApp({ route: 'SystemMessage' });
  await passTime(1500);
  await leave();
  // The first call leaves the login, the second SystemMessage itself, so the push below starts
  // from the tabs.
  await leave();
  await app.expectRoute('Home');
  await setAppState('background');
  // No press comes before this screen, yet it must not be taken for the one whose login was turned
  // down.
  act(() => pushScreen('SystemMessage'));
  await setAppState('active');
  await passTime(1500);
  await app.expectRoute('Login');
});

test('a screen that is loading while the system asks something leads to the login', async () => {
  const app = await renderApp();
  act(() => pushScreen('BuyerOrderDetial', { orderId: ORDERS.paid }));
  // The app turns inactive while the order is still loading, so the need for a login arises when
  // the app is not in front.
  act(() => changeAppState('inactive'));
  await passTime(1500);
  await setAppState('active');
  await app.expectRoute('Login');
});

test('pulling a list leads to the login, as a press does', async () => {
  const app = await renderApp({ route: 'GoodsBuyListController' });
  await passTime(1500);
  await app.expectRoute('Login');
  await leave();
  await app.expectRoute('GoodsBuyListController');
  // Calls the handler directly, since a pull is no press. The last RefreshControl is taken because
  // several may be rendered.
  act(() => void screen.UNSAFE_getAllByType(RefreshControl).at(-1)?.props.onRefresh());
  await passTime(1500);
  await app.expectRoute('Login');
});

test('a user who does not give their real name is not asked for it again by the screen behind', async () => {
  sandbox.override(ordersApi.detail, { code: 4002, message: '请先实名认证' });
  const app = await renderApp({
    account: 'buyer',
    route: 'BuyerOrderDetial',
    params: { orderId: ORDERS.paid },
  });
  await passTime(1500);
  await app.expectRoute('RealNameChooseWay');
  await leave();
  await app.expectRoute('BuyerOrderDetial');
});
