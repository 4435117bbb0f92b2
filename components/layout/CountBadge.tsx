import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonFF3636, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';

interface CountBadgeProps {
  count: number;
  /** A larger count shows as this one, followed by `overflowMark`. */
  max?: number;
  overflowMark?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The red unread count. Draws nothing unless the count is above 0. */
export function CountBadge({
  count,
  max = Number.POSITIVE_INFINITY,
  overflowMark = '',
  size = 16,
  style,
}: CountBadgeProps) {
  if (!(count > 0)) return null;
  return (
    <View style={[styles.badge, { minWidth: size, height: size }, style]}>
      <Text style={[styles.text, { lineHeight: size }]}>{count > max ? `${max}${overflowMark}` : count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    paddingHorizontal: 3,
    borderRadius: radius.pill,
    backgroundColor: CommonFF3636,
  },
  text: { fontSize: fontSize.tiny, fontWeight: '500', color: CommonWhite },
});
