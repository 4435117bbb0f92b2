import { StyleSheet } from 'react-native';
import { LabelValueRow } from '#/components/layout/LabelValueRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

interface RowTextViewProps {
  title?: string;
  value?: string | number | null;
  height?: number;
}

/** A title and its value. The row grows beyond `height` only if the value would be cut off. */
export function RowTextView({ title = '', value, height = 49 }: RowTextViewProps) {
  return (
    <LabelValueRow
      label={title}
      value={value}
      labelStyle={CommonStyle.text14SubTitleStyle}
      style={[styles.row, { minHeight: height }]}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingHorizontal: space.lg, paddingVertical: space.sm },
});
