import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

interface InputRowProps {
  title?: string;
  titleWidth?: number;
  /** A hidden row takes no room. */
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One line of a form: the label, then the field and what follows it. */
export function InputRow({ title, titleWidth = 96, visible = true, style, children }: InputRowProps) {
  if (!visible) return null;
  return (
    <View style={[CommonStyle.viewRow, styles.row, style]}>
      {title ? <Text style={[CommonStyle.text14DefaultStyle, { width: titleWidth }]}>{title}</Text> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 50, paddingHorizontal: space.lg },
});
