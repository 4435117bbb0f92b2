import { StyleSheet, Text } from 'react-native';
import { InputRow } from '#/components/inputs/InputRow';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';

interface ValueRowProps {
  title: string;
  value: string | undefined;
  color?: string;
  /** Shows a long value whole. Otherwise it is cut after one line. */
  wraps?: boolean;
}

/** A row that only shows a value, as high as the input rows beside it. */
export function ValueRow({ title, value, color = CommonSubTitleGrayColor, wraps }: ValueRowProps) {
  return (
    <InputRow title={title} titleWidth={76} style={styles.row}>
      <Text selectable numberOfLines={wraps ? undefined : 1} style={[styles.value, { color }]}>
        {value}
      </Text>
    </InputRow>
  );
}

const styles = StyleSheet.create({
  row: { height: 'auto', minHeight: 50, paddingVertical: 14 },
  value: { flex: 1, fontSize: fontSize.body, lineHeight: 20, textAlign: 'right' },
});
