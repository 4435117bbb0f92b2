import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { clipped, space } from '#/core/constants/theme';

const RADIUS = 14;

interface CardRowProps {
  isFirst: boolean;
  isLast: boolean;
  children: ReactNode;
}

/** A row of a list that is drawn as one long card. */
export const CardRow = ({ isFirst, isLast, children }: CardRowProps) => (
  <View style={[styles.row, isFirst && styles.first, isLast && styles.last]}>{children}</View>
);

const styles = StyleSheet.create({
  row: { ...clipped, marginHorizontal: space.md, backgroundColor: CommonWhite },
  first: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  last: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
});
