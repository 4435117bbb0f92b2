/*
 * Sets two lines of text beside a button. Each line pairs a fact on the left, which takes the free
 * width, with a ratio on the right, which is as wide as its text until space runs out. The texts
 * are drawn as they come, so wording, units and missing values are for the caller to settle.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonLightGrayColor, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, space } from '#/core/constants/theme';

interface CoinTermsProps {
  stock: string;
  place: string;
  /**
   * An empty string leaves the right end of the line blank; the line keeps its fixed height, so
   * nothing moves.
   */
  unitsPerYuan: string;
  yuanPerUnit: string;
  /**
   * Goes to the button unchanged. A caller that must hold back repeated presses wraps it first.
   */
  onBuy: () => void;
}

/** The foot of a row of game coins: stock and server, the two ratios, and the buy button. */
export function CoinTerms({ stock, place, unitsPerYuan, yuanPerUnit, onBuy }: CoinTermsProps) {
  return (
    <View style={styles.terms}>
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.fact}>
            {stock}
          </Text>
          <Text numberOfLines={1} style={styles.ratio}>
            {unitsPerYuan}
          </Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.fact}>
            {place}
          </Text>
          <Text numberOfLines={1} style={styles.unitPrice}>
            {yuanPerUnit}
          </Text>
        </View>
      </View>
      <Button
        label="购买"
        size="small"
        feedback="none"
        gradient={goodsGradient}
        onPress={onBuy}
        style={styles.buy}
        textStyle={styles.buyText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  terms: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  lines: { flex: 1, gap: space.xxs },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 19 },
  fact: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
  ratio: { flexShrink: 1, fontSize: fontSize.note, fontWeight: 'bold', color: ThemeColor },
  unitPrice: { flexShrink: 1, fontSize: 11, color: CommonSubTitleGrayColor },
  buy: { height: 30, paddingHorizontal: 14 },
  buyText: { fontSize: fontSize.note, fontWeight: '600' },
});
