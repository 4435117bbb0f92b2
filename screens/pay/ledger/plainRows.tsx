import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { FrozenMoneyRow } from '#/core/api/newpay/fundInfo';
import type { GrowthLedgerRow } from '#/core/api/newuser/growth';
import type { PointLedgerRow } from '#/core/api/point/points';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { type Change, signedChange, withoutSeconds } from './changes';

export const FreezeMoneyItem = ({ row }: { row: FrozenMoneyRow }) => (
  <PlainRow
    figure={{ text: saveNumber(row.Price, 2), color: ThemeColor }}
    remark={row.Remark}
    note={row.LType}
    time={withoutSeconds(row.CreateDate)}
  />
);

export const IntegralRecordItem = ({ row }: { row: PointLedgerRow }) => (
  <ScoreRow change={row.Point} left={row.TotalPoint} remark={row.Remark} time={row.CreateTime} />
);

export const GrowthItem = ({ row }: { row: GrowthLedgerRow }) => (
  <ScoreRow change={row.GrowthValue} left={row.DepositValue} remark={row.Remark} time={row.RecordTime} />
);

interface ScoreRowProps {
  change?: number;
  left?: number;
  remark?: string;
  time?: string;
}

function ScoreRow({ change, left, remark, time }: ScoreRowProps) {
  return (
    <PlainRow
      figure={signedChange(change ?? 0)}
      remark={remark}
      remarkLines={1}
      note={`剩余${left ?? 0}`}
      time={time?.replaceAll('-', '.')}
    />
  );
}

interface PlainRowProps {
  figure: Change;
  remark: string | undefined;
  /** The most lines that the remark may take. By default it is not cut off. */
  remarkLines?: number;
  /** Shown under the figure. */
  note: string | undefined;
  time: string | undefined;
}

function PlainRow({ figure, remark, remarkLines, note, time }: PlainRowProps) {
  return (
    <View style={styles.lines}>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={[priceFont, styles.figure, { color: figure.color }]}>{figure.text}</Text>
        <Text numberOfLines={remarkLines} style={[CommonStyle.text14DefaultStyle, styles.remark]}>
          {remark}
        </Text>
      </View>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={CommonStyle.text12LightStyle}>{note}</Text>
        <Text style={CommonStyle.text12LightStyle}>{time}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 6, paddingHorizontal: space.md, paddingVertical: 14 },
  line: { gap: space.lg },
  figure: { fontSize: fontSize.heading },
  remark: { flex: 1, textAlign: 'right' },
});
