/*
 * Shows a phone number that stays read-only until its pencil is pressed. The stage goes from
 * `readOnly` to `opening`, which makes the input editable, then to `editing` once it takes the
 * focus, and back when editing ends. The text lives here: each change goes to `onSaveText`, and
 * the final text to `onEndEditing`.
 */
import PencilLine from 'lucide-react-native/icons/pencil-line';
import { memo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInput, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { useTimeout } from '#/core/hooks/useTimeout';
import { FormLine } from './FormLine';
import { rowStyles } from './rowStyles';
import { useFinding } from './useFinding';

/** An input takes the focus only once it has become editable. */
const FOCUS_DELAY_MS = 200;

interface FormPhoneNumProps {
  title: string;
  placeholder?: string;
  /** The initial text. Later changes have no effect. */
  phoneNum?: string;
  checkResult?: FieldCheckResult;
  extraStyle?: StyleProp<ViewStyle>;
  onSaveText?: (text: string) => void;
  onEndEditing?: (text: string) => void;
}

/** The contact phone, read-only until its pencil is pressed. `useContactPhone` returns its props. */
export const FormPhoneNum = memo(function FormPhoneNum(props: FormPhoneNumProps) {
  const { title, placeholder, phoneNum = '', onSaveText } = props;
  const [text, setText] = useState(phoneNum);
  // Starts as false even with an initial number, so the clear button appears only after a change
  // that leaves some text.
  const [offersClear, setOffersClear] = useState(false);
  const [stage, setStage] = useState<'readOnly' | 'opening' | 'editing'>('readOnly');
  const [finding, dropFinding] = useFinding(props.checkResult);
  const input = useRef<TextInput>(null);
  const focusing = useTimeout();
  // `opening` counts as editable too, since the input has to accept the focus that ends this
  // stage.
  const isEditable = stage !== 'readOnly';

  function save(next: string) {
    setText(next);
    setOffersClear(next !== '');
    onSaveText?.(next);
  }

  function startEditing() {
    // The input must become editable before the delayed focus reaches it. The pencil stays until
    // the focus arrives, so the user can press it again in the meantime.
    setStage('opening');
    focusing.start(() => input.current?.focus(), FOCUS_DELAY_MS);
  }

  return (
    <FormLine title={title} isRequired finding={finding} style={[rowStyles.ground, props.extraStyle]}>
      <ClearableField
        ref={input}
        label={title}
        value={text}
        placeholder={placeholder}
        keyboardType="number-pad"
        digits="phone"
        returnKeyType="done"
        editable={isEditable}
        onFocus={() => {
          // Otherwise the delayed focus could pull the user back from another field.
          focusing.cancel();
          // A browser also focuses an input that is read-only.
          if (isEditable) setStage('editing');
        }}
        onChangeText={(typed) => {
          // Any typing also drops the finding, which judged the earlier text.
          save(typed);
          dropFinding();
        }}
        clears={offersClear ? 'always' : 'never'}
        onClear={() => save('')}
        onEndEditing={(final) => {
          // In a browser, a read-only input can gain and lose the focus. That must not be reported
          // as an edit.
          if (!isEditable) return;
          setStage('readOnly');
          props.onEndEditing?.(final);
        }}
        style={[rowStyles.input, text === placeholder && rowStyles.placeholder]}
      />
      {stage !== 'editing' && (
        <Touchable
          label="修改联系电话"
          hitSlop={{ top: 10, bottom: 10, right: 10 }}
          onPress={startEditing}
          style={styles.pencil}
        >
          <PencilLine size={16} color={CommonLightGrayColor} />
        </Touchable>
      )}
    </FormLine>
  );
});

const styles = StyleSheet.create({
  pencil: { paddingLeft: space.sm, paddingVertical: space.md },
});
