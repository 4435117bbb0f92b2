import { useRef } from 'react';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { useHtmlPreload } from '#/components/html/HtmlView';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { OrderCancelDialog } from '#/components/order/cancel/OrderCancelDialog';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { GetReceiveMsgDialog } from './dialogs/GetReceiveMsgDialog';
import { LoadedOrder } from './LoadedOrder';
import { OrderPage } from './OrderPage';
import { useDetailHost } from './useDetailHost';
import type { OrderActions } from './useOrderActions';

/** One order, for either of its parties. */
export function BuyerOrderDetial({ route }: ScreenProps<'BuyerOrderDetial'>) {
  return <OrderDetail key={route.params.orderId} route={route} />;
}

function OrderDetail({ route }: Pick<ScreenProps<'BuyerOrderDetial'>, 'route'>) {
  useHeaderMenu({ tintColor: CommonWhite });
  useHtmlPreload();
  const host = useDetailHost(route);
  const actions = useRef<OrderActions>(null);

  return (
    <>
      <FocusAwareStatusBar backgroundColor={CommonTransparent} barStyle="light-content" />
      <OrderPage host={host} actions={actions} />
      {/* A reload mounts it anew, which ends the last load's questions, timers and dialogs at once. */}
      <LoadedOrder key={host.generation} host={host} ref={actions} />
      <GetReceiveMsgDialog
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
