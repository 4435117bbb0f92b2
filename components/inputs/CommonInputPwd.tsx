import { useState } from 'react';
import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import { device } from '#/core/platform/device';
import { ClearableField } from './ClearableField';
import { EyeButton } from './EyeButton';
import { InputRow } from './InputRow';

interface CommonInputPwdProps {
  title?: string;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  autoComplete?: TextInputProps['autoComplete'];
  /** Handed back with the callbacks, so that one handler serves several rows. */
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
  placeholder,
  maxLength = 1000,
  keyboardType,
  autoComplete,
  index,
  visible,
  onSavePwd,
  onFocus,
  onEndEditing,
}: CommonInputPwdProps) {
  const [text, setText] = useState('');
  const [masked, setMasked] = useState(true);

  return (
    <InputRow title={title} visible={visible}>
      <ClearableField
        label={title || placeholder || '密码'}
        value={text}
        placeholder={placeholder}
        maxLength={maxLength}
        keyboardType={keyboardType}
        autoComplete={autoComplete}
        secureTextEntry={masked}
        onChangeText={(next) => {
          setText(next);
          onSavePwd?.(next, index);
        }}
        onFocus={() => onFocus?.()}
        onEndEditing={device.os === 'web' ? undefined : (final) => onEndEditing?.(final, index)}
      />
      <EyeButton masked={masked} onChange={setMasked} />
    </InputRow>
  );
}
