import { PublishBody, PublishFrame } from '#/components/form/publish/page/PublishFrame';
import { AccountSection } from '#/components/form/publish/sections/AccountSection';
import { GoodsSection } from '#/components/form/publish/sections/GoodsSection';
import { TradeSection } from '#/components/form/publish/sections/TradeSection';
import { usePublishEntry } from '#/components/form/publish/usePublishEntry';
import type { ScreenProps } from '#/core/navigation/routes';
import { useQQLoginCheck } from '#/screens/account-publish/parts/useQQLoginCheck';
import { AccountAmounts } from './AccountAmounts';
import { CheckBar } from './CheckBar';
import { OfferedForms } from './OfferedForms';
import { useOffers } from './useOffers';

/** The form for accounts on one page. It checks what has been entered, and publishes nothing. */
export function PublishGameAccount({ route }: ScreenProps<'PublishGameAccount'>) {
  // The services send deal types as numbers or as strings.
  const params = { ...route.params, dealType: Number(route.params.dealType) };
  const entry = usePublishEntry({ kind: 'accounts', params });
  const offers = useOffers(params);
  const qqLogin = useQQLoginCheck(params.gameId);

  function retry() {
    entry.retry();
    offers.retry();
  }
  const form = { ...entry, retry };

  return (
    <PublishFrame form={form} footer={<CheckBar form={form} />} firstNotice={qqLogin.check}>
      <PublishBody form={form}>
        <GoodsSection form={form} leavingClears />
        <AccountAmounts form={form} hasScreenshotCheck={offers.hasScreenshotCheck} />
        <AccountSection form={form} leavingClears />
        <OfferedForms form={form} offers={offers} />
        <TradeSection form={form} />
      </PublishBody>
      {qqLogin.alert}
    </PublishFrame>
  );
}
