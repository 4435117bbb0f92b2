import { StyleSheet, Text } from 'react-native';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';

/** An order's total, with its whole yuan in large figures. `spaced` leaves a blank after the sign. */
export function OrderFooterView({ total, spaced }: { total: Amount; spaced?: boolean }) {
  const text = saveNumber(total, 2);
  return (
    <Text style={styles.total}>
      合计：
      <Text style={styles.amount}>
        {spaced ? '¥ ' : '¥'}
        <Text style={styles.whole}>{text.slice(0, -3)}</Text>
        {text.slice(-3)}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  total: { fontSize: fontSize.body, color: CommonTitleGrayColor, textAlign: 'right' },
  amount: { ...priceFont, color: ThemeColor },
  whole: { fontSize: fontSize.heading },
});
