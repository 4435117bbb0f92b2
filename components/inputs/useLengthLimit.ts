import { useState } from 'react';
import { Platform, type TextInputProps } from 'react-native';

type Input = Pick<
  TextInputProps,
  'maxLength' | 'keyboardType' | 'inputMode' | 'secureTextEntry' | 'onChangeText'
> & { value: string };

/** A character of two halves is left out whole. */
const cut = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

const isOrdinaryText = ({ keyboardType = 'default', inputMode, secureTextEntry }: Input) =>
  keyboardType === 'default' && !inputMode && !secureTextEntry;

/**
 * Holds a text to its `maxLength`. The iOS input would count the letters of a word that is still being composed, and so
 * refuse Chinese near the limit. There the field shows all that is typed until it is left, but its owner gets only
 * what counts, for a press comes before that. `settle` gives the same of the final text.
 */
export function useLengthLimit(input: Input) {
  const { value, maxLength, onChangeText } = input;
  const [typed, setTyped] = useState('');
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
