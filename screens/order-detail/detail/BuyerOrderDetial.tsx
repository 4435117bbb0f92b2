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

/** The detail of one order, for its buyer or its seller. */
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
      {/* The key remounts this on each reload, which ends the old load's retries, timers and dialogs. */}
      <LoadedOrder key={host.generation} host={host} ref={actions} />
      <GetReceiveMsgDialog
        visible={host.areReceiptLinesOpen}
        orderId={host.orderId}
        cancelClick={() => host.setReceiptLinesOpen(false)}
      />
      {host.orderToCancel && (
        <OrderCancelDialog
          visible
          order={host.orderToCancel}
          cancelClick={() => host.setOrderToCancel(undefined)}
          onSaveImgCode={() => host.setOrderToCancel(undefined)}
        />
      )}
    </>
  );
}
