import { useEffect, useEffectEvent } from 'react';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { OrderDealType } from '#/core/api/order/codes';
import { InvisibleAlert } from './InvisibleAlert';
import { useGreeting } from './useGreeting';

const INVISIBLE = 0;

interface ArrivalNoticesProps {
  form: Pick<PublishEntry, 'kind' | 'params' | 'shop'>;
  /** What else a seller has to be told, and before the rest. */
  first?: () => Promise<unknown>;
}

/** What a seller is told on opening the form. */
export function ArrivalNotices({ form, first }: ArrivalNoticesProps) {
  const { dealType } = form.params;
  const { greet, seller, isWarned, notices } = useGreeting();
  const arrive = useEffectEvent(async () => {
    await first?.();
    await greet();
  });
  useEffect(() => void arrive(), []);

  // Whoever hands coins over in person has to be seen.
  const mustBeSeen =
    form.kind === 'coins' && (dealType === OrderDealType.SellerDelivery || dealType === OrderDealType.Mall);
  const isFoundInvisible = isWarned && mustBeSeen && seller?.OnlineState === INVISIBLE;

  return (
    <>
      <InvisibleAlert isInvisible={form.shop.IsOnline === false || isFoundInvisible} />
      {notices}
    </>
  );
}
