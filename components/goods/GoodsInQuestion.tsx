/*
 * Fills an `InQuestion` block with a title and a line of sums pushed to the right: the former
 * price, the label, then the price itself. The first two are optional and take no room when left
 * out. The texts can differ in size, so they are aligned on their baselines.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { InQuestion } from '#/components/dialogs/InQuestion';
import { Price } from '#/components/goods/Price';
import { CommonLightGrayColor, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';

export interface GoodsInQuestionProps {
  title: string | undefined;
  price: Amount;
  /** The text before the price. */
  label?: string;
  /** What the goods cost before, struck through. */
  formerPrice?: Amount;
  /**
   * Goes to the outer block, not to the line of prices.
   */
  style?: StyleProp<ViewStyle>;
}

/** The goods and the sum that a confirmation is about. */
export function GoodsInQuestion({ title, price, label, formerPrice, style }: GoodsInQuestionProps) {
  // Only undefined leaves the former price out, so a former price of 0 is still drawn.
  return (
    <InQuestion title={title} style={style}>
      <View style={styles.prices}>
        {formerPrice !== undefined && <Text style={styles.former}>{`¥${saveNumber(formerPrice, 2)}`}</Text>}
        {label && <Text style={styles.label}>{label}</Text>}
        <Price amount={price} size={fontSize.title} />
      </View>
    </InQuestion>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end' },
  former: {
    marginRight: space.sm,
    fontSize: fontSize.caption,
    color: CommonLightGrayColor,
    textDecorationLine: 'line-through',
  },
  label: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
});
