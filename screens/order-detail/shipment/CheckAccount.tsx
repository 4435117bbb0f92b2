import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { ValueRow } from '#/components/layout/ValueRow';
import { LoadState } from '#/components/lists/LoadState';
import { gameAccountApi } from '#/core/api/order/gameAccount';
import { space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { FIRST_CHARGE_FIELDS } from '#/screens/order-detail/parts/firstChargeFields';

/** Shows a seller the account that their first charge delivered. They need no identity check. */
export function CheckAccount({ route: { params } }: ScreenProps<'CheckAccount'>) {
  useHeaderMenu();
  const account = useLoad(
    (options) =>
      call(gameAccountApi.firstCharge, { OrderId: params.orderId, VerifyCode: '', VerifyType: '' }, options),
    { key: params.orderId },
  );

  return (
    <Page scroll>
      <RuledCard inset={space.lg}>
        <ValueRow title="游戏区服" value={params.route} />
        {FIRST_CHARGE_FIELDS.map(({ key, title }) => (
          <ValueRow key={key} title={title} value={account.data?.[key]} />
        ))}
      </RuledCard>
      {account.status !== 'ready' && <LoadState status={account.status} onRetry={account.reload} />}
    </Page>
  );
}
