/*
 * Checks how TextField limits, filters and settles text, when it takes the focus, and when it
 * scrolls clear of the keyboard. Most cases render it through Remark, which owns the text as a
 * form would, so a corrected value flows back into the input. Some cases run on one platform only,
 * because the length limit, the focus delay and the scrolling differ between iOS and the others.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform, ScrollView, TextInput } from 'react-native';
import { Page } from '#/components/layout/Page';
import { openKeyboard, WINDOW } from '#/testing/phone';
import { render } from '#/testing/render';
import { fill } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { TextField, type TextFieldProps } from './TextField';

const isIos = Platform.OS === 'ios';

/**
 * Plays the owner of the field. The stored callback records what the owner receives, which can
 * differ from what the input displays.
 */
function Remark({ stored, ...props }: Partial<TextFieldProps> & { stored?: (text: string) => void }) {
  const [text, setText] = useState('');
  const store = (next: string) => {
    setText(next);
    stored?.(next);
  };
  return <TextField label="备注" value={text} onChangeText={store} {...props} />;
}

const field = () => screen.getByLabelText('备注');

if (isIos) {
  test('a word may be composed beyond the limit, but the owner gets only the text within it', () => {
    const stored = jest.fn();
    render(<Remark maxLength={4} stored={stored} />);
    expect(field().props.maxLength).toBeUndefined();
    fill('备注', '满级账ni hao');
    expect(field()).toHaveDisplayValue('满级账ni hao');
    fill('备注', '满级账号😀');
    // Each text is cut to four UTF-16 units: the first keeps three Chinese characters and the n,
    // and the second loses the emoji, which starts at the fifth unit.
    expect(stored.mock.calls).toEqual([['满级账n'], ['满级账号']]);

    fireEvent(field(), 'endEditing', { nativeEvent: { text: '满级账号😀' } });
    // Leaving the field drops the longer typed text, so the display falls back to the owner's
    // value.
    expect(field()).toHaveDisplayValue('满级账号');
  });
}

// Neither case counts as ordinary text in useLengthLimit, so the native limit stays in place on
// iOS too.
test.each([{ keyboardType: 'number-pad' }, { secureTextEntry: true }] as const)(
  'the input itself holds %j to its length',
  (props) => {
    render(<Remark maxLength={6} {...props} />);
    expect(field()).toHaveProp('maxLength', 6);
  },
);

// In the second row, twelve digits are left after the country code, and the first eleven stay. The
// last row has no limit, so every digit is kept.
test.each([
  ['phone', 11, '138 0000 0000', '13800000000'],
  ['phone', 11, '+86 138-0000-00001', '13800000000'],
  ['number', 6, '123 456', '123456'],
  ['number', undefined, '8600 1234', '86001234'],
] as const)('of a pasted %s at most %s digits stay: %s', (digits, maxLength, pasted, kept) => {
  const stored = jest.fn();
  render(<Remark digits={digits} maxLength={maxLength} stored={stored} />);
  // The input itself would cut the text before the blanks are removed.
  expect(field().props.maxLength).toBeUndefined();
  fill('备注', pasted);
  expect(stored.mock.calls).toEqual([[kept]]);
});

test('a digit too many is refused, wherever it is typed, and another number takes the place of a full one', () => {
  const stored = jest.fn();
  render(<Remark digits="number" maxLength={6} stored={stored} />);
  for (const text of ['123456', '1293456', '您的验证码是654321，5分钟内有效']) fill('备注', text);
  // 1293456 is the full number with a 9 added, so the old value is reported again. The third text
  // holds a different number, which replaces it.
  expect(stored.mock.calls).toEqual([['123456'], ['123456'], ['654321']]);
});

test('a masked number stays until it is edited', () => {
  const left = jest.fn();
  render(<TextField label="备注" digits="phone" value="138****0001" onEndEditing={left} />);
  // The text equals the value, so settle returns it as it is and the asterisks survive the digit
  // filter.
  fireEvent(field(), 'endEditing', { nativeEvent: { text: '138****0001' } });
  expect(left).toHaveBeenCalledWith('138****0001');
});

if (!isIos) {
  test('a new field takes the focus once its dialog can open the keyboard', async () => {
    jest.useFakeTimers();
    const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
    render(<Remark autoFocus />);
    // The input itself gets no autoFocus here. The focus comes from the timer in useAutoFocus.
    expect([field().props.autoFocus, focus.mock.calls.length]).toEqual([undefined, 0]);
    await passTime(200);
    expect(focus).toHaveBeenCalledTimes(1);
  });
}

if (isIos) {
  test.each([
    ['behind the keyboard comes out', 450, 1],
    ['in sight stays where it is', 100, 0],
  ])('a field of several lines %s', async (_what, top, times) => {
    // The scroll view spans 100 to 500. A field 100 high that starts at 450 ends at 550, out of
    // sight, while one that starts at 100 ends at 200.
    const scroller = { measureInWindow: (report: (...place: number[]) => void) => report(0, 100, 390, 400) };
    jest.spyOn(ScrollView.prototype, 'getNativeScrollRef').mockReturnValue(scroller as never);
    // The field is scrolled only if it has the focus when the keyboard has opened.
    jest.spyOn(TextInput.prototype, 'isFocused').mockReturnValue(true);
    jest
      .spyOn(TextInput.prototype, 'measureInWindow')
      .mockImplementation((report) => report(0, top, 390, 100));
    const scroll = jest
      .spyOn(ScrollView.prototype, 'scrollResponderScrollNativeHandleToKeyboard')
      .mockClear();
    render(
      <Page scroll>
        <Remark multiline />
      </Page>,
    );
    await openKeyboard();
    expect(scroll).toHaveBeenCalledTimes(times);
    if (times) expect(scroll.mock.calls[0]?.[1]).toBe(WINDOW.height - WINDOW.keyboard - 400 + 12);
  });
}
