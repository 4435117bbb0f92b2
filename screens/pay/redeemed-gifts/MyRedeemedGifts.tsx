/*
 * Lists the gift exchanges of one tab. The filter is both the key of the list and an argument of
 * its load, and each record becomes a pressable card that opens the detail page. The row is a
 * component of its own because its throttled press is a hook, which cannot be called inside
 * `renderItem`.
 */
import dayjs from 'dayjs';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { PagedList } from '#/components/lists/PagedList';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { PresentExchangeRecord, PresentFilter } from '#/core/api/gift/presents';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { accMul } from '#/core/money/arithmetic';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { RewardSummary } from '#/screens/pay/records/RewardSummary';
import { badgeLookOf, loadExchanges } from './exchanges';

/**
 * Long enough that a double tap does not push the detail page twice.
 */
const THROTTLE_MS = 1000;

/** The exchanges of one tab. */
export function MyRedeemedGifts({ state }: { state: PresentFilter }) {
  const list = usePagedList<PresentExchangeRecord>({
    key: state,
    // The filter comes from the prop, while the list supplies the page number and the call
    // options.
    load: (pageIndex, { options }) => loadExchanges(state, pageIndex, options),
  });
  return <PagedList list={list} renderItem={({ item }) => <ExchangeRow record={item} />} />;
}

function ExchangeRow({ record }: { record: PresentExchangeRecord }) {
  const { Id, GetDate, DealState, Count, Score } = record;
  // The detail page reads the id from its route as `ID`, so the spelling has to match.
  const open = useThrottledPress(
    () => NavigationHelper.pushNextComponent('MyRedeemedGiftsDetail', '兑换详情', { ID: Id }),
    THROTTLE_MS,
  );

  // A missing date is caught first, because `dayjs(undefined)` is the current time. The points are
  // for the whole exchange: a score of 1800 and a count of 2 show 3600, and a missing factor
  // counts as 0.
  return (
    <Card flush>
      <Touchable labelledByContent feedback="highlight" onPress={open} style={styles.row}>
        <RewardSummary
          date={GetDate ? dayjs(GetDate).format('YYYY-MM-DD HH:mm') : ''}
          badge={DealState ? { ...badgeLookOf(DealState), text: DealState } : undefined}
          picture={record.Img}
          name={record.PresentName}
          quantity={`数量x${Count ?? ''}`}
          aside={
            <Text style={CommonStyle.text12ThemeStyle}>
              <Text style={[priceFont, styles.points]}>{accMul(Score ?? 0, Count ?? 0)}</Text>
              积分
            </Text>
          }
        />
      </Touchable>
    </Card>
  );
}

/**
 * The padding belongs to the touchable, so the margin around the content takes presses too.
 */
const styles = StyleSheet.create({
  row: { padding: space.md },
  points: { fontSize: fontSize.heading },
});
