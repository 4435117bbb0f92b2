import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

interface LabelValueRowProps {
  label: string;
  value?: string | number | null;
  /** With a width, the values are aligned at the left. Without one, they are aligned at the right. */
  labelWidth?: number;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Follows the value: a copy button, a badge. */
  children?: ReactNode;
}

/** One fact of a record. A long value wraps. */
export function LabelValueRow({
  label,
  value,
  labelWidth,
  labelStyle,
  valueStyle,
  style,
  children,
}: LabelValueRowProps) {
  const textAlign = labelWidth === undefined ? 'right' : 'left';
  return (
    <View style={[CommonStyle.viewRowStart, styles.row, style]}>
      <Text
        style={[CommonStyle.text14LightStyle, styles.text, styles.label, { width: labelWidth }, labelStyle]}
      >
        {label}
      </Text>
      <Text style={[CommonStyle.text14DefaultStyle, styles.text, styles.value, { textAlign }, valueStyle]}>
        {value}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.md, paddingVertical: 6 },
  text: { lineHeight: 20 },
  label: { maxWidth: '60%' },
  value: { flex: 1 },
});
