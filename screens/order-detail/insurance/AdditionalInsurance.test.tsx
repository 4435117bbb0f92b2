import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { addedInsuranceApi } from '#/core/api/order/addedInsurance';
import { OrderStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { goBack } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { granted } from '#/sandbox/world/granted';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const OrderId = ORDERS.accountPaid;
const open = () =>
  renderApp({
    account: 'buyer',
    route: 'AdditionalInsurance',
    params: { LastId: GAMES.flagship.Id, OrderId, Price: 99 },
  });
const purchases = () => sandbox.calls(addedInsuranceApi.buy).map(({ body }) => body);

test('the chosen one of the plans that fit is bought, once', async () => {
  const app = await open();
  expect(screen.queryByText(/永久包赔|15天服务期/)).toBeNull();
  expect(screen.getByRole('radio', { name: /30天服务期/ })).toBeChecked();
  fireEvent.press(screen.getByText('90天服务期'));
  fireEvent.press(screen.getByText('90天服务期'));
  const confirm = screen.getByRole('button', { name: '确定' });
  await press('确定', 2);

  await app.expectRoute('CashDesk');
  // The button is within reach while the cashier slides in.
  fireEvent.press(confirm);
  await settle();
  expect(purchases()).toEqual([
    {
      OrderId,
      InsuranceId: 'bx-90',
      UseRedPacket: false,
      ClientType: Platform.OS === 'ios' ? '1003' : '1004',
      ReturnUrl: 'veltrade://GoodsBuyListController',
    },
  ]);
});

test('after the payment the form is closed, and no second list opens', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer', route: 'GoodsBuyListController' });
  await app.navigate('AdditionalInsurance', { LastId: GAMES.flagship.Id, OrderId, Price: 99 });
  await press('确定');
  const { payments } = sandbox.world;
  for (const payOrder of payments.all()) payments.settle(payOrder, 0);
  await app.navigate('PayResult', { orderId: payments.all()[0]?.id ?? '' });
  expect(app.routeNames()).not.toContain('AdditionalInsurance');
  await passTime(5000);
  expect(app.routeNames()).toEqual(['Tabbar', 'GoodsBuyListController']);
});

describe('after a payment in Alipay, the next press', () => {
  async function payInAlipay() {
    const app = await open();
    await press('确定');
    const cashier = app.routes().at(-1);
    fireEvent.press(screen.getByRole('radio', { name: '花呗支付' }));
    await press('立即支付');
    return { app, cashier };
  }

  test('leads back to that payment while the provider has not confirmed it', async () => {
    const { app, cashier } = await payInAlipay();
    act(goBack);
    await press('确定');
    expect(app.routes().at(-1)).toMatchObject({ name: 'CashDesk', params: cashier?.params });
    expect(purchases()).toHaveLength(1);
  });

  test('buys nothing more once the provider has the money, even if its notice was lost', async () => {
    const { app } = await payInAlipay();
    await sandbox.act('pay-outside', { notice: 'is lost' });
    act(goBack);
    await press('确定');
    expect(app.routeNames()).toEqual(['Tabbar', 'PayResult']);
    expect(purchases()).toHaveLength(1);
  });
});

test.each([
  ['insured elsewhere', () => ({ shown: { BuyInsuranceType: 1 } }), 'Home'],
  ['cancelled', () => ({ status: OrderStatus.Cancelled }), 'AdditionalInsurance'],
])('an order that has been %s meanwhile is offered no unpaid insurance', async (_, change, route) => {
  const app = await open();
  await press('确定');
  act(goBack);
  Object.assign(granted(sandbox.world.orders.get(OrderId)), change());
  await press('确定');
  await app.expectRoute(route as 'Home');
  expect(sandbox.world.payments.all()).toHaveLength(1);
});

test('a refusal, as for an order that has been insured elsewhere, makes the list below reload', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer', route: 'GoodsBuyListController' });
  await app.navigate('AdditionalInsurance', { LastId: GAMES.flagship.Id, OrderId, Price: 99 });
  sandbox.override(addedInsuranceApi.buy, { code: 1, message: '订单已投保' });
  await press('确定');
  const listings = sandbox.calls(ordersApi.list).length;
  act(goBack);
  await passTime(500);
  expect(sandbox.calls(ordersApi.list).length).toBeGreaterThan(listings);
});

test('without plans the service is left to refuse', async () => {
  sandbox.override(insuranceApi.configurations, { data: {} });
  await open();
  await press('确定');
  expect(await screen.findByText('请选择要购买的保险')).toBeOnTheScreen();
  expect(purchases()).toMatchObject([{ InsuranceId: '' }]);
});
