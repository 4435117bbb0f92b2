import { useState } from 'react';
import { FormAntiFraudModal } from '#/components/form/prompts/FormAntiFraudModal';
import type { SellerRecord } from '#/core/api/goods/seller';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { getOpenPhoneCallState, getSellerInfo } from '#/core/queries/selling';
import { getReminderConfig } from '#/core/queries/texts';
import { PhoneCallAlert } from './PhoneCallAlert';

interface GreetingOptions {
  loadWarning?: () => Promise<string | null>;
  /** Loads the seller's record before phone calls are offered, not after. */
  startsWithSeller?: boolean;
}

/** Offers to call a seller about trades, and warns one who has never sold anything of fraud. */
export function useGreeting({ loadWarning = getReminderConfig, startsWithSeller }: GreetingOptions = {}) {
  const [offersCalls, setOffersCalls] = useState(false);
  const [seller, setSeller] = useState<SellerRecord>();
  const [warning, setWarning] = useState<string | null>();
  const [isWarned, setWarned] = useState(false);

  async function offerCalls() {
    const calls = await getOpenPhoneCallState();
    setOffersCalls(calls?.HasPoppedUp === false);
  }

  const greet = useStableCallback(async () => {
    if (!startsWithSeller) await offerCalls();
    const record = await getSellerInfo();
    if (startsWithSeller) await offerCalls();
    if (!record) return;
    setSeller(record);
    if (!record.SellerPraiseNum) setWarning(await loadWarning());
  });

  return {
    greet,
    seller,
    /** Whether the warning has been read to its end. */
    isWarned,
    notices: (
      <>
        <FormAntiFraudModal
          visible={warning !== undefined && !isWarned}
          content={warning}
          onTapLink={(url) => {
            setWarning(undefined);
            NavigationHelper.pushToWebView('', url);
          }}
          onHiddeModal={() => setWarned(true)}
        />
        <PhoneCallAlert visible={offersCalls} onClose={() => setOffersCalls(false)} />
      </>
    ),
  };
}
