/*
 * Lays out one reward: a head line with the date and an optional badge, and below it the picture
 * beside the name, the quantity and whatever the caller puts in `aside`. It keeps no state and
 * handles no press; the caller wraps it in its own touchable or card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { BadgeLook } from './badges';

interface RewardSummaryProps {
  date?: string;
  /**
   * A look together with its words, which is the shape that `prizeBadge` returns. Without it the
   * head shows the date alone.
   */
  badge?: BadgeLook & { text: string };
  picture?: string;
  name?: string;
  /**
   * The caller formats the quantity, for example as 数量x2.
   */
  quantity: string;
  /** Stands at the right, beside the name. */
  aside: ReactNode;
}

/** An entry in the lists of prizes and of exchanged gifts. */
export function RewardSummary({ date, badge, picture, name, quantity, aside }: RewardSummaryProps) {
  // A fragment, so head and body become children of the caller's container, which also has to
  // bring the padding.
  return (
    <>
      <View style={[CommonStyle.viewRowBetween, styles.head]}>
        <Text style={CommonStyle.text12LightStyle}>{date}</Text>
        {badge && (
          <View style={[CommonStyle.viewRow, styles.badge, { backgroundColor: badge.background }]}>
            <badge.icon size={13} color={badge.color} />
            <Text style={[styles.badgeText, { color: badge.color }]}>{badge.text}</Text>
          </View>
        )}
      </View>
      <View style={[CommonStyle.viewRow, styles.body]}>
        <Picture uri={picture} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={CommonStyle.text15DefaultBoldStyle}>
            {name}
          </Text>
          <View style={[CommonStyle.viewRowBetween, styles.foot]}>
            <Text style={CommonStyle.text12LightStyle}>{quantity}</Text>
            {aside}
          </View>
        </View>
      </View>
    </>
  );
}

/**
 * The head is as high as the badge, 22, so entries with and without one keep the same height.
 */
const styles = StyleSheet.create({
  head: { height: 22 },
  badge: { gap: space.xs, height: 22, paddingHorizontal: space.sm, borderRadius: radius.pill },
  badgeText: { fontSize: fontSize.caption, fontWeight: '500' },
  body: { gap: space.md, marginTop: space.sm },
  picture: { width: 60, height: 60, borderRadius: radius.md },
  texts: { flex: 1, gap: space.sm },
  foot: { gap: space.md },
});
