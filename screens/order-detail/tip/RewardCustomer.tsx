import Gift from 'lucide-react-native/icons/gift';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { tipsApi } from '#/core/api/order/tips';
import { giftsApi } from '#/core/api/prize/gifts';
import { CommonF7F8FC, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { loadAccount } from '#/core/session/loadAccount';
import { Party } from '#/screens/order-detail/parts/Party';
import { GiftBanner } from './GiftBanner';
import { GiftCell } from './GiftCell';
import { useTipping } from './useTipping';

/** Thanks an order's customer-service agent with gifts, from the user's inventory or for points. */
export function RewardCustomer({ route }: ScreenProps<'RewardCustomer'>) {
  useHeaderMenu();
  const { orderId } = route.params;
  const agent = useLoad((options) => call(tipsApi.agent, { OrderId: orderId }, options)).data;
  const gifts = useLoad((options) => call(giftsApi.list, undefined, options));
  const { points, given, givingGift } = useTipping(orderId);
  const user = useLoad(loadAccount).data;
  const [selected, select] = useState(0);

  return (
    <>
      <Page scroll>
        <Card style={styles.card}>
          <Party
            avatar={agent?.CustomerServiceAvatar}
            name={agent?.NickName}
            praise={agent ? (agent.PraisePerc ?? 0) : undefined}
          />
          <CommonSeparator leftMargin={0} />
          <View style={[CommonStyle.viewRow, styles.head]}>
            <Gift size={18} color={ThemeColor} />
            <Text role="heading" style={styles.title}>
              打赏
            </Text>
            <View style={styles.chip}>
              <Text style={styles.points}>{`可用积分：${points}`}</Text>
            </View>
          </View>
          {gifts.data?.length ? (
            <View style={styles.grid}>
              {gifts.data.map((gift, index) => (
                <GiftCell
                  key={index}
                  gift={gift}
                  isSelected={index === selected}
                  onSelect={() => select(index)}
                  onGive={() => givingGift(gift)}
                />
              ))}
            </View>
          ) : (
            <LoadState status={gifts.status} onRetry={gifts.reload} />
          )}
        </Card>
      </Page>
      <GiftBanner given={given} words={`${user?.UserName ?? ''}给${agent?.NickName ?? ''}赠送 `} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.lg, padding: space.lg },
  head: { gap: 6 },
  title: { flex: 1, fontSize: fontSize.label, fontWeight: '600', color: ThemeColor },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: space.xs,
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
  points: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.sm, marginHorizontal: 5 },
});
