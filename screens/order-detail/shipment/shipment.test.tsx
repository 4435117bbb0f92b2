import { act, fireEvent, screen } from '@testing-library/react-native';
import { deliveryApi } from '#/core/api/order/delivery';
import { ordersApi } from '#/core/api/order/orders';
import { goBack } from '#/core/navigation/navigate';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

async function openShipment(orderId: string) {
  const app = await renderApp({ account: 'seller', route: 'BuyerOrderDetial', params: { orderId } });
  await press('我要发货');
  return app;
}

const tick = (position: number) => fireEvent.press(screen.getAllByRole('checkbox')[position] ?? screen.root);
const deliveries = () => sandbox.calls(deliveryApi.merchantDeliver).map(({ body }) => body);

test('a renewal is delivered once every line is ticked, by its id alone', async () => {
  const app = await openShipment(ORDERS.twoLines);
  expect(screen.queryByLabelText('游戏密码')).toBeNull();
  tick(1);
  tick(0);
  tick(1);
  expect(button('发货完成')).toBeDisabled();
  tick(1);
  await press('发货完成', 2);

  expect(deliveries()).toEqual([{ OrderId: ORDERS.twoLines }]);
  await app.expectRoute('BuyerOrderDetial');
  expect(screen.queryByRole('button', { name: '我要发货' })).toBeNull();
});

test('after a lost answer, the next press finds the delivery and sends no second one', async () => {
  const app = await openShipment(ORDERS.twoLines);
  tick(0);
  tick(1);
  sandbox.override(deliveryApi.merchantDeliver, { loseAnswer: true, times: 1 });
  await press('发货完成');
  await app.expectRoute('SubmitShipment');
  await press('发货完成');
  await app.expectRoute('BuyerOrderDetial');
  expect(deliveries()).toHaveLength(1);
});

test('a seller who corrects the password after a lost answer is told that the old one was sent', async () => {
  const app = await openShipment(ORDERS.firstChargePaid);
  tick(0);
  fill('游戏账号', 'chenxi2026');
  fill('游戏密码', 'Cx88win');
  sandbox.override(deliveryApi.merchantDeliver, { loseAnswer: true, times: 1 });
  await press('发货完成');
  fill('游戏密码', 'Cx89win');
  await press('发货完成');
  expect(deliveries()).toHaveLength(1);
  expect(screen.getByText('上次提交已经生效，本次修改没有提交')).toBeOnTheScreen();
  await app.expectRoute('SubmitShipment');
  fill('游戏密码', 'Cx88win');
  await press('发货完成');
  await app.expectRoute('BuyerOrderDetial');
});

test('a refused delivery makes the order below load again', async () => {
  const app = await openShipment(ORDERS.twoLines);
  tick(0);
  tick(1);
  sandbox.override(deliveryApi.merchantDeliver, { code: 1, message: '订单已取消' });
  const loads = sandbox.calls(ordersApi.detail).length;
  await press('发货完成');
  await app.expectRoute('SubmitShipment');
  act(goBack);
  await settle();
  expect(sandbox.calls(ordersApi.detail)).toHaveLength(loads + 1);
});

test('a first charge needs its account and password, which the seller can look up afterwards', async () => {
  const orderId = ORDERS.firstChargePaid;
  const app = await openShipment(orderId);
  tick(0);
  fill('游戏账号', 'chenxi2026');
  await press('发货完成');
  expect(screen.getByText('请输入游戏密码')).toBeOnTheScreen();
  fill('游戏密码', 'Cx88win');
  await press('发货完成');
  expect(deliveries()).toEqual([
    { OrderId: orderId, GameAccount: 'chenxi2026', PassWord: 'Cx88win', RoleName: '' },
  ]);

  await app.navigate('CheckAccount', { orderId });
  expect(screen.getByText('Cx88win')).toBeOnTheScreen();
});
