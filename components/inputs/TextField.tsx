import { useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, type TextInput } from 'react-native';
import { CommonLightGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';
import type { DigitsOf } from '#/core/text/digits';
import { StyledTextInput, type StyledTextInputProps } from './StyledTextInput';
import { useLengthLimit } from './useLengthLimit';
import { useAutoFocus, useShownWhileTyping } from './useTyping';

/** In a browser, editing ends this long after the blur, so that a click on the clear button still counts. */
const ENDING_DELAY_MS = 200;

export interface TextFieldProps extends Omit<StyledTextInputProps, 'onEndEditing'> {
  /** The accessible name. */
  label: string;
  value: string;
  /** Keeps only the digits of typed or pasted text. Set this on every field for a phone number or a code. */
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
  // Password managers would take any secret for the login password, and fill that in here.
  autoComplete = secureTextEntry ? 'off' : undefined,
  onEndEditing,
  onFocus,
  onBlur,
  style,
  ...input
}: TextFieldProps) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput, []);
  const autoFocus = useAutoFocus(field, input.autoFocus);
  useShownWhileTyping(field, input.multiline);
  const { settle, ...limited } = useLengthLimit({ ...input, digits, secureTextEntry });
  const ending = useTimeout();
  const endEditing = useStableCallback(() => onEndEditing?.(input.value));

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
      onFocus={(event) => {
        ending.cancel();
        onFocus?.(event);
      }}
      onBlur={(event) => {
        onBlur?.(event);
        // A browser also focuses a read-only input. Leaving one does not end any editing.
        if (Platform.OS !== 'web' || input.editable === false) return;
        ending.start(endEditing, device.os === 'web' ? ENDING_DELAY_MS : 0);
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
