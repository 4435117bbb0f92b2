import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, FlatList, Keyboard, Modal, ScrollView, Text, TextInput } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { holderOf, testOnIos } from '#/testing/iosWindow';
import { render } from '#/testing/render';
import { passTime } from '#/testing/time';
import { BottomSheet } from './BottomSheet';
import { CommonAlert } from './CommonAlert';
import { raiseLayers } from './layers';

beforeEach(() => jest.useFakeTimers());

function Amount() {
  const [text, setText] = useState('');
  return <TextInput aria-label="金额" value={text} onChangeText={setText} />;
}

testOnIos('a dialog put on top again keeps what was typed, and the one inside follows it', async () => {
  render(
    <BottomSheet visible title="支付">
      <Amount />
      <CommonAlert visible message="余额不足" />
    </BottomSheet>,
  );
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
  // Both were added to the window at once, so the alert lies below the sheet.
  const [sheet, alert] = [holderOf('支付'), holderOf('余额不足')];
  await passTime(200);
  expect(holderOf('支付')).toBe(sheet);
  expect(holderOf('余额不足')).not.toBe(alert);

  fireEvent.changeText(screen.getByLabelText('金额'), '12');
  const settled = holderOf('余额不足');
  act(raiseLayers);
  expect(holderOf('支付')).not.toBe(sheet);
  expect(holderOf('余额不足')).toBe(settled);
  await passTime(200);
  expect(holderOf('余额不足')).not.toBe(settled);
  expect(screen.getByLabelText('金额')).toHaveDisplayValue('12');
});

testOnIos('a dialog comes above two modals that appear at once', async () => {
  render(
    <BottomSheet visible title="支付">
      <CommonAlert visible message="余额不足" />
    </BottomSheet>,
  );
  await passTime(200);
  const [sheet, alert] = [holderOf('支付'), holderOf('余额不足')];
  act(() => {
    raiseLayers();
    raiseLayers();
  });
  expect(holderOf('支付')).not.toBe(sheet);
  await passTime(200);
  expect(holderOf('余额不足')).not.toBe(alert);
});

testOnIos('a dialog is cut off from the page that it is written in', async () => {
  const onPress = jest.fn();
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const complain = jest.spyOn(console, 'error');
  const page = (visible: boolean) => (
    <ScrollView>
      <Touchable label="订单" onPress={onPress}>
        <BottomSheet visible={visible} title="选择">
          <FlatList data={['红包']} renderItem={({ item }) => <Text>{item}</Text>} />
        </BottomSheet>
      </Touchable>
    </ScrollView>
  );
  render(page(false));
  expect(dismiss).not.toHaveBeenCalled();
  screen.rerender(page(true));
  expect(dismiss).toHaveBeenCalledTimes(1);
  act(raiseLayers);
  await passTime(200);
  expect(dismiss).toHaveBeenCalledTimes(1);

  await userEvent.press(screen.getByRole('heading', { name: '选择' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(complain).not.toHaveBeenCalledWith(expect.stringContaining('nested inside plain ScrollViews'));
});

testOnIos('VoiceOver stays in the top dialog, and reads out a toast there', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(
    <>
      <BottomSheet visible title="支付" />
      <CommonAlert visible message="余额不足" />
    </>,
  );
  const overlays = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSFullWindowOverlay');
  expect(overlays.map(({ props }) => props.accessibilityContainerViewIsModal)).toEqual([false, true]);
  // VoiceOver's escape gesture reaches only a native view.
  for (const { props } of screen.UNSAFE_root.findAll(({ props }) => props.onAccessibilityEscape))
    expect(props.collapsable).toBe(false);

  act(() => ToastUtil.showText('密码错误'));
  expect(announce.mock.calls).toEqual([['密码错误']]);
});
