import { act, screen } from '@testing-library/react-native';
import { generalFormApi } from '#/core/api/form/generalForm';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { ordersApi } from '#/core/api/order/orders';
import { goBack } from '#/core/navigation/navigate';
import { granted } from '#/sandbox/world/granted';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

test('the filled form leads to one cashier, also after a pay order has failed', async () => {
  const orderId = ORDERS.accountConfirmed;
  sandbox.override(gameAccountApi.transferFee, { data: { Value: 12.345 } });
  sandbox.override(payOrderApi.create, { drop: true, times: 1 });
  const app = await renderApp({ account: 'buyer', route: 'TransferAccount', params: { orderId } });
  expect(screen.getByText('¥ 12.345')).toBeOnTheScreen();
  expect(sandbox.calls(generalFormApi.get)).toMatchObject([
    { query: { ObjectType: '7', TypeId: sandbox.world.orders.get(orderId)?.lines[0]?.listing.goodsTypeId } },
  ]);
  expect(button('提交过户')).toBeDisabled();

  fill('换绑手机号', '13800001234');
  await press('提交过户');
  await app.expectRoute('TransferAccount');
  await press('提交过户', 2);

  await app.expectRoute('CashDesk', { isFinish: true });
  expect(sandbox.calls(gameAccountApi.transfer)).toMatchObject([
    { body: { ObjectId: orderId, IsWap: false, ReturnUrl: 'veltrade://BuyerOrderDetial?orderId={OrderId}' } },
  ]);
});

test('a field that is emptied while the press waits stops the submission', async () => {
  const orderId = ORDERS.accountConfirmed;
  await renderApp({ account: 'buyer', route: 'TransferAccount', params: { orderId } });
  fill('换绑手机号', '13800001234');
  await press('提交过户');
  act(goBack);
  const release = sandbox.hold(payResultApi.state);
  await press('提交过户');
  fill('换绑手机号', '');
  release();
  await settle();
  expectTexts('换绑手机号未正确填写');
  expect(sandbox.calls(gameAccountApi.transfer)).toHaveLength(1);
});

test('a transfer that was only requested does not count as paid', async () => {
  const orderId = ORDERS.accountConfirmed;
  const app = await renderApp({ account: 'buyer', route: 'TransferAccount', params: { orderId } });
  fill('换绑手机号', '13800001234');
  await press('提交过户');
  act(goBack);
  granted(sandbox.world.orders.get(orderId)).shown.IsTransferAccount = true;
  await press('提交过户');
  await app.expectRoute('CashDesk');
});

test('a transfer does not count as paid because its order was paid in another app', async () => {
  const orderId = ORDERS.accountConfirmed;
  const { payments, users } = sandbox.world;
  const payerId = users.named('buyer').id;
  const bill = { payerId, amount: 99, purpose: '购买商品', businessId: orderId, returnUrl: '', onPaid() {} };
  const purchase = payments.open(payments.request(bill), payerId);
  if (!('id' in purchase)) throw new Error('No pay order');
  const app = await renderApp({ account: 'buyer', route: 'CashDesk', params: { orderId: purchase.id } });
  await choose('radio', '花呗支付');
  await press('立即支付');
  payments.settle(purchase, 0);
  act(goBack);

  await app.navigate('TransferAccount', { orderId });
  fill('换绑手机号', '13800001234');
  await press('提交过户');
  await press('立即支付');
  expect(screen.getByLabelText('支付密码')).toBeOnTheScreen();
});

test('the fee shows even without the order, and the button stays disabled until a retry', async () => {
  sandbox.override(ordersApi.detail, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(generalFormApi.get, { data: [] });
  await renderApp({
    account: 'buyer',
    route: 'TransferAccount',
    params: { orderId: ORDERS.accountConfirmed },
  });
  expect(screen.getByText('过户手续费')).toBeOnTheScreen();
  expect(button('提交过户')).toBeDisabled();
  await press('重新加载');
  expect(button('提交过户')).toBeEnabled();
});
