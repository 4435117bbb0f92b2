/*
 * Covers how the given times become starting positions, what a confirmed choice reports, and that
 * a sheet shown again takes its new times.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { DateTimeWheelPicker } from './DateTimeWheelPicker';

test('the wheels start by number or on their first entry, and report what they show', () => {
  jest.useFakeTimers();
  const selectSure = jest.fn();
  // "8:00" is matched by its number. "00:00" is not among the end hours, so that wheel starts at
  // "01:00".
  render(<DateTimeWheelPicker visible startTime="8:00" endTime="00:00" selectSure={selectSure} />);
  tap('button', '确定');
  // 5000 divided by the row height of 40 is 125, which is held to the last index, 23.
  fireEvent.scroll(screen.getByLabelText('开始时间'), { nativeEvent: { contentOffset: { y: 5000 } } });
  fireEvent.press(within(screen.getByLabelText('结束时间')).getByText('03:00'));
  tap('button', '确定');
  expect(selectSure.mock.calls).toEqual([
    ['08:00', '01:00'],
    ['23:00', '03:00'],
  ]);

  // Shown again before it has closed.
  screen.rerender(<DateTimeWheelPicker visible={false} />);
  screen.rerender(<DateTimeWheelPicker visible startTime="9:00" endTime="18:00" selectSure={selectSure} />);
  tap('button', '确定');
  expect(selectSure).toHaveBeenLastCalledWith('09:00', '18:00');
});
