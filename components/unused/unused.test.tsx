/*
 * Tests three components by sending them the native events that a test renderer doesn't produce
 * itself: content size, layout and text lines. Each test then checks the styles or texts that
 * follow from the reported numbers.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { aGoods } from '#/testing/goods';
import { render } from '#/testing/render';
import { button, fill } from '#/testing/steps';
import { AutoWidthTextInput } from './AutoWidthTextInput';
import { NewPlusGoodsTagView } from './NewPlusGoodsTagView';
import { OrderCancelApplyViewForChat } from './OrderCancelApplyViewForChat';

beforeEach(() => jest.useFakeTimers());

test('an input follows the width of its text, unless its style gives it one', () => {
  render(<AutoWidthTextInput aria-label="数量" multiline />);
  const field = screen.getByLabelText('数量');
  fireEvent(field, 'contentSizeChange', { nativeEvent: { contentSize: { width: 37, height: 20 } } });
  expect(field).toHaveStyle({ width: 37 });
  expect(field).toHaveProp('multiline', false);

  // The measured 37 is still in the state, but the given style comes later in the style array, so
  // its 80 wins.
  screen.rerender(<AutoWidthTextInput aria-label="数量" style={{ width: 80 }} />);
  expect(field).toHaveStyle({ width: 80 });
});

test('splits a measured title after the tags', () => {
  render(<NewPlusGoodsTagView item={aGoods({ Title: '一二三四 五六' })} />);
  const reportLines = (...lines: string[]) =>
    fireEvent(screen.getByTestId('title-probe', { includeHiddenElements: true }), 'textLayout', {
      nativeEvent: { lines: lines.map((text) => ({ text })) },
    });
  // Without a layout there is no probe yet, and the whole title is indented by 28 for the tags
  // plus 4 for the gap.
  expect(screen.getByText('一二三四 五六')).toHaveStyle({ marginLeft: 32 });

  fireEvent(screen.getByTestId('measured-title'), 'layout', { nativeEvent: { layout: { width: 100 } } });
  // The first report fixes the first line as 一二. That replaces the probe with one for the rest, 三四
  // 五六, which the next report answers.
  reportLines('一二', '三四 ', '五六');
  reportLines('三四 ', '五六');
  expect(screen.getByText('一二')).toHaveStyle({ marginLeft: 32 });
  // Two lines were reported for the rest, so the first is trimmed and gets the dots.
  expect(screen.getByText('三四...')).toBeOnTheScreen();
});

test('the plain confirmation hands on whatever is not blank', async () => {
  const onConfirm = jest.fn();
  render(<OrderCancelApplyViewForChat visible onConfirm={onConfirm} />);
  // The blank text must leave the dialog open, or the second round would find no field to fill.
  for (const typed of [' ', '34 ']) {
    fill('图形验证码', typed);
    fireEvent.press(button('确认'));
  }
  expect(onConfirm.mock.calls).toEqual([['34 ']]);
});
