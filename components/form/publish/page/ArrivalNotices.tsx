import { useEffect, useEffectEvent } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { OrderDealType } from '#/core/api/order/codes';
import { InvisibleAlert } from './InvisibleAlert';
import { useGreeting } from './useGreeting';

const INVISIBLE = 0;

interface ArrivalNoticesProps {
  form: Pick<PublishEntry, 'kind' | 'params' | 'shop' | 'draft'>;
  /** Shows another notice before the usual ones. */
  first?: () => Promise<unknown>;
}

/** Shows a seller's notices once the form has opened. Earlier they could get lost, and some are offered only once. */
export function ArrivalNotices({ form, first }: ArrivalNoticesProps) {
  const { dealType } = form.params;
  const { greet, seller, isWarned, notices } = useGreeting();
  const arrive = useEffectEvent(async () => {
    await first?.();
    await greet();
  });
  const isStarted = usePublishDraft(form, (state) => state.isStarted);
  useEffect(() => {
    if (isStarted) void arrive();
  }, [isStarted]);

  // Sellers who deliver coins themselves must be visible to buyers.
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
