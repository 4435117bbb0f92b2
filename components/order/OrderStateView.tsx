import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { lookOfState } from './stateLooks';

export interface OrderStateViewProps {
  /** The text to show. */
  state: string;
  /** The text of another state, whose colours and icon are used. */
  looksLike?: string;
}

/** The state of an order, a bid or published goods. Known states get a coloured badge with an icon. */
export function OrderStateView({ state, looksLike = state }: OrderStateViewProps) {
  const look = lookOfState(looksLike);
  return (
    <View style={[CommonStyle.viewRow, styles.badge, { backgroundColor: look?.background }]}>
      {look && <look.icon size={11} color={look.color} strokeWidth={2.4} />}
      <Text style={[styles.word, look && { color: look.color }]}>{state}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { height: 20, gap: 5, paddingHorizontal: space.sm, borderRadius: radius.pill },
  word: { fontSize: fontSize.tiny, color: CommonTitleGrayColor },
});
