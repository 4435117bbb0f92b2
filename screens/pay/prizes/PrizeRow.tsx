import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { DELIVERED_PRIZE, type LuckyDrawRecord } from '#/core/api/luckydraw/draws';
import { space } from '#/core/constants/theme';
import { navigateTo } from '#/core/navigation/navigate';
import { RewardSummary } from '#/screens/pay/records/RewardSummary';
import { prizeBadge } from './prizeStates';

export function PrizeRow({ record, tab }: { record: LuckyDrawRecord; tab: number }) {
  const drawId = record.Id;

  const receiverButton =
    record.NeedReceiveState === 1 ? (
      <Button
        label="查看收货信息"
        variant="neutral"
        size="small"
        onPress={() => navigateTo('ViewReceipts', { drawId })}
      />
    ) : (
      <Button
        label="完善收货信息"
        size="small"
        onPress={() => navigateTo('AddReceipts', { drawId, positon: tab })}
      />
    );

  return (
    <Card>
      <RewardSummary
        date={record.CreateDate}
        badge={prizeBadge(record.ExchangeState)}
        picture={record.Img}
        name={record.DrawName}
        quantity="数量×1"
        aside={
          <Text numberOfLines={2} style={[CommonStyle.text12SubTitleStyle, styles.remark]}>
            {record.Remark}
          </Text>
        }
      />
      <View style={styles.actions}>
        {record.Properties === DELIVERED_PRIZE && receiverButton}
        <Button
          label="查看详情"
          variant="neutral"
          size="small"
          onPress={() => navigateTo('WinningDetail', { drawId })}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  remark: { flex: 1, textAlign: 'right' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.sm, marginTop: space.sm },
});
