/*
 * Draws a strip with a crown and a title at the left and a badge and a note at the right, over a
 * level gradient from deeper to paler gold. The caller's style comes last, so it can add corners
 * or replace the padding.
 */
import { LinearGradient } from 'expo-linear-gradient';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Crown from 'lucide-react-native/icons/crown';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { fontSize, space } from '#/core/constants/theme';

const GOLD = ['#FFE3B8', '#FFF5E4'] as const;
const BROWN = '#7A4310';

/** The gold band above a merchant's goods. */
export function MerchantBand({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <LinearGradient
      colors={GOLD}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.band, style]}
    >
      <Crown size={13} color={BROWN} fill={BROWN} />
      <Text style={styles.title}>优选推荐</Text>
      <BadgeCheck size={12} color={BROWN} />
      <Text style={styles.note}>优质商品</Text>
    </LinearGradient>
  );
}

/**
 * The title takes the free width, which pushes the badge and the note to the right edge.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: space.md },
  title: { flex: 1, fontSize: fontSize.caption, lineHeight: 26, fontWeight: '700', color: BROWN },
  note: { fontSize: 11, color: BROWN },
});
