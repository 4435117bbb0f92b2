import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';

export interface StyledTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The plain text input, without the browser's focus outline. */
export function StyledTextInput({ style, ...rest }: StyledTextInputProps) {
  return <TextInput {...rest} style={[CommonStyle.webInputStyle, style]} />;
}
