/*
 * Wraps the native TextInput and steps into two of its events: a change first passes through
 * keepCaret, and a submit reaches the caller only if the press guard allows it.
 */
import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { usePressGuard } from '#/core/navigation/usePressGuard';
import { keepCaret } from './keepCaret';

export interface StyledTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The plain text input, without the browser's focus outline. */
export function StyledTextInput({ style, onChange, onSubmitEditing, ...rest }: StyledTextInputProps) {
  const mayPress = usePressGuard();
  return (
    <TextInput
      {...rest}
      onChange={(event) => {
        // Must run before the caller's handler, because the web version records the typed text and
        // caret here to compare them later.
        keepCaret(event);
        onChange?.(event);
      }}
      onSubmitEditing={onSubmitEditing && ((event) => mayPress() && onSubmitEditing(event))}
      style={[CommonStyle.webInputStyle, style]}
    />
  );
}
