import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextRowProps } from '#/components/form/rowTypes';
import { CountedField } from '#/components/inputs/CountedField';
import { TextField } from '#/components/inputs/TextField';
import { CommonBoderGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { FormLine } from './FormLine';
import { Veil } from './rowParts';
import { rowStyles } from './rowStyles';

interface FormTextViewProps extends TextRowProps {
  /** The initial text, if the parent passes no `content`. Read once: give the row a new `key` when the text changes. */
  defaultContent?: string;
  showCharsCount?: boolean;
  visible?: boolean;
}

/** The wizard layout's row for several lines of text. */
export function FormTextView(props: FormTextViewProps) {
  const { title, maxLength = 1000, disableInteraction, sectionIndex = 0, rowIndex = 0 } = props;
  const [ownText, setOwnText] = useState(props.defaultContent ?? '');
  const text = props.content ?? ownText;

  if (props.visible === false) return null;
  const field = {
    label: title,
    value: text,
    placeholder: props.placeholder,
    keyboardType: props.keyboardType,
    maxLength,
    clearButtonMode: 'while-editing',
    editable: !disableInteraction,
    onEndEditing: (final: string) => props.onEndEditing?.(final, sectionIndex, rowIndex),
    onChangeText: (typed: string) => {
      setOwnText(typed);
      props.onSaveText?.(typed, sectionIndex, rowIndex);
    },
  } as const;

  return (
    <View style={[rowStyles.ground, styles.row, props.extraStyle]}>
      <FormLine
        title={title}
        titleStyle={[rowStyles.broadTitle, rowStyles.medium]}
        isRequired={props.isRequired}
        onTips={props.showTipsIcon && (() => props.tapDefaultTips?.(sectionIndex, rowIndex))}
        style={rowStyles.head}
      />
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
