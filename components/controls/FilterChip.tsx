import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import { CommonLineColor, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';

interface FilterChipProps {
  label: string;
  chosen: boolean;
  role?: 'radio' | 'tab';
  badge?: number;
  /** Takes an equal share of its row rather than its own width. */
  fills?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** Applied only while the chip is not chosen. */
  textStyle?: StyleProp<TextStyle>;
}

/** A pill that filters a list. */
export function FilterChip({
  label,
  chosen,
  role = 'radio',
  badge = 0,
  fills,
  onPress,
  style,
  textStyle,
}: FilterChipProps) {
  const state = role === 'tab' ? { 'aria-selected': chosen } : { 'aria-checked': chosen };
  return (
    <Touchable
      {...state}
      role={role}
      label={label}
      onPress={onPress}
      style={[styles.chip, fills ? styles.filling : styles.padded, chosen && styles.chosen, style]}
    >
      <Text numberOfLines={1} style={[styles.text, chosen ? styles.chosenText : textStyle]}>
        {label}
      </Text>
      <CountBadge count={badge} style={styles.badge} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 30,
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  padded: { paddingHorizontal: space.md },
  filling: { flex: 1 },
  chosen: { backgroundColor: themeTint },
  text: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  chosenText: { fontWeight: 'bold', color: ThemeColor },
  badge: { position: 'absolute', top: -6, right: -2 },
});
