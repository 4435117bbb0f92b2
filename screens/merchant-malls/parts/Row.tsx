import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { InputRow } from '#/components/inputs/InputRow';
import { space } from '#/core/constants/theme';

interface RowProps {
  title: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row of a merchant's form: the values of a card line up behind its titles. */
export function Row({ style, ...row }: RowProps) {
  return <InputRow {...row} titleWidth={82} style={[styles.row, style]} />;
}

const styles = StyleSheet.create({
  row: { gap: space.xs },
});
