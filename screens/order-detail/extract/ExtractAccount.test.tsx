import { screen } from '@testing-library/react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const open = (orderID = ORDERS.accountCompleted, isFirstCharge = false) =>
  renderApp({ account: 'buyer', route: 'ExtractAccount', params: { orderID, isFirstCharge } });

test('a pay password of any characters opens the rows, whose long list unfolds', async () => {
  sandbox.world.users.named('buyer').payPassword = 'a&b%41#c#';
  await open();
  expect(screen.getByLabelText('支付密码')).toHaveProp('secureTextEntry', true);
  fill('支付密码', 'a&b');
  expect(button('提取账号')).toBeDisabled();
  fill('支付密码', 'a&b%41#c#');
  await press('提取账号');

  expect(screen.queryByLabelText('支付密码')).toBeNull();
  expect(screen.getAllByText(/^\d\.xinghe_/)).toHaveLength(3);
  await press('全部追加账号');
  expect(screen.getAllByText(/^\d\.xinghe_/)).toHaveLength(5);
});

test('a code counts down from 59, and hands out the account of a first charge', async () => {
  jest.useFakeTimers();
  sandbox.act('set-verify-way', { account: 'buyer', way: VerifyWay.Phone });
  await open(ORDERS.firstChargeCompleted, true);
  await press('获取验证码', 2);
  expect(button('获取验证码')).toBeDisabled();
  expect(sandbox.calls(boundCodeApi.send)).toMatchObject([
    { query: { Purpose: '订单_交易平台_全部_提取账号', SendWay: '1' } },
  ]);
  await passTime(1000);
  expect(button('59s后重新获取')).toBeDisabled();
  await passTime(59_000);
  expect(button('获取验证码')).toBeEnabled();

  sandbox.override(gameAccountApi.firstCharge, { data: null, times: 1 });
  fill('手机验证码', sandbox.world.inbox.all().at(-1)?.code ?? '');
  await press('提取账号');
  expect(screen.getByText('没有账号信息！')).toBeOnTheScreen();
  await press('提取账号');
  expect(screen.getByText('星原旅人')).toBeOnTheScreen();
});

test('a press loads the ways again if that has failed; the default way is optional', async () => {
  sandbox.override(verifyWaysApi.list, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(verifyConfigurationApi.getDefault, { code: 1, message: '系统繁忙' });
  await open();
  fill('支付密码', '258369');
  await press('提取账号');
  await press('提取账号');
  expect(screen.getByText('一键复制')).toBeOnTheScreen();
});

test('a default way that is not offered here is replaced by one that is', async () => {
  sandbox.override(verifyConfigurationApi.getDefault, { data: { DefaultWay: VerifyWay.WeChat } });
  await open();
  await press('获取验证码');
  fill('手机验证码', sandbox.world.inbox.all().at(-1)?.code ?? '');
  await press('提取账号');
  expect(screen.getByText('一键复制')).toBeOnTheScreen();
});

test('without a way nothing is sent, and without the game the card shows only the total', async () => {
  sandbox.override(verifyWaysApi.list, { data: [] });
  sandbox.override(gameInfoApi.rows, { data: [] });
  await open();
  expect(screen.getByText(/^合计：¥[1-9]/)).toBeOnTheScreen();
  expect(screen.queryByText('交易成功')).toBeNull();

  fill('支付密码', '258369');
  await press('提取账号');
  expect(screen.getByText('获取默认验证方式失败，请等待')).toBeOnTheScreen();
  expect(sandbox.calls(gameAccountApi.extract)).toEqual([]);
});
