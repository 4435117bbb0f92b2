import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { TextField } from '#/components/inputs/TextField';
import { FieldType } from '#/core/api/form/codes';
import { space } from '#/core/constants/theme';
import { FIELD_RULES } from '#/core/forms/fieldTypes';
import type { FormRecord } from '#/core/forms/records';
import { useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import { isFilled } from '#/core/validation/emptiness';
import { FormLine } from './FormLine';
import { rowStyles } from './rowStyles';
import { useStoredMask } from './useStoredMask';

interface InputTextViewProps {
  /** Its `Value` is only the initial text. */
  item: FormRecord;
  isRight?: boolean;
  defaultInput?: (text: string) => void;
  tapTipsIcon?: () => void;
}

/** The text row of the compact layout. */
export function InputTextView({ item, isRight, defaultInput, tapTipsIcon }: InputTextViewProps) {
  const [text, setText] = useState(item.Value ?? '');
  const isSecret = item.FldType === FieldType.Secret;
  const mask = useStoredMask(isSecret, text);
  const field = useBlurOnKeyboardHide();

  return (
    <FormLine
      title={item.FldName}
      titleStyle={styles.title}
      width={137}
      isRequired={item.IsRequired}
      onTips={isFilled(item.MDefaultTip) && (() => tapTipsIcon?.())}
      style={[rowStyles.ground, rowStyles.ruled]}
    >
      <TextField
        // No `ref` for a secret. Many phones switch to another keyboard for a secret, and hiding the first keyboard
        // would end the editing.
        ref={isSecret ? undefined : field}
        label={item.FldName}
        value={mask.shown}
        placeholder={item.MFldDesc ?? ''}
        maxLength={item.FldMaxLength || undefined}
        digits={FIELD_RULES.get(item.FldType)?.digits}
        secureTextEntry={isSecret}
        onFocus={() => mask.setFocus(true)}
        onBlur={() => mask.setFocus(false)}
        onChangeText={(typed) => {
          const next = mask.typeOver(typed);
          setText(next);
          defaultInput?.(next);
        }}
        style={[styles.input, { textAlign: isRight ? 'right' : 'left' }]}
      />
      {item.Unit ? (
        <Text numberOfLines={1} style={[rowStyles.text, styles.unit]}>
          {item.Unit}
        </Text>
      ) : null}
    </FormLine>
  );
}

const styles = StyleSheet.create({
  title: { maxWidth: 103 },
  input: { flex: 1, alignSelf: 'stretch' },
  unit: { maxWidth: 80, marginLeft: space.xs },
});
