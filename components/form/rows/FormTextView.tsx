import { useState } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CountedField } from '#/components/inputs/CountedField';
import { TextField } from '#/components/inputs/TextField';
import { CommonBoderGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { RowLabel, Veil } from './rowParts';
import { rowStyles } from './rowStyles';
import { useEditingEnd } from './useEditingEnd';

interface FormTextViewProps {
  title?: string;
  isRequired?: boolean;
  showTipsIcon?: boolean;
  /** The text itself, for a caller that stores what `onSaveText` reports. */
  content?: string;
  /** The text to start with, for a caller that does not. Read once, so key the row anew when it changes. */
  defaultContent?: string;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  showCharsCount?: boolean;
  visible?: boolean;
  disableInteraction?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  sectionIndex?: number;
  rowIndex?: number;
  onSaveText?: (text: string, sectionIndex: number, rowIndex: number) => void;
  onEndEditing?: (text: string, sectionIndex: number, rowIndex: number) => void;
  tapDefaultTips?: (sectionIndex: number, rowIndex: number) => void;
}

/** The row of several lines of text of the wizard layout. */
export function FormTextView(props: FormTextViewProps) {
  const { title = '', maxLength = 1000, disableInteraction, sectionIndex = 0, rowIndex = 0 } = props;
  const [ownText, setOwnText] = useState(props.defaultContent ?? '');
  const text = props.content ?? ownText;
  const editing = useEditingEnd(text, (final) => props.onEndEditing?.(final, sectionIndex, rowIndex));

  if (props.visible === false) return null;
  const field = {
    label: title,
    value: text,
    placeholder: props.placeholder,
    keyboardType: props.keyboardType,
    maxLength,
    clearButtonMode: 'while-editing',
    editable: !disableInteraction,
    onFocus: editing.resume,
    onEndEditing: editing.onEndEditing,
    onChangeText: (typed: string) => {
      setOwnText(typed);
      props.onSaveText?.(typed, sectionIndex, rowIndex);
    },
  } as const;

  return (
    <View style={[rowStyles.ground, styles.row, props.extraStyle]}>
      <View style={[rowStyles.line, styles.head]}>
        <RowLabel
          title={title}
          titleStyle={[styles.title, rowStyles.medium]}
          isRequired={props.isRequired}
          onTips={props.showTipsIcon && (() => props.tapDefaultTips?.(sectionIndex, rowIndex))}
        />
      </View>
      <View style={[styles.box, disableInteraction && rowStyles.untouchable]}>
        {props.showCharsCount ? (
          <CountedField {...field} style={styles.countedInput} />
        ) : (
          <TextField multiline {...field} style={styles.input} />
        )}
        {disableInteraction && <Veil />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: space.md },
  head: { height: 48 },
  title: { maxWidth: 220 },
  box: {
    height: 102,
    paddingHorizontal: 10,
    paddingVertical: space.sm,
    borderWidth: 1,
    borderColor: CommonBoderGrayColor,
    borderRadius: radius.sm,
    overflow: 'hidden',
  },
  input: { height: 80, lineHeight: 20 },
  countedInput: { height: 60, lineHeight: 20 },
});
