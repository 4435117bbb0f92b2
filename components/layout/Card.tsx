import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

interface CardProps {
  title?: string;
  /** Stands at the right end of the title row. */
  action?: ReactNode;
  /** No inner space, for rows that bring their own. */
  flush?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white block on the grey page, with a margin of 12 at its sides and above it. */
export function Card({ title, action, flush = false, style, children }: CardProps) {
  return (
    <View style={[styles.card, !flush && styles.padded, style]}>
      {title !== undefined && (
        <View style={[CommonStyle.viewRowBetween, styles.head, flush && styles.flushHead]}>
          <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
            {title}
          </Text>
          {action}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.md,
    marginTop: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
    overflow: 'hidden',
  },
  padded: { padding: space.md },
  head: { paddingBottom: space.sm },
  flushHead: { paddingHorizontal: space.md, paddingTop: space.md, paddingBottom: space.xs },
});
