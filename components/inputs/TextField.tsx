import { useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, type TextInput } from 'react-native';
import { CommonLightGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import type { DigitsOf } from '#/core/text/digits';
import { StyledTextInput, type StyledTextInputProps } from './StyledTextInput';
import { useLengthLimit } from './useLengthLimit';
import { useAutoFocus, useShownWhileTyping } from './useTyping';

export interface TextFieldProps extends Omit<StyledTextInputProps, 'onEndEditing'> {
  /** The accessible name. */
  label: string;
  value: string;
  /** Keeps only the digits that count of what is typed or pasted. Every field for a phone number or a code has it. */
  digits?: DigitsOf;
  /** Gets the final text. A browser has no such event, so there the blur ends editing. */
  onEndEditing?: (text: string) => void;
}

/** The text input of every form: named, in the app's colours, without capitals or corrections. */
export function TextField({
  ref,
  label,
  digits,
  secureTextEntry,
  // Whatever keeps passwords would take any secret for the one to log in with, and fill that in here.
  autoComplete = secureTextEntry ? 'off' : undefined,
  onEndEditing,
  onBlur,
  style,
  ...input
}: TextFieldProps) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput, []);
  const autoFocus = useAutoFocus(field, input.autoFocus);
  useShownWhileTyping(field, input.multiline);
  const { settle, ...limited } = useLengthLimit({ ...input, digits, secureTextEntry });

  return (
    <StyledTextInput
      aria-label={label}
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      placeholderTextColor={CommonLightGrayColor}
      cursorColor={ThemeColor}
      underlineColorAndroid="transparent"
      secureTextEntry={secureTextEntry}
      autoComplete={autoComplete}
      {...input}
      {...limited}
      ref={field}
      autoFocus={autoFocus}
      onEndEditing={(event) => {
        const text = settle(event?.nativeEvent.text ?? input.value);
        onEndEditing?.(text);
      }}
      onBlur={(event) => {
        onBlur?.(event);
        if (Platform.OS === 'web') onEndEditing?.(input.value);
      }}
      style={[styles.input, input.multiline && styles.multiline, style]}
    />
  );
}

const styles = StyleSheet.create({
  // A browser's input will not shrink below twenty characters without `minWidth`.
  input: { minWidth: 0, padding: 0, fontSize: fontSize.body, color: CommonTitleGrayColor },
  multiline: { textAlignVertical: 'top' },
});
