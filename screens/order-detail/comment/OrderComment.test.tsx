import { act, screen } from '@testing-library/react-native';
import { CurrentRole } from '#/core/api/order/codes';
import { evaluationsApi } from '#/core/api/order/evaluations';
import { ordersApi } from '#/core/api/order/orders';
import { goBack } from '#/core/navigation/navigate';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { listenToOwnOrderChanges } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

test('a refused comment stays and reloads the order; a saved one is sent once and announced', async () => {
  jest.useFakeTimers();
  const changes = listenToOwnOrderChanges();
  sandbox.override(evaluationsApi.submit, { code: 1, message: '系统繁忙', times: 1 });
  await renderApp({
    account: 'seller',
    route: 'OrderComment',
    params: { orderId: ORDERS.completed, role: CurrentRole.Seller },
  });
  fill('对买家的评价', '爽快');
  const loads = sandbox.calls(ordersApi.detail).length;
  await press('提交评价');
  expect(sandbox.calls(ordersApi.detail)).toHaveLength(loads + 1);
  expect(changes).toHaveBeenCalledTimes(1);
  await press('提交评价', 2);
  act(goBack);
  await passTime(1000);

  const sent = {
    body: [
      { StarsCount: 5, Remark: '', Type: 1 },
      { Remark: '爽快', Type: 3 },
    ],
  };
  expect(sandbox.calls(evaluationsApi.submit)).toMatchObject([sent, sent]);
  expect(changes).toHaveBeenCalledTimes(2);
});

test('a comment that has been sent is no draft: its screen may close on the way back to the order', async () => {
  const orderId = ORDERS.completed;
  const app = await renderApp({ account: 'seller', route: 'BuyerOrderDetial', params: { orderId } });
  await app.navigate('OrderComment', { orderId, role: CurrentRole.Seller });
  await press('提交评价');
  act(() => openOrderDetail(orderId));
  expect(app.routeNames()).toEqual(['Tabbar', 'BuyerOrderDetial']);
});

test('a saved evaluation can only be read', async () => {
  sandbox.override(evaluationsApi.list, {
    data: [
      { IsComment: true, StarsCount: 3, NickName: '金牌客服小薇一二三四', FavorablePerc: '98.56%' },
      { IsComment: true, FavorablePerc: '' },
    ],
  });
  await renderApp({
    account: 'buyer',
    route: 'OrderCommented',
    params: { orderId: ORDERS.commented, role: CurrentRole.Buyer },
  });
  for (const text of ['金牌客服小薇一二', '好评率98.6%', '卖家', '好评率0.0%'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getByRole('img', { name: '3星' })).toBeOnTheScreen();
  expect(screen.getAllByPlaceholderText('未填写')).toHaveLength(2);
  expect(screen.queryByText('提交评价')).toBeNull();
});
