import type { LucideIcon } from 'lucide-react-native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Hourglass from 'lucide-react-native/icons/hourglass';
import Undo from 'lucide-react-native/icons/undo-2';
import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { StateBand } from '#/components/art/StateBand';
import { Button } from '#/components/controls/Button';
import { Card } from '#/components/layout/Card';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { LabelValueRow } from '#/components/layout/LabelValueRow';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { CASE_RESOLVED, CASE_WAITING, CASE_WITHDRAWN } from '#/core/api/consult/serviceInfo';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { saveNumber } from '#/core/money/format';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { copyText } from '#/core/text/copyText';
import { loadCase } from './loadCase';

const STATE_ICONS: Record<string, LucideIcon> = {
  [CASE_WAITING]: Hourglass,
  [CASE_RESOLVED]: CircleCheck,
  [CASE_WITHDRAWN]: Undo,
};

/** A summary of one after-sale case and its order. */
export function AfterOrderDetail({ route }: ScreenProps<'AfterOrderDetail'>) {
  const { orderID, afterID } = route.params;
  const {
    data: found,
    status,
    reload,
  } = useLoad((options) => loadCase(orderID, afterID, options), {
    key: afterID,
  });
  useOrderChanges(reload, { orderId: orderID });
  const LastId = found?.LastId ?? '';
  const games = useLoad((options) => findGames([{ LastId }], { ...options, quiet: true }), {
    key: LastId,
    enabled: LastId !== '',
  });
  const { game, types } = placeNamesOf(gameAt(games.data ?? [], LastId));
  const StateIcon = STATE_ICONS[found?.State ?? ''];

  const band = (
    <StateBand style={styles.band}>
      <View style={styles.state}>
        {StateIcon && <StateIcon size={24} color={CommonWhite} />}
        <Text style={styles.stateWord}>{found?.State}</Text>
      </View>
      <Text numberOfLines={3} style={styles.complaint}>
        {found?.Title}
      </Text>
    </StateBand>
  );

  return (
    <Page scroll header={band}>
      <FocusAwareStatusBar barStyle="light-content" />
      {found ? (
        <Card>
          <Line label="订单编号：" value={orderID}>
            <Button
              label="复制"
              variant="soft"
              size="small"
              onPress={() => copyText(orderID)}
              style={styles.copy}
            />
          </Line>
          <Line label="商品标题：" value={found.GoodsTitle} />
          <Line label="游戏区服：" value={game + types.join('/')} />
          <Line label="商品单价：" value={`${saveNumber(found.GoodsPrice ?? 0, 2)}元`} />
          <Line label="购买数量：" value={`${found.BuyCount ?? 0}件`} />
          <Line
            label="订单金额："
            value={`${saveNumber(found.OrderPrice ?? 0, 2)}元`}
            valueStyle={styles.amount}
          />
          <Line label="订单状态：" value={found.OrderState} />
        </Card>
      ) : (
        <LoadState status={status} onRetry={reload} style={styles.missing} />
      )}
    </Page>
  );
}

const Line = (line: ComponentProps<typeof LabelValueRow>) => <LabelValueRow {...line} labelWidth={72} />;

const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: space.sm, paddingHorizontal: space.xl, paddingBottom: space.xl },
  state: { flexDirection: 'row', alignItems: 'center', gap: space.sm, height: 30 },
  stateWord: { fontSize: 20, fontWeight: 'bold', color: CommonWhite },
  complaint: {
    minHeight: 20,
    fontSize: fontSize.body,
    lineHeight: 20,
    color: CommonWhite,
    textAlign: 'center',
  },
  copy: { height: 22, paddingHorizontal: space.sm },
  amount: { fontWeight: '600', color: ThemeColor },
  missing: { minHeight: 360 },
});
