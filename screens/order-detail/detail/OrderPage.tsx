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

/** The banner ends there. */
const TINTED_AT = topBarHeight + 60;

interface OrderPageProps {
  host: DetailHost;
  /** Those of the load under way. */
  actions: RefObject<OrderActions | null>;
}

/** What the screen shows of the order. */
export function OrderPage({ host, actions }: OrderPageProps) {
  const { orderId, facts } = host;
  const shown = useDraftProofs(orderId, host.shown);
  const order = shown.isPublished ? shown.order : undefined;
  const isAwaited = shown.order !== facts.order;
  const press = (button: BarButton) => actions.current?.press(button);
  const checkRole = (roleName: string) => actions.current?.show({ name: 'roleCheck', roleName });

  return (
    <Page
      footer={
        <BottomView
          bar={actionMenue(shown.order, shown)}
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
          order={facts.hasFailed ? undefined : order}
          facts={shown}
          onEnd={host.changed}
        />
        {facts.hasFailed && <LoadState status="failed" onRetry={host.reload} />}
        {!order && !facts.hasFailed && <LoadState status="loading" onRetry={host.reload} />}
        {order && (
          <>
            <OrderCard orderId={orderId} order={order} />
            <PriceBlock order={order} onFeeHelp={() => actions.current?.offerFlowPackets()} />
            {!isAwaited && shown.formValues && awaitsReceiptForm(order) && (
              <ReceiveGoodsFormView
                orderId={orderId}
                order={order}
                onSent={host.changed}
                onFailure={async () => actions.current?.lookAgain()}
              />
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

/** Mounted for each reading of the order, which tells anew how much time is left. */
function OrderBanner({ order, facts, onEnd }: OrderBannerProps) {
  const countdown = useAutoConfirmCountdown(facts.order, onEnd);
  return <StateBanner banner={order && bannerOf(order, facts, countdown)} />;
}
