import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonFF3636, CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, radius, space, themeTint } from '#/core/constants/theme';
import { useBlurOnKeyboardHide } from '#/core/platform/keyboard';

/** Shown for a number that has not loaded yet. */
export const UNKNOWN = '--';

/** Longer results take a smaller face, so that a sum is never cut off. */
const LONGEST_LARGE_RESULT = 8;

interface ConverterProps {
  label: string;
  text: string;
  unit: string;
  keyboardType: 'number-pad' | 'decimal-pad';
  editable?: boolean;
  onFocus?: () => void;
  onChangeText: (text: string) => void;
  onLeave: () => void;
  resultLabel: string;
  /** What the entry converts to, with its unit. */
  result: string;
  /** The offer's bounds. */
  notes: readonly string[];
}

/** A field for a count or an amount, and what the entry converts to. */
export function Converter({
  label,
  text,
  unit,
  onLeave,
  resultLabel,
  result,
  notes,
  ...input
}: ConverterProps) {
  const field = useBlurOnKeyboardHide();
  return (
    <View style={styles.converter}>
      <View style={styles.equation}>
        <View style={styles.box}>
          <Text style={CommonStyle.text12SubTitleStyle}>
            {label}
            <Text style={styles.required}>{' *'}</Text>
          </Text>
          <View style={styles.value}>
            <TextField
              {...input}
              ref={field}
              label={label}
              value={text}
              returnKeyType="done"
              onBlur={() => onLeave()}
              style={styles.field}
            />
            <Text numberOfLines={1} style={[CommonStyle.text12SubTitleStyle, styles.unit]}>
              {unit}
            </Text>
          </View>
        </View>
        <Text style={styles.equals}>=</Text>
        <View style={[styles.box, styles.resultBox]}>
          <Text style={CommonStyle.text12SubTitleStyle}>{resultLabel}</Text>
          <View style={styles.value}>
            <Text style={[styles.result, result.length > LONGEST_LARGE_RESULT && styles.long]}>{result}</Text>
          </View>
        </View>
      </View>
      <View style={styles.notes}>
        {notes.map((note) => (
          <Text key={note} style={CommonStyle.text12LightStyle}>
            {note}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  converter: { padding: space.md, gap: space.sm },
  equation: { flexDirection: 'row', gap: space.sm },
  box: {
    flex: 1,
    paddingHorizontal: space.md,
    paddingTop: 10,
    paddingBottom: space.xs,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  resultBox: { backgroundColor: themeTint },
  required: { color: CommonFF3636 },
  value: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  field: { ...priceFont, flex: 1, alignSelf: 'stretch', fontSize: fontSize.heading },
  unit: { maxWidth: '40%' },
  equals: { alignSelf: 'center', fontSize: fontSize.heading, color: CommonLightGrayColor },
  result: { ...priceFont, flex: 1, fontSize: fontSize.heading, color: ThemeColor },
  long: { fontSize: fontSize.body },
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.lg },
});
