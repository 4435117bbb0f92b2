import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor, CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useBottomInset } from '#/core/platform/bottomInset';

interface BottomBarProps {
  /** Stands above the row: an agreement line, a tip. */
  above?: ReactNode;
  /** A shadow sets the bar off instead of a line. */
  raised?: boolean;
  /** Applied to the row. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The row of buttons at a screen's foot, above the home indicator. Give a button `flex: 1` to fill the row. */
export function BottomBar({ above, raised = false, style, children }: BottomBarProps) {
  const bottom = useBottomInset();
  return (
    <View style={[styles.bar, raised ? styles.raised : styles.lined, { paddingBottom: bottom }]}>
      {above}
      <View style={[CommonStyle.viewRow, styles.row, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: CommonWhite },
  lined: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: CommonPlateGrayColor },
  raised: { boxShadow: '0 -2px 10px rgba(17,17,17,0.05)' },
  row: { justifyContent: 'flex-end', gap: space.md, paddingHorizontal: space.lg, paddingVertical: space.sm },
});
