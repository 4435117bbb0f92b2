import { type StyleProp, Text, type TextStyle } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';
import { priceFont, wideSignFont } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';
import { saveNumber, unitPriceText } from '#/core/money/format';

interface PriceProps {
  amount: Amount;
  size?: number;
  color?: string;
  sign?: '¥' | '￥';
  /** Puts a space after the ¥. */
  spaced?: boolean;
  /** The price of one unit, which can be less than a cent. */
  perUnit?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A sum of money in the price font: a small "¥" and two decimals, as one text. */
export function Price({
  amount,
  size = 18,
  color = ThemeColor,
  sign = '¥',
  spaced,
  perUnit,
  style,
}: PriceProps) {
  const signSize = Math.max(Math.round(size * 0.66), 11);
  return (
    <Text style={[priceFont, { fontSize: size, color }, style]}>
      <Text style={[{ fontSize: signSize }, sign === '￥' && wideSignFont]}>
        {spaced ? `${sign} ` : sign}
      </Text>
      {perUnit ? unitPriceText(amount) : saveNumber(amount, 2)}
    </Text>
  );
}
