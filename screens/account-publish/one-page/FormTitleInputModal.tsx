import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CountedField } from '#/components/inputs/CountedField';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useDraft } from '#/core/hooks/useDraft';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';

const FOCUS_DELAY_MS = 200;
const LONGEST = 300;

interface FormTitleInputModalProps {
  visible: boolean;
  title: string;
  /** False while the finished text is being checked, as further typing would be lost. */
  editable?: boolean;
  /** Gets the finished text. The modal stays open until `visible` is false. */
  onEndEditing: (text: string) => void;
}

/** The box in which a seller writes the goods' title, just above the keyboard. */
export function FormTitleInputModal({ visible, title, editable, onEndEditing }: FormTitleInputModalProps) {
  const [text, setText] = useDraft(title);
  useKeyboardManagerOff(visible);
  return (
    <BottomSheet label="商品标题" visible={visible} onClose={() => onEndEditing(text)}>
      <TitleBox text={text} editable={editable} onChange={setText} onSubmit={onEndEditing} />
    </BottomSheet>
  );
}

interface TitleBoxProps {
  text: string;
  editable?: boolean;
  onChange: (text: string) => void;
  onSubmit: (text: string) => void;
}

function TitleBox({ text, editable, onChange, onSubmit }: TitleBoxProps) {
  const field = useRef<TextInput>(null);
  useDelayedEffect(() => field.current?.focus(), FOCUS_DELAY_MS);
  return (
    <View style={styles.box}>
      <CountedField
        ref={field}
        label="商品标题"
        placeholder={`请输入商品标题，限制${LONGEST}个字`}
        maxLength={LONGEST}
        returnKeyType="done"
        // The newer `submitBehavior` is unknown to the web build.
        blurOnSubmit
        editable={editable}
        value={text}
        onChangeText={onChange}
        onSubmitEditing={({ nativeEvent }) => onSubmit(nativeEvent.text.slice(0, LONGEST))}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 111,
    margin: space.md,
    padding: space.sm,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  field: { flex: 1, lineHeight: 20 },
});
