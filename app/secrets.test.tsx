import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import { captchaPageUrl } from '#/core/constants/settings';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { run } from '#/testing/hub';
import { agree, fill, press } from '#/testing/orderConfirm';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

const plainlyWritten = () => JSON.stringify(jest.mocked(AsyncStorage.setItem).mock.calls);

test('from the login to the confirmed receipt, no secret is written to plain storage', async () => {
  jest.useFakeTimers();
  const { userName, password, payPassword } = sandbox.world.users.named('buyer');
  const app = await renderApp({ route: 'Login' });
  fill({ 账号: userName, 登录密码: password });
  await press('checkbox', '我已阅读并同意');
  await press('button', '登录');

  await sandbox.act('expire-main-token', { account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.sellerEquipment });
  await press('button', '立即购买');
  fill({ 收货角色: '慕容听雪' });
  await agree();
  await press('button', '确认订单 ¥88.00');
  await press('button', '立即支付');
  fill({ 支付密码: payPassword });
  await press('button', '确定');
  await passTime(3000);

  await run(() => sandbox.act('seller-ships'));
  await press('button', '订单详情');
  await press('button', '确认收货');
  fill({ 支付密码: payPassword });
  await press('checkbox', '同意打款给卖家');
  const inDialog = screen.getAllByRole('button', { name: '确认收货' }).at(-1);
  if (inDialog) fireEvent.press(inDialog);
  await passTime(4000);
  expect(screen.getByRole('heading', { name: '交易成功' })).toBeOnTheScreen();

  // The app sends every token that it receives to a service or a hub, so these calls contain all tokens.
  const sent = JSON.stringify(sandbox.calls());
  const tokens = [...sent.matchAll(/"\w*Token":"([^"]+)"/gi)].map(([, token = '']) => token);
  expect(tokens.length).toBeGreaterThan(10);
  expect([password, payPassword, ...tokens].filter((secret) => plainlyWritten().includes(secret))).toEqual(
    [],
  );
  expect(JSON.stringify(jest.mocked(SecureStore.setItemAsync).mock.calls)).toContain(tokens[0]);
});

test('a login by code writes no code to plain storage', async () => {
  jest.useFakeTimers();
  const { phone = '' } = sandbox.world.users.named('buyer');
  const app = await renderApp({ route: 'Login', params: { isShowCode: true } });
  fill({ 手机号: phone });
  await press('checkbox', '我已阅读并同意');
  await press('button', '获取短信验证码');
  const data = JSON.stringify(sandbox.world.captchas.issue());
  fireEvent(screen.getByTestId('web-view'), 'message', { nativeEvent: { data, url: captchaPageUrl } });
  await passTime(1000);

  const code = sandbox.world.inbox.all().at(-1)?.code ?? '';
  fill({ 短信验证码: code });
  await press('button', '确定');
  await app.expectRoute('Home');
  expect(plainlyWritten()).not.toContain(code);
});
