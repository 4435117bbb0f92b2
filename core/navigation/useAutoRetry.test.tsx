import { act, screen } from '@testing-library/react-native';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { ordersApi } from '#/core/api/order/orders';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, touch } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

beforeEach(() => void jest.useFakeTimers());

const NO_NETWORK = ['请检查您的网络是否已经连接'];

test('a load without an answer is retried in silence, and no more once it succeeds', async () => {
  sandbox.override(fundInfoApi.base, { drop: true, times: 3 });
  await renderApp({ account: 'buyer', route: 'MyWallet' });
  await passTime(1000);
  expect(shownToasts()).toEqual(NO_NETWORK);
  expect(screen.getByLabelText('可用余额 --')).toBeOnTheScreen();

  await passTime(10_000);
  expect(sandbox.calls(fundInfoApi.base).length).toBeGreaterThan(1);
  expect(shownToasts()).toEqual([]);
  await passTime(40_000);
  expect(screen.getByLabelText(/^可用余额 \d/)).toBeOnTheScreen();
  await passTime(60_000);
  expect(sandbox.calls(fundInfoApi.base)).toHaveLength(4);
});

test('a page stays as it is while it is asked for, and a press is answered', async () => {
  sandbox.override(shopDetailApi.get, { drop: true });
  await renderApp({ account: 'buyer', route: 'GoodsDetail', params: { ShopNumber: GOODS.account } });
  await passTime(9000);
  const release = sandbox.hold(shopDetailApi.get);
  await passTime(3000);
  expect(button('重新加载')).toBeOnTheScreen();
  release();
  await passTime(3000);
  expect(shownToasts()).toEqual([]);
  await touch('重新加载');
  await passTime(500);
  expect(shownToasts()).toEqual(NO_NETWORK);
});

test('nothing is asked for from the background, under another screen, or after a refusal', async () => {
  sandbox.override(fundInfoApi.base, { drop: true, times: 1 });
  sandbox.override(fundInfoApi.base, { code: 1, message: '服务繁忙' });
  await renderApp({ account: 'buyer', route: 'MyWallet' });
  await passTime(1000);
  const asked = () => sandbox.calls(fundInfoApi.base).length;
  const before = asked();
  await setAppState('background');
  await passTime(30_000);
  expect(asked()).toBe(before);
  act(() => pushScreen('CdkExchange'));
  await setAppState('active');
  await passTime(30_000);
  expect(asked()).toBe(before);

  act(goBack);
  await passTime(500);
  const refused = asked();
  expect(refused).toBeGreaterThan(before);
  await passTime(30_000);
  expect(asked()).toBe(refused);
});

test('a side request of an order comes while its reader stays', async () => {
  sandbox.override(ordersApi.progress, { drop: true, times: 1 });
  await renderApp({ account: 'buyer', route: 'BuyerOrderDetial', params: { orderId: ORDERS.paid } });
  await passTime(1000);
  const asked = sandbox.calls(ordersApi.progress).length;
  await passTime(11_000);
  expect(sandbox.calls(ordersApi.progress)).toHaveLength(asked + 1);
});

test("a visitor's recommended goods come while they stay", async () => {
  sandbox.override(goodsQueryApi.list, { drop: true, times: 1 });
  await renderApp();
  await passTime(1000);
  shownToasts();
  expect(screen.queryByText('查看更多商品')).toBeNull();
  sandbox.override(goodsQueryApi.list, { drop: true, times: 1 });
  await passTime(10_000);
  expect(shownToasts()).toEqual([]);
  await passTime(10_000);
  expect(screen.getByText('查看更多商品')).toBeOnTheScreen();
});
