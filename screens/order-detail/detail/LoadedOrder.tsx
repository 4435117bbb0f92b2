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

/** Loads the order once, and carries out the actions on it. Draws only their dialogs. */
export function LoadedOrder({ host, ref }: { host: DetailHost; ref: Ref<OrderActions> }) {
  const load = useOrderLoad(host);
  const facts = useDraftProofs(host.orderId, host.facts);
  const bar = actionMenue(facts.order, facts);
  const actions = useOrderActions(host, facts, load);
  useImperativeHandle(ref, () => actions);
  const order = facts.isReadyToShow ? facts.order : undefined;

  const { isUnderReview, confirmUnderReview } = useReview(host, order, () => actions.press('contactService'));
  const [isChecking, setChecking] = useState(false);
  const isBusy = actions.isBusy || facts.status === 'loading';
  const isFree = useStableCallback(() => !isBusy);
  async function check(isNotice: boolean) {
    if (!isNotice || facts.status === 'failed') {
      host.reload();
      return undefined;
    }
    setChecking(true);
    const newer = await actions.findNewer();
    setChecking(false);
    if (!newer.ok) return newer;
    if (!newer.data) confirmUnderReview();
    else {
      appEvents.emit('orderChanged', { orderId: host.orderId });
      // If an action has started meanwhile, the event above reloads this screen too, once the action has ended.
      if (isFree()) {
        markReloaded();
        host.reload(newer.data);
      }
    }
    return newer;
  }
  const markReloaded = useOrderChanges(check, { orderId: host.orderId, isBusy });
  usePendingAction(host, !isChecking && !host.exclusively.busy, facts, bar, actions.press);
  // The checks of a review stop when the session ends, so a login starts them again.
  useAppEvent(UserLoginSuccessNoti, () => (facts.status === 'failed' || isUnderReview) && host.reload());

  if (!facts.order) return null;
  return (
    <DetailDialogs order={facts.order} facts={facts} bar={bar} load={load} actions={actions} host={host} />
  );
}
