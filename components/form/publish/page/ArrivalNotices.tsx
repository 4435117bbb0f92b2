import { useEffect, useEffectEvent, useState } from 'react';
import { FormAntiFraudModal } from '#/components/form/prompts/FormAntiFraudModal';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { OrderDealType } from '#/core/api/order/codes';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { getOpenPhoneCallState, getSellerInfo } from '#/core/queries/selling';
import { getReminderConfig } from '#/core/queries/texts';
import { InvisibleAlert } from './InvisibleAlert';
import { PhoneCallAlert } from './PhoneCallAlert';

const INVISIBLE = 0;

/** What a seller is told on opening the form. */
export function ArrivalNotices({ form }: { form: Pick<PublishEntry, 'kind' | 'params' | 'shop'> }) {
  const { dealType } = form.params;
  const [offersCalls, setOffersCalls] = useState(false);
  const [warning, setWarning] = useState<{ page: string | null; isInvisible: boolean }>();
  const [isWarned, setWarned] = useState(false);

  const greet = useEffectEvent(async () => {
    const calls = await getOpenPhoneCallState();
    setOffersCalls(calls?.HasPoppedUp === false);
    const seller = await getSellerInfo();
    if (!seller || seller.SellerPraiseNum) return;
    setWarning({ page: await getReminderConfig(), isInvisible: seller.OnlineState === INVISIBLE });
  });
  useEffect(() => void greet(), []);

  // Whoever hands coins over in person has to be seen.
  const mustBeSeen =
    form.kind === 'coins' && (dealType === OrderDealType.SellerDelivery || dealType === OrderDealType.Mall);
  const isFoundInvisible = isWarned && mustBeSeen && warning?.isInvisible;

  return (
    <>
      <InvisibleAlert isInvisible={form.shop.IsOnline === false || Boolean(isFoundInvisible)} />
      <FormAntiFraudModal
        visible={warning !== undefined && !isWarned}
        content={warning?.page}
        onTapLink={(url) => {
          setWarning(undefined);
          NavigationHelper.pushToWebView('', url);
        }}
        onHiddeModal={() => setWarned(true)}
      />
      <PhoneCallAlert visible={offersCalls} onClose={() => setOffersCalls(false)} />
    </>
  );
}
