import { type KeyboardTypeOptions, StyleSheet, Text, View } from 'react-native';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLineColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export type Bound = 'min' | 'max';

interface RangeRowProps {
  /** The name of the bounded value, for the labels of both fields. */
  name: string;
  min: string;
  max: string;
  placeholders?: Record<Bound, string>;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  onChange: (bound: Bound, text: string) => void;
}

/** A lower and an upper bound, side by side. */
export function RangeRow({ name, min, max, placeholders, onChange, ...input }: RangeRowProps) {
  const field = (bound: Bound, label: string, value: string) => (
    <TextField
      {...input}
      label={label}
      value={value}
      placeholder={placeholders?.[bound] ?? `请输入${name}`}
      onChangeText={(text) => onChange(bound, text)}
      style={styles.field}
    />
  );

  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      {field('min', `最低${name}`, min)}
      <Text style={CommonStyle.text13SubTitleStyle}>至</Text>
      {field('max', `最高${name}`, max)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.sm, paddingTop: 10, paddingHorizontal: space.md },
  field: {
    flex: 1,
    height: 36,
    paddingHorizontal: space.xs,
    borderRadius: radius.md,
    backgroundColor: CommonLineColor,
    fontSize: fontSize.note,
    textAlign: 'center',
  },
});
