/*
 * Draws a pill with a crown and a level on a gradient chosen by that level. The level is first
 * brought into the range of the colour table, and both the text and the colours use the result.
 * With `onPress` the same pill gets an arrow and is wrapped in a touchable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Crown from 'lucide-react-native/icons/crown';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, priceFont, radius } from '#/core/constants/theme';

/** The colours of levels 1 to 8. */
const COLORS = [
  ['#A9B4C4', '#7D8AA0'],
  ['#5FD3A5', '#1FA878'],
  ['#5FB8FF', '#2A7BE4'],
  ['#8E9BFF', '#5560E6'],
  ['#C58BFF', '#8F4BE0'],
  ['#FF8FB1', '#E8407A'],
  ['#FFB43C', '#F0620F'],
  ['#5A4A3A', '#1F1A17'],
] as const;

interface LevelBadgeProps {
  /**
   * May be missing, for instance before the user's data has loaded.
   */
  level?: number;
  /** Without it the badge leads nowhere, and has no arrow. */
  onPress?(): void;
}

/** The badge with a user's level. Level 0 is shown as level 1. */
export function LevelBadge({ level, onPress }: LevelBadgeProps) {
  // A missing or unreadable level becomes 1, and the rest is clamped: -3 gives 1 and 12 gives 8.
  // The upper limit follows the length of `COLORS`, so a new pair of colours adds a level.
  const shown = Math.min(Math.max(Number(level) || 1, 1), COLORS.length);
  const badge = (
    <LinearGradient
      colors={COLORS[shown - 1] ?? COLORS[0]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.badge, onPress && styles.link]}
    >
      <Crown size={11} color="#FFE9A8" fill="#FFE9A8" />
      <Text style={styles.text}>Lv.{shown}</Text>
      {onPress && <ChevronRight size={10} color={CommonWhite} strokeWidth={3} />}
    </LinearGradient>
  );

  if (!onPress) return badge;
  return (
    <Touchable label={`等级${shown}`} hitSlop={8} onPress={onPress}>
      {badge}
    </Touchable>
  );
}

/**
 * `link` comes after `badge` in the style array, so its smaller right padding applies when there
 * is an arrow.
 */
const styles = StyleSheet.create({
  badge: {
    height: 19,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 7,
    borderRadius: radius.pill,
  },
  link: { paddingRight: 4 },
  text: { ...priceFont, fontSize: fontSize.caption, color: CommonWhite },
});
