import type { RefObject } from 'react';
import { Page } from '#/components/layout/Page';
import { TintedScroll } from '#/components/layout/TintedScroll';
import { LoadState } from '#/components/lists/LoadState';
import { topBarHeight } from '#/core/constants/metrics';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { actionMenue } from './bar/actionMenue';
import { BottomView } from './bar/BottomView';
import type { BarButton } from './bar/buttons';
import type { OrderFacts } from './load/facts';
import { needsFormValues } from './load/formValues';
import { keepProofs, useDraftProofs } from './load/proofs';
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
import type { OrderActions } from './useOrderActions';

/** The scroll offset at which the banner has left, and the header is fully coloured. */
const TINTED_AT = topBarHeight + 60;

interface OrderPageProps {
  host: DetailHost;
  /** The actions of the current load. */
  actions: RefObject<OrderActions | null>;
}

/** Everything that the detail shows, except for its dialogs. */
export function OrderPage({ host, actions }: OrderPageProps) {
  const { orderId } = host;
  const shown = useDraftProofs(orderId, host.shown);
  const order = shown.isReadyToShow ? shown.order : undefined;
  const isAwaited = shown.status !== 'ready';
  const hasFailed = shown.status === 'failed';
  const press = (button: BarButton) => actions.current?.press(button);
  const checkRole = (roleName: string) => actions.current?.checkRole(roleName);

  return (
    <Page
      footer={
        <BottomView
          bar={actionMenue(hasFailed ? undefined : shown.order, shown)}
          order={shown.order}
          isAwaited={isAwaited}
          isInGame={Boolean(shown.isInGame)}
          onPress={press}
        />
      }
    >
      <TintedScroll tintedAt={TINTED_AT}>
        <OrderBanner
          key={shown.readAt}
          order={hasFailed ? undefined : order}
          facts={shown}
          onEnd={host.changed}
        />
        {hasFailed && <LoadState status="failed" onRetry={host.reload} />}
        {!order && !hasFailed && <LoadState status="loading" onRetry={host.reload} />}
        {order && (
          <>
            <OrderCard orderId={orderId} order={order} />
            <PriceBlock order={order} onFeeHelp={() => actions.current?.offerFlowPackets()} />
            {!isAwaited && shown.formValues && awaitsReceiptForm(order) && (
              <ReceiveGoodsFormView orderId={orderId} order={order} exclusively={host.exclusively} />
            )}
            {shown.lacksFormValues && needsFormValues(order) && (
              <LoadState status="failed" onRetry={host.reload} />
            )}
            <ReceiptFormView order={order} values={shown.receiptValues} onCheckRole={checkRole} />
            <OrderFormList
              order={order}
              values={shown.formValues}
              warmTip={shown.warmTip}
              onCheckRole={checkRole}
              onExtract={() => host.setReceiptLinesOpen(true)}
            />
          </>
        )}
        <ScreenshotView
          facts={shown}
          onView={(index) => actions.current?.viewer.open(index)}
          onAdd={() => press('uploadProof')}
          onChange={(pictures) => keepProofs(orderId, pictures)}
        />
        <AccountVerifyView report={shown.report} />
        <ProgressTimeline entries={shown.progress} />
      </TintedScroll>
    </Page>
  );
}

interface OrderBannerProps {
  order?: CompletedOrder;
  facts: OrderFacts;
  onEnd: () => void;
}

/** The key remounts the banner each time the order loads. The countdown then starts from the time left. */
function OrderBanner({ order, facts, onEnd }: OrderBannerProps) {
  const countdown = useAutoConfirmCountdown(facts.order, onEnd);
  return <StateBanner banner={order && bannerOf(order, facts, countdown)} />;
}
