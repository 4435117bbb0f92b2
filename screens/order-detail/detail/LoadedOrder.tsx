import { type Ref, useImperativeHandle, useState } from 'react';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { actionMenue } from './bar/actionMenue';
import { DetailDialogs } from './dialogs/DetailDialogs';
import { useDraftProofs } from './load/proofs';
import { useOrderLoad } from './load/useOrderLoad';
import type { DetailHost } from './useDetailHost';
import { type OrderActions, useOrderActions } from './useOrderActions';
import { usePendingAction } from './usePendingAction';
import { useReview } from './useReview';

/** Loads the order once, and does what is asked for with what it has found. It draws only its dialogs. */
export function LoadedOrder({ host, ref }: { host: DetailHost; ref: Ref<OrderActions> }) {
  const load = useOrderLoad(host);
  const facts = useDraftProofs(host.orderId, host.facts);
  const bar = actionMenue(facts.order, facts);
  const actions = useOrderActions(host, facts, load);
  useImperativeHandle(ref, () => actions);
  const order = facts.isPublished ? facts.order : undefined;

  const { isUnderReview, confirmWait } = useReview(host, order, () => actions.press('contactService'));
  const [isLooking, setLooking] = useState(false);
  const isBusy = actions.isBusy || !(facts.order || facts.hasFailed);
  const isFree = useStableCallback(() => !isBusy);
  async function look(isNotice: boolean) {
    if (!isNotice || facts.hasFailed) {
      host.reload();
      return undefined;
    }
    setLooking(true);
    const newer = await actions.findNewer();
    setLooking(false);
    if (!newer.ok) return newer;
    if (!newer.data) confirmWait();
    else {
      appEvents.emit('orderChanged', { orderId: host.orderId });
      // Under a deed that has begun meanwhile the detail has heard that with the others, and reloads when it ends.
      if (isFree()) {
        hasLooked();
        host.reload(newer.data);
      }
    }
    return newer;
  }
  const hasLooked = useOrderChanges(look, { orderId: host.orderId, isBusy });
  usePendingAction(host, !isLooking && !host.exclusively.busy, facts, bar, actions.press);
  // A review is followed no further once the session has ended.
  useAppEvent(UserLoginSuccessNoti, () => (facts.hasFailed || isUnderReview) && host.reload());

  if (!facts.order) return null;
  return (
    <DetailDialogs order={facts.order} facts={facts} bar={bar} load={load} actions={actions} host={host} />
  );
}
