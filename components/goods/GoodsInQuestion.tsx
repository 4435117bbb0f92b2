import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Price } from '#/components/goods/Price';
import {
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';

export interface GoodsInQuestionProps {
  title: string | undefined;
  price: Amount;
  /** Stands before the price. */
  label?: string;
  /** What the goods cost before, struck through. */
  formerPrice?: Amount;
  style?: StyleProp<ViewStyle>;
}

/** The goods and the sum that a confirmation is about, beneath its question. In a list nothing else tells. */
export function GoodsInQuestion({ title, price, label, formerPrice, style }: GoodsInQuestionProps) {
  return (
    <View testID="in-question" style={[styles.box, style]}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <View style={styles.prices}>
        {formerPrice !== undefined && <Text style={styles.former}>{`¥${saveNumber(formerPrice, 2)}`}</Text>}
        {label && <Text style={styles.label}>{label}</Text>}
        <Price amount={price} size={fontSize.title} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space.xs,
    marginTop: space.md,
    marginHorizontal: space.xl,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  title: { fontSize: fontSize.note, lineHeight: 18, color: CommonTitleGrayColor },
  prices: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end' },
  former: {
    marginRight: space.sm,
    fontSize: fontSize.caption,
    color: CommonLightGrayColor,
    textDecorationLine: 'line-through',
  },
  label: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
});
