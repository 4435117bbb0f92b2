import { useEffect, useEffectEvent } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { OrderDealType } from '#/core/api/order/codes';
import { InvisibleAlert } from './InvisibleAlert';
import { useGreeting } from './useGreeting';

const INVISIBLE = 0;

interface ArrivalNoticesProps {
  form: Pick<PublishEntry, 'kind' | 'params' | 'shop' | 'draft'>;
  /** What else a seller has to be told, and before the rest. */
  first?: () => Promise<unknown>;
}

/** What a seller is told as the form opens. What is lost before that would never be asked again. */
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
