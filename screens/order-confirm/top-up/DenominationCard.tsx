import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { Stepper } from '#/screens/order-confirm/frame/Stepper';
import { type DenominationRow, stockOf } from '#/screens/order-confirm/top-up/denominations';
import type { TopUpGoods } from '#/screens/order-confirm/top-up/useTopUpGoods';

export function DenominationCard({ rows, counting }: Pick<TopUpGoods, 'rows' | 'counting'>) {
  return (
    <Card flush>
      {rows.map((row, position) => (
        <View key={row.ShopNumber}>
          {position > 0 && <CommonSeparator />}
          <Denomination row={row} counting={counting(row)} />
        </View>
      ))}
    </Card>
  );
}

interface DenominationProps {
  row: DenominationRow;
  counting: ReturnType<TopUpGoods['counting']>;
}

function Denomination({ row, counting }: DenominationProps) {
  const stock = stockOf(row);
  return (
    <View style={styles.block}>
      <View style={CommonStyle.viewRow}>
        <Text numberOfLines={1} style={[CommonStyle.text14BoldDefaultStyle, styles.wide]}>
          {row.Title}
        </Text>
        <Stepper label={`${row.Title}数量`} count={row.buyNum} least={0} stock={stock} {...counting} />
      </View>
      <View style={styles.prices}>
        <Price amount={row.Price} />
        <Text style={[CommonStyle.text12LightStyle, styles.wide, styles.struck]}>
          {row.OriginalPrice ? `¥${saveNumber(row.OriginalPrice, 2)}` : ''}
        </Text>
        <Text style={CommonStyle.text12LightStyle}>{`可购${stock}件`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: space.sm, paddingLeft: space.md, paddingRight: space.xs },
  wide: { flex: 1 },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: space.sm, paddingRight: space.sm },
  struck: { textDecorationLine: 'line-through' },
});
