import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ClearableField } from './ClearableField';
import { InputRow } from './InputRow';
import { SendCodeButton } from './SendCodeButton';

export interface CodeRowProps {
  title?: string;
  placeholder?: string;
  code: string;
  onChangeCode: (code: string) => void;
  /** From `useSendButton`. For a row in a dialog, call it outside the dialog, or reopening loses the countdown. */
  button: ComponentProps<typeof SendCodeButton>;
  visible?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  onFocus?: () => void;
  onEndEditing?: (code: string) => void;
}

/** A verification code, and the button that sends it. */
export function CodeRow({
  title,
  placeholder = '请输入验证码',
  code,
  onChangeCode,
  button,
  visible,
  extraStyle,
  ...field
}: CodeRowProps) {
  return (
    <InputRow title={title} visible={visible} style={extraStyle}>
      <ClearableField
        {...field}
        label={title || '验证码'}
        value={code}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        digits="number"
        maxLength={6}
        onChangeText={onChangeCode}
      />
      <SendCodeButton {...button} />
    </InputRow>
  );
}
