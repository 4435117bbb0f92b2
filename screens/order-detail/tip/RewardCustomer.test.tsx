import { screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { tipsApi } from '#/core/api/order/tips';
import { pointsApi } from '#/core/api/point/points';
import { device } from '#/core/platform/device';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { passTime } from '#/testing/time';

function openWith(Point: number) {
  jest.useFakeTimers();
  sandbox.override(pointsApi.balance, { data: { Point } });
  return renderApp({ account: 'buyer', route: 'RewardCustomer', params: { orderId: ORDERS.completed } });
}

const banner = () => screen.queryByText(/给客服小薇赠送/);

test('quick taps spend points only while more are left than the gift costs', async () => {
  await openWith(150);
  await press('赠送', 3);
  expect(sandbox.calls(tipsApi.give)).toHaveLength(2);
  expect(screen.getByText('可用积分：50')).toBeOnTheScreen();
  expect(screen.getByText('积分不足，可选择其他礼物哟')).toBeOnTheScreen();
});

test.each([[{ code: 1, message: '系统繁忙' }], [{ drop: true }]] as const)(
  'the points come back after %j',
  async (reply) => {
    await openWith(51);
    sandbox.override(tipsApi.give, reply);
    await press('赠送');
    expect(sandbox.calls(tipsApi.give)).toHaveLength(1);
    expect(screen.getByText('可用积分：51')).toBeOnTheScreen();
    expect(banner()).toBeNull();
  },
);

test('points that were taken without an answer stay taken', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'buyer', route: 'RewardCustomer', params: { orderId: ORDERS.completed } });
  sandbox.override(tipsApi.give, { loseAnswer: true });
  await press('赠送', 2);
  expect(screen.getByText('可用积分：1180')).toBeOnTheScreen();
});

test('a gift that the user already has costs nothing, and each gift crosses the screen on its own', async () => {
  await openWith(51);
  await press('赠送');
  await press(/惊喜礼盒/);
  await press('赠送');
  expect(screen.getByText('可用积分：1')).toBeOnTheScreen();

  await passTime(6000);
  expect(banner()).toHaveTextContent(/能量药水$/);
  await passTime(1000);
  expect(banner()).toHaveTextContent(/惊喜礼盒$/);
  await passTime(7000);
  expect(banner()).toBeNull();
  await press('赠送');
  expect(banner()).toHaveTextContent(/惊喜礼盒$/);
});

test.each(['12', '13'])(
  'the banner moves natively everywhere but on Android 12 (release %s)',
  async (release) => {
    jest.replaceProperty(device, 'systemVersion', release);
    await openWith(51);
    const timing = jest.spyOn(Animated, 'timing');
    await press('赠送');
    const useNativeDriver = device.os === 'ios' || release === '13';
    expect(timing).toHaveBeenCalledWith(
      expect.anything(),
      expect.objectContaining({ duration: 7000, useNativeDriver }),
    );
  },
);
