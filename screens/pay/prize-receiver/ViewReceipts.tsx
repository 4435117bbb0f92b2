import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { FieldType } from '#/core/api/form/codes';
import { receiverInfoApi } from '#/core/api/luckydraw/receiverInfo';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { RowTextView } from '#/screens/pay/records/RowTextView';
import { RowImgView } from './RowImgView';

export function ViewReceipts({ route }: ScreenProps<'ViewReceipts'>) {
  const id = route.params.drawId;
  const given = useLoad((options) => call(receiverInfoApi.given, { id }, options), { key: id });
  const draw = useLoad((options) => call(receiverInfoApi.draw, { id }, options), { key: id });

  function retry() {
    given.reload();
    draw.reload();
  }

  return (
    <Page scroll>
      <RuledCard>
        <RowTextView title="奖品名称" value={draw.data?.DrawName} />
        {given.data?.map(({ FldType, FldName, Value }, index) => {
          const Row = Number(FldType) === FieldType.Picture ? RowImgView : RowTextView;
          return <Row key={index} title={FldName} value={Value} />;
        })}
      </RuledCard>
      {given.status !== 'ready' && <LoadState status={given.status} onRetry={retry} />}
    </Page>
  );
}
