/*
 * Shows one gift exchange in full: picture and name, then a card with its points, count and state.
 * The id from the route is the argument of the call and the key of the load. Until there is data,
 * the load state with its retry takes the place of the page, so the code below that return can
 * rely on `exchange`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { presentsApi } from '#/core/api/gift/presents';
import { radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { isFilled } from '#/core/validation/emptiness';
import { RowTextView } from '#/screens/pay/records/RowTextView';

export function MyRedeemedGiftsDetail({ route }: ScreenProps<'MyRedeemedGiftsDetail'>) {
  useHeaderMenu();
  // The route spells the parameter `ID`, the service `Id`.
  const Id = route.params.ID;
  const {
    data: exchange,
    status,
    reload,
  } = useLoad((options) => call(presentsApi.detail, { Id }, options), { key: Id });

  // The missing data decides here, not the status; `LoadState` gets the status to tell the cases
  // apart. The hooks have to stay above this return, since their order must not change between
  // renders.
  if (!exchange) {
    return (
      <Page>
        <LoadState status={status} onRetry={reload} />
      </Page>
    );
  }

  // The total is the service's own figure and is not multiplied here. A remark that is not filled
  // leaves `false` among the rows, which `Children.toArray` in `RuledCard` drops, so no separator
  // is drawn for it.
  return (
    <Page scroll>
      <View style={styles.head}>
        <Picture uri={exchange.Img} style={styles.picture} />
        <Text style={[CommonStyle.text18BStyle, styles.name]}>{exchange.PresentName}</Text>
      </View>
      <RuledCard>
        <RowTextView title="单件积分" value={exchange.Score} />
        <RowTextView title="兑换数量" value={exchange.Count} />
        <RowTextView title="消耗积分" value={exchange.TotalScore} />
        <RowTextView title="状态" value={exchange.DealState} />
        {isFilled(exchange.Remark) && <RowTextView title="备注" value={exchange.Remark} />}
      </RuledCard>
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.md, padding: space.xl, paddingBottom: space.md },
  picture: { width: 104, height: 104, borderRadius: radius.xl },
  name: { textAlign: 'center' },
});
