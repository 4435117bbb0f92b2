import { type KeyboardTypeOptions, StyleSheet, Text, View } from 'react-native';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField } from '#/components/inputs/TextField';
import { space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';

interface RowInputTextViewProps {
  title?: string;
  /** Each new one replaces what has been typed. */
  userInput?: string;
  editable?: boolean;
  showClear?: boolean;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  onChangeText?: (text: string) => void;
}

export function RowInputTextView({
  title = '',
  userInput = '',
  showClear = true,
  onChangeText,
  ...input
}: RowInputTextViewProps) {
  const [text, setText] = useDraft(userInput);

  function change(typed: string) {
    setText(typed);
    onChangeText?.(typed);
  }

  return (
    <View style={[rowStyles.ground, rowStyles.line]}>
      <Text style={rowStyles.text}>{title}</Text>
      <TextField
        {...input}
        label={title}
        value={text}
        maxLength={30}
        onChangeText={change}
        style={styles.input}
      />
      {showClear && text !== '' && <ClearButton onPress={() => change('')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, alignSelf: 'stretch', marginLeft: space.md, textAlign: 'right' },
});
