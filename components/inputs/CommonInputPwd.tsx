import { useState } from 'react';
import { device } from '#/core/platform/device';
import { ClearableField } from './ClearableField';
import { EyeButton } from './EyeButton';
import { InputRow } from './InputRow';
import type { TextFieldProps } from './TextField';

interface CommonInputPwdProps
  extends Pick<TextFieldProps, 'placeholder' | 'maxLength' | 'keyboardType' | 'autoComplete'> {
  title?: string;
  /** Passed to the callbacks, so that one handler can serve several rows. */
  index?: number;
  visible?: boolean;
  onSavePwd?: (text: string, index: number | undefined) => void;
  onFocus?: () => void;
  /** Not called by the web build. */
  onEndEditing?: (text: string, index: number | undefined) => void;
}

/** A masked password row with an eye. It keeps its own text. */
export function CommonInputPwd({
  title,
  maxLength = 1000,
  index,
  visible,
  onSavePwd,
  onEndEditing,
  ...field
}: CommonInputPwdProps) {
  const [text, setText] = useState('');
  const [masked, setMasked] = useState(true);

  return (
    <InputRow title={title} visible={visible}>
      <ClearableField
        {...field}
        label={title || field.placeholder || '密码'}
        value={text}
        maxLength={maxLength}
        secureTextEntry={masked}
        onChangeText={(next) => {
          setText(next);
          onSavePwd?.(next, index);
        }}
        onEndEditing={device.os === 'web' ? undefined : (final) => onEndEditing?.(final, index)}
      />
      <EyeButton masked={masked} onChange={setMasked} />
    </InputRow>
  );
}
