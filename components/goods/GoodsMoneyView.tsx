/*
 * Draws a price as a small ¥ sign and an amount, followed by a discount badge and the struck
 * original price where they apply. The discount decides for both: without it the original price
 * stays hidden too. The parts wrap onto a further line when the row is too narrow.
 */
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import { Platform, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { priceFont } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';

const MOBILE_GAME = '手机游戏';

interface GoodsMoneyViewProps {
  /**
   * Null or undefined leaves the sign standing alone, while 0 is drawn as an amount.
   */
  promotionPrice?: number | null;
  /** The discount shows only for a mobile game. */
  gameType?: string | null;
  /** In tenths: 8.5 is "8.5 折". */
  discount?: number | null;
  /**
   * Needs a discount beside it, and is left out when it is 0 or missing.
   */
  originalPrice?: number | null;
  /**
   * Takes the icon and the leading space out of the badge and changes its border.
   */
  isGoodDetail?: boolean;
  /** Size and weight of the "¥" sign alone. */
  rmbSize?: number;
  rmbWeight?: TextStyle['fontWeight'];
}

export function GoodsMoneyView({
  promotionPrice,
  gameType,
  discount,
  originalPrice,
  isGoodDetail = false,
  rmbSize = 12,
  rmbWeight = '400',
}: GoodsMoneyViewProps) {
  // `Number` turns null into 0 and undefined into NaN, and both count as no discount. 8.5 shows
  // for 手机游戏 but not for another game type. `Boolean` keeps a bare 0 from reaching the view as a
  // child, where text outside a `Text` is an error.
  const isDiscounted = gameType === MOBILE_GAME && Boolean(Number(discount));
  // Android would drop the price font for a weight that the font lacks.
  const fontWeight = Platform.OS === 'android' ? undefined : rmbWeight;

  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <View style={styles.amount}>
        <Text style={[styles.sign, { fontSize: rmbSize, fontWeight }]}>¥</Text>
        {promotionPrice != null && <Text style={styles.price}>{saveNumber(promotionPrice, 2)}</Text>}
      </View>
      {isDiscounted && (
        <View style={[CommonStyle.viewRow, styles.discount, isGoodDetail && styles.detailDiscount]}>
          {!isGoodDetail && <BadgePercent size={11} color={ThemeColor} />}
          <Text
            style={[CommonStyle.text11ThemeStyle, styles.discountText]}
          >{`${isGoodDetail ? '' : ' '}${saveNumber(discount, 1)} 折`}</Text>
        </View>
      )}
      {isDiscounted && Boolean(Number(originalPrice)) && (
        <Text
          style={[CommonStyle.text12LightStyle, styles.struck]}
        >{`¥${saveNumber(originalPrice, 2)}`}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexWrap: 'wrap', columnGap: 6 },
  amount: { flexDirection: 'row', alignItems: 'baseline' },
  sign: { ...priceFont, marginRight: 2, color: ThemeColor },
  price: { ...priceFont, fontSize: 18, color: ThemeColor },
  discount: { paddingHorizontal: 5, borderWidth: 1, borderColor: '#FEC9C6', borderRadius: 5 },
  detailDiscount: { borderColor: ThemeColor, borderRadius: 4 },
  discountText: { lineHeight: 15 },
  struck: { textDecorationLine: 'line-through' },
});
