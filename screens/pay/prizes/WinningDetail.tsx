/*
 * Shows one prize of a draw as a card of titled rows. The draw id from the route serves twice, as
 * the argument of the call and as the key of the load. The card does not wait for the answer:
 * until it is there, `prize` is undefined and the optional chaining leaves those values empty.
 */
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { drawsApi } from '#/core/api/luckydraw/draws';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { RowTextView } from '#/screens/pay/records/RowTextView';
import { prizeStateText } from './prizeStates';

export function WinningDetail({ route }: ScreenProps<'WinningDetail'>) {
  const { drawId } = route.params;
  const prize = useLoad((options) => call(drawsApi.detail, { drawId }, options), { key: drawId }).data;

  return (
    <Page scroll>
      <RuledCard>
        <RowTextView title="奖品名称" value={prize?.DrawName} />
        <RowTextView title="中奖时间" value={prize?.CreateDate} />
        <RowTextView title="奖品数量" value={1} />
        <RowTextView title="兑奖状态" value={prizeStateText(prize?.ExchangeState)} />
        <RowTextView title="备注" value={prize?.Remark} />
      </RuledCard>
    </Page>
  );
}
