import { useState } from 'react';
import { Platform, type TextInputProps } from 'react-native';
import { type DigitsOf, digitsOf } from '#/core/text/digits';

type Input = Pick<
  TextInputProps,
  'maxLength' | 'keyboardType' | 'inputMode' | 'secureTextEntry' | 'onChangeText'
> & { value: string; digits?: DigitsOf };

/** A character of two halves is left out whole. */
const cut = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

/** Whether a digit has been put into a number, rather than another in its place. */
const hasOneMore = (text: string, number: string) =>
  text.length === number.length + 1 &&
  Array.from(text, (_, at) => text.slice(0, at) + text.slice(at + 1)).includes(number);

const isOrdinaryText = ({ keyboardType = 'default', inputMode, secureTextEntry }: Input) =>
  keyboardType === 'default' && !inputMode && !secureTextEntry;

/**
 * Holds a text to its `maxLength`, and one of `digits` to those. The input itself would cut a pasted "138 0000 0000"
 * before its blanks are dropped.
 *
 * The iOS input would count the letters of a word that is still being composed, and so
 * refuse Chinese near the limit. There the field shows all that is typed until it is left, but its owner gets only
 * what counts, for a press comes before that. `settle` gives the same of the final text.
 */
export function useLengthLimit(input: Input) {
  const { value, maxLength, digits, onChangeText } = input;
  const [typed, setTyped] = useState('');
  if (digits) {
    const counted = (text: string) => {
      const number = digitsOf(digits, text);
      // A full one takes no more, or a slip in its midst would push out its end.
      const isRefused = value.length === maxLength && hasOneMore(number, value);
      return isRefused ? value : number.slice(0, maxLength);
    };
    return {
      value,
      maxLength: undefined,
      onChangeText: (text: string) => onChangeText?.(counted(text)),
      // What the owner has put there may be masked, and stays until it is edited.
      settle: (text: string) => (text === value ? text : counted(text)),
    };
  }
  if (Platform.OS !== 'ios' || maxLength === undefined || !isOrdinaryText(input)) {
    return { value, maxLength, onChangeText, settle: (text: string) => text };
  }

  return {
    // The owner may have put another text in its place.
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
