import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { LinkRow } from '#/components/layout/LinkRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1000;

interface BankRowProps {
  icon?: ReactNode;
  title: string;
  /** Grey, after the title. */
  hint?: string;
  onPress(): void;
}

/** A bank, a card or an agreement to pick from a list. */
export function BankRow({ icon, title, hint = '', onPress }: BankRowProps) {
  const press = useThrottledPress(onPress, THROTTLE_MS);
  return (
    <LinkRow
      leading={icon}
      title={
        <>
          {title}
          {hint !== '' && <Text style={CommonStyle.text12LightStyle}>{hint}</Text>}
        </>
      }
      titleStyle={CommonStyle.text15DefaultStyle}
      onPress={press}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 54, gap: space.md },
});
