import { act, fireEvent, screen } from '@testing-library/react-native';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { appEvents } from '#/core/events/appEvents';
import { returnTo } from '#/core/navigation/navigate';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, press } from '#/testing/steps';

test('the figures are unknown after a failure, and a payment reloads them', async () => {
  sandbox.override(fundInfoApi.base, { code: 1, message: '系统繁忙', times: 1 });
  const app = await renderApp({ account: 'buyer', route: 'MyWallet' });
  expect(screen.getAllByText('--')).toHaveLength(4);

  act(() => appEvents.emit('PayOrderCharged', 'P1'));
  expect(await screen.findByText('2980.50')).toBeOnTheScreen();
  for (const name of ['剩余钻石 2000.00', '可用余额 860.50', '120.00']) {
    expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  }

  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  await app.expectRoute('Mine');
});

test('a withdrawal reloads the figures of the wallet below it', async () => {
  const app = await renderApp({ account: 'buyer', route: 'MyWallet' });
  await app.navigate('CashWithdrawal');
  fill('提现金额', '400');
  await press('确定提现');
  fill('支付密码', '258369');
  await press('确定');
  await app.expectRoute('CashWithdrawalResult');

  act(() => void returnTo('MyWallet'));
  expect(await screen.findByText('460.50')).toBeOnTheScreen();
});

test('a sale that the buyer completes raises the balance', async () => {
  await renderApp({ account: 'seller', route: 'MyWallet' });
  const purse = sandbox.world.funds.of(sandbox.world.users.named('seller').id);
  const findBalance = () => screen.findByText(purse.balance.toFixed(2));
  expect(await findBalance()).toBeOnTheScreen();

  await sandbox.act('buyer-confirms', { order: ORDERS.shipped });
  expect(await findBalance()).toBeOnTheScreen();
});
