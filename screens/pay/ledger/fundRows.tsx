import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fitFigure } from '#/components/styles/fitFigure';
import type { FundLedgerRow } from '#/core/api/newpay/fundInfo';
import { CommonEEEEEE, CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { priceFont, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { fundChange, withoutSeconds } from './changes';
import type { LedgerLine } from './useLedger';

const END_WIDTH = 94;
/** The width of the card's margins, the gaps and the last column. The other two columns share the rest. */
const TAKEN_WIDTH = 4 * space.md + 2 * space.xs + END_WIDTH;

interface FundItemProps {
  row: LedgerLine<FundLedgerRow>;
  onToggle(): void;
}

export const BalanceRecordItem = (props: FundItemProps) => (
  <FundRow {...props} plainStates={['成功', '处理中']} />
);

export const DiamondRecordItem = (props: FundItemProps) => <FundRow {...props} plainStates={['成功']} />;

/** A row in one of the `plainStates` needs no explanation, so its remark can't be opened. */
function FundRow({ row, plainStates, onToggle }: FundItemProps & { plainStates: readonly string[] }) {
  const change = fundChange(row);
  const columnWidth = (useWindowDimensions().width - TAKEN_WIDTH) / 2;
  const changeStyle = { color: change.color, ...fitFigure(change.text, columnWidth, 17) };
  const state = row.State ?? '';
  const Arrow = row.isShowMsg ? ChevronUp : ChevronDown;

  return (
    <>
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[priceFont, styles.column, changeStyle]}>
            {change.text}
          </Text>
          <Text style={[styles.column, styles.small]}>上期 {saveNumber(row.LastMoney, 2)}</Text>
          <Text style={[styles.end, styles.small]}>{withoutSeconds(row.CreateDate)}</Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[CommonStyle.text13DefaultStyle, styles.column]}>
            {row.Type}
          </Text>
          <Text style={[styles.column, styles.small]}>剩余 {saveNumber(row.CurrentMoney, 2)}</Text>
          {plainStates.includes(state) ? (
            <Text style={[CommonStyle.text12SubTitleStyle, styles.end]}>{state}</Text>
          ) : (
            <Touchable
              label={state || '备注'}
              aria-expanded={row.isShowMsg}
              hitSlop={space.md}
              onPress={onToggle}
              style={[CommonStyle.viewRow, styles.toggle]}
            >
              <Text style={CommonStyle.text12ThemeStyle}>{state}</Text>
              <Arrow size={14} color={ThemeColor} />
            </Touchable>
          )}
        </View>
      </View>
      {row.isShowMsg && <Text style={[CommonStyle.text12SubTitleStyle, styles.remark]}>{row.Remark}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 6, paddingHorizontal: space.md, paddingVertical: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  column: { flex: 1 },
  small: { fontSize: 11, color: CommonLightGrayColor },
  end: { width: END_WIDTH, textAlign: 'right' },
  toggle: { width: END_WIDTH, justifyContent: 'flex-end', gap: space.xxs },
  remark: { padding: space.md, lineHeight: 17, textAlign: 'center', backgroundColor: CommonEEEEEE },
});
