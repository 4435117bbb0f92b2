import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { CurrentRole } from '#/core/api/order/codes';
import { evaluationsApi } from '#/core/api/order/evaluations';
import { ordersApi } from '#/core/api/order/orders';
import { goBack } from '#/core/navigation/navigate';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { hearOrderDeeds } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

test('a refused comment is kept, and the order looked at again; a saved one is sent once and announced though the user has left', async () => {
  jest.useFakeTimers();
  const heard = hearOrderDeeds();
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
  expect(heard).toHaveBeenCalledTimes(1);
  await press('提交评价', 2);
  act(goBack);
  await passTime(250);
  expect(heard).toHaveBeenCalledTimes(Platform.OS === 'android' ? 2 : 1);
  await passTime(750);

  const sent = {
    body: [
      { StarsCount: 5, Remark: '', Type: 1 },
      { Remark: '爽快', Type: 3 },
    ],
  };
  expect(sandbox.calls(evaluationsApi.submit)).toMatchObject([sent, sent]);
  expect(heard).toHaveBeenCalledTimes(2);
});

test('a comment that has been sent is no draft: its order is returned to', async () => {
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
