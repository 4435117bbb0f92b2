import { act, screen } from '@testing-library/react-native';
import { goBack } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';
import { choose, press } from '#/testing/steps';
import { settle } from '#/testing/time';

test('both sheets come back after an agreement, with the kind of card that was chosen', async () => {
  jest.useFakeTimers();
  const params = { orderId: 'P1', velThirdOrderId: 'T1' };
  const app = await renderApp({ account: 'buyer', route: 'SpeedBindCard', params });
  await press(/^工商银行/);
  await choose('radio', '信用卡');
  await press('《服务协议》');
  await press('工商银行信用卡快捷支付协议');
  await app.expectRoute('webView');

  act(goBack);
  await settle();
  expect(screen.getByText('协议列表')).toBeOnTheScreen();
  expect(screen.getByRole('radio', { name: '信用卡' })).toBeChecked();
});
