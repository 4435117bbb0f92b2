import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { Stepper } from '#/screens/order-confirm/frame/Stepper';
import {
  countOnLeaving,
  type DenominationRow,
  stockOf,
  typedCount,
} from '#/screens/order-confirm/top-up/denominations';

interface DenominationCardProps {
  rows: readonly DenominationRow[];
  onCount: (shopNumber: string, buyNum: string) => void;
}

export function DenominationCard({ rows, onCount }: DenominationCardProps) {
  return (
    <Card flush>
      {rows.map((row, position) => (
        <View key={row.ShopNumber}>
          {position > 0 && <CommonSeparator />}
          <Denomination row={row} setCount={(buyNum) => onCount(row.ShopNumber, buyNum)} />
        </View>
      ))}
    </Card>
  );
}

function Denomination({ row, setCount }: { row: DenominationRow; setCount: (buyNum: string) => void }) {
  const stock = stockOf(row);
  return (
    <View style={styles.block}>
      <View style={CommonStyle.viewRow}>
        <Text numberOfLines={1} style={[CommonStyle.text14BoldDefaultStyle, styles.wide]}>
          {row.Title}
        </Text>
        <Stepper
          label={`${row.Title}数量`}
          count={row.buyNum}
          least={0}
          stock={stock}
          onStep={setCount}
          onChangeText={(text) => setCount(typedCount(text, stock))}
          onLeave={() => setCount(countOnLeaving(row.buyNum, stock))}
        />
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
