import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { useHtmlPreload } from '#/components/html/HtmlView';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { OrderCancelDialog } from '#/components/order/cancel/OrderCancelDialog';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { GetReceiveMsgDialog } from './dialogs/GetReceiveMsgDialog';
import { LoadedOrder } from './LoadedOrder';
import { useDetailHost } from './useDetailHost';

/** One order, for either of its parties. */
export function BuyerOrderDetial({ route }: ScreenProps<'BuyerOrderDetial'>) {
  useHeaderMenu({ tintColor: CommonWhite });
  useHtmlPreload();
  const host = useDetailHost(route);

  return (
    <>
      <FocusAwareStatusBar backgroundColor={CommonTransparent} barStyle="light-content" />
      {/* A reload mounts it anew, which ends the last load's answers, timers, dialogs and drafts at once. */}
      <LoadedOrder key={`${host.orderId} ${host.generation}`} host={host} />
      <GetReceiveMsgDialog
        key={host.orderId}
        visible={host.areReceiptLinesOpen}
        orderId={host.orderId}
        cancelClick={() => host.setReceiptLinesOpen(false)}
      />
      {host.cancelled && (
        <OrderCancelDialog
          visible
          order={host.cancelled}
          cancelClick={() => host.setCancelled(undefined)}
          onSaveImgCode={() => host.setCancelled(undefined)}
        />
      )}
    </>
  );
}
