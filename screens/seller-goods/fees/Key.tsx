import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import {
  fontSize,
  priceFont,
  primaryGradient,
  radius,
  shadow,
  space,
  themeTint,
} from '#/core/constants/theme';

const LOOKS = {
  digit: {
    box: { backgroundColor: CommonWhite },
    text: { ...priceFont, fontSize: fontSize.display, color: CommonTitleGrayColor },
  },
  chooser: {
    box: { backgroundColor: CommonWhite },
    text: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
  },
  command: {
    box: { backgroundColor: themeTint },
    text: { fontSize: fontSize.title, fontWeight: '500', color: ThemeColor },
  },
  accent: {
    box: {},
    text: { fontSize: fontSize.heading, fontWeight: '600', color: CommonWhite },
  },
} satisfies Record<string, { box: ViewStyle; text: TextStyle }>;

export const KEY_GAP = space.sm;

/** The flex size of so many `keys`, with the gaps between them. */
export const spanning = (keys: number): ViewStyle => ({
  flexGrow: keys,
  flexShrink: 1,
  flexBasis: KEY_GAP * (keys - 1),
});

interface KeyProps {
  label: string;
  look?: keyof typeof LOOKS;
  /** How many rows or columns it takes. */
  span?: number;
  disabled?: boolean;
  busy?: boolean;
  onPress: () => void;
  /** Stands under the label. */
  children?: ReactNode;
}

export function Key({ label, look = 'digit', span = 1, disabled, busy, onPress, children }: KeyProps) {
  const { box, text } = LOOKS[look];
  return (
    <Touchable
      label={label}
      disabled={disabled}
      aria-busy={busy}
      onPress={onPress}
      style={[styles.key, box, spanning(span), disabled && styles.disabled]}
    >
      {look === 'accent' && <LinearGradient colors={primaryGradient} style={StyleSheet.absoluteFill} />}
      <Text numberOfLines={2} style={[styles.label, text]}>
        {label}
      </Text>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xxs,
    paddingHorizontal: space.xs,
    borderRadius: radius.md,
    boxShadow: shadow.card,
    overflow: 'hidden',
  },
  label: { textAlign: 'center' },
  disabled: { opacity: 0.5 },
});
