import { useEffect, useState } from 'react';
import { Page } from '#/components/layout/Page';
import { TintedScroll } from '#/components/layout/TintedScroll';
import { LoadState } from '#/components/lists/LoadState';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { topBarHeight } from '#/core/constants/metrics';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { actionMenue } from './bar/actionMenue';
import { BottomView } from './bar/BottomView';
import { DetailDialogs } from './dialogs/DetailDialogs';
import { needsFormValues, showsFormValues } from './load/formValues';
import { keepProofs, useProofs } from './load/proofs';
import { useOrderFacts } from './load/useOrderFacts';
import { AccountVerifyView } from './sections/AccountVerifyView';
import { bannerOf } from './sections/banner';
import { OrderCard } from './sections/OrderCard';
import { OrderFormList, ReceiptFormView } from './sections/OrderFormList';
import { PriceBlock } from './sections/PriceBlock';
import { ProgressTimeline } from './sections/ProgressTimeline';
import { ReceiveGoodsFormView } from './sections/ReceiveGoodsFormView';
import { ScreenshotView } from './sections/ScreenshotView';
import { StateBanner } from './sections/StateBanner';
import { awaitsReceiptForm } from './sides';
import { useAutoConfirmCountdown } from './useAutoConfirmCountdown';
import type { DetailHost } from './useDetailHost';
import { useOrderActions } from './useOrderActions';
import { usePendingAction } from './usePendingAction';
import { useReview } from './useReview';

/** The banner ends there. */
const TINTED_AT = topBarHeight + 60;

/** The detail for the life of one load. */
export function LoadedOrder({ host }: { host: DetailHost }) {
  const { facts: known, load } = useOrderFacts(host.orderId, host.read);
  const bar = actionMenue(known.order, known);
  const screenshots = useProofs(host.orderId);
  const isDeliveryDue = bar.buttons.includes('uploadProof');
  const facts = isDeliveryDue ? { ...known, screenshots, areScreenshotsDraft: true } : known;
  const actions = useOrderActions(host, facts, load);
  const order = facts.isPublished ? facts.order : undefined;
  const { shown: lastShown } = host;
  const [last] = useState(lastShown.get);
  /** What the last load has found stays on show until this one has. */
  const former = last.order?.Id === host.orderId ? last : {};
  const shown = order || facts.hasFailed ? facts : { ...facts, ...former };
  const shownOrder = shown.isPublished ? shown.order : undefined;
  useEffect(() => {
    if (facts.isPublished) lastShown.set(facts);
  });

  const countdown = useAutoConfirmCountdown(facts.order, host.changed);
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

  const checkRole = (roleName: string) => actions.show({ name: 'roleCheck', roleName });

  return (
    <Page
      footer={
        <BottomView
          bar={bar}
          order={facts.order}
          isInGame={Boolean(facts.isInGame)}
          onPress={actions.press}
        />
      }
    >
      <TintedScroll tintedAt={TINTED_AT} place={host.place}>
        <StateBanner banner={shownOrder && bannerOf(shownOrder, shown, countdown)} />
        {shownOrder ? (
          <>
            <OrderCard orderId={host.orderId} order={shownOrder} />
            <PriceBlock order={shownOrder} onFeeHelp={actions.offerFlowPackets} />
            {order && facts.formValues && awaitsReceiptForm(order) && (
              <ReceiveGoodsFormView
                orderId={host.orderId}
                order={order}
                onSent={host.changed}
                onFailure={actions.lookAgain}
              />
            )}
            {facts.lacksFormValues && needsFormValues(shownOrder) && (
              <LoadState status="failed" onRetry={host.reload} />
            )}
            <ReceiptFormView order={shownOrder} values={shown.receiptValues} onCheckRole={checkRole} />
            <OrderFormList
              order={shownOrder}
              values={shown.formValues ?? (showsFormValues(shownOrder) ? former.formValues : undefined)}
              warmTip={shown.warmTip}
              onCheckRole={checkRole}
              onExtract={() => host.setReceiptLinesOpen(true)}
            />
          </>
        ) : (
          <LoadState status={facts.hasFailed ? 'failed' : 'loading'} onRetry={host.reload} />
        )}
        <ScreenshotView
          facts={shown}
          onView={actions.viewer.open}
          onAdd={() => actions.press('uploadProof')}
          onChange={(pictures) => keepProofs(host.orderId, pictures)}
        />
        <AccountVerifyView report={shown.report} />
        <ProgressTimeline entries={shown.progress} />
      </TintedScroll>
      {facts.order && (
        <DetailDialogs
          order={facts.order}
          facts={facts}
          bar={bar}
          load={load}
          actions={actions}
          host={host}
        />
      )}
    </Page>
  );
}
