import { useState } from 'react';
import { Platform, type TextInputProps } from 'react-native';
import { type DigitsOf, digitsOf } from '#/core/text/digits';

type Input = Pick<
  TextInputProps,
  'maxLength' | 'keyboardType' | 'inputMode' | 'secureTextEntry' | 'onChangeText'
> & { value: string; digits?: DigitsOf };

/** Cuts a text, but never in the middle of a character, such as an emoji. */
const cut = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

/** Whether `text` is `number` with one digit added. False if a digit was replaced. */
const hasOneMore = (text: string, number: string) =>
  text.length === number.length + 1 &&
  Array.from(text, (_, at) => text.slice(0, at) + text.slice(at + 1)).includes(number);

const isOrdinaryText = ({ keyboardType = 'default', inputMode, secureTextEntry }: Input) =>
  keyboardType === 'default' && !inputMode && !secureTextEntry;

/**
 * Limits a text to its `maxLength`, and to its `digits` if they are set. The input itself would cut a pasted "138 0000
 * 0000" before the blanks are removed.
 *
 * The iOS input would also count the letters of a word that is still being composed, and so refuse Chinese near the
 * limit. So on iOS, the field shows everything that is typed until the user leaves it. The parent gets only the text
 * within the limit, since a press can come before that. `settle` cuts the final text in the same way.
 */
export function useLengthLimit(input: Input) {
  const { value, maxLength, digits, onChangeText } = input;
  const [typed, setTyped] = useState('');
  if (digits) {
    const counted = (text: string) => {
      const number = digitsOf(digits, text);
      // A full number takes no further digit: one typed by mistake in the middle would push out the last.
      const isRefused = value.length === maxLength && hasOneMore(number, value);
      return isRefused ? value : number.slice(0, maxLength);
    };
    return {
      value,
      maxLength: undefined,
      onChangeText: (text: string) => onChangeText?.(counted(text)),
      // The parent's own text may be masked, and stays until the user edits it.
      settle: (text: string) => (text === value ? text : counted(text)),
    };
  }
  if (Platform.OS !== 'ios' || maxLength === undefined || !isOrdinaryText(input)) {
    return { value, maxLength, onChangeText, settle: (text: string) => text };
  }

  return {
    // Shows all that was typed, unless the parent has replaced the text.
    value: typed !== '' && cut(typed, maxLength) === value ? typed : value,
    maxLength: undefined,
    onChangeText(text: string) {
      setTyped(text.length > maxLength ? text : '');
      onChangeText?.(cut(text, maxLength));
    },
    settle(text: string) {
      setTyped('');
      return cut(text, maxLength);
    },
  };
}
