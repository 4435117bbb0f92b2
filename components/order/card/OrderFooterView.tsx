import { StyleSheet, Text } from 'react-native';
import { CommonLightGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont } from '#/core/constants/theme';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';

interface OrderFooterViewProps {
  total: Amount;
  label?: string;
  /** Puts a space after the ¥. */
  spaced?: boolean;
  /** Shown below the total. */
  note?: string;
}

/** An order's total, with its whole yuan in large figures. */
export function OrderFooterView({ total, label = '合计：', spaced, note }: OrderFooterViewProps) {
  const text = saveNumber(total, 2);
  return (
    <Text style={styles.total}>
      {label}
      <Text style={styles.amount}>
        {spaced ? '¥ ' : '¥'}
        <Text style={styles.whole}>{text.slice(0, -3)}</Text>
        {text.slice(-3)}
      </Text>
      {note ? <Text style={styles.note}>{`\n${note}`}</Text> : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  total: { fontSize: fontSize.body, color: CommonTitleGrayColor, textAlign: 'right' },
  amount: { ...priceFont, color: ThemeColor },
  whole: { fontSize: fontSize.heading },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
