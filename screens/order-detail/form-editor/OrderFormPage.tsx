import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { OrderLinkCard } from '#/screens/order-detail/parts/OrderLinkCard';
import { OrderFormEditor } from './OrderFormEditor';

interface Load {
  status: LoadStatus;
  reload(): unknown;
}

interface OrderFormPageProps extends ComponentProps<typeof OrderFormEditor> {
  order: Load & { data: CompletedOrder | undefined };
  /** The load that the rows wait for. By default, the form's own. */
  rows?: Load;
}

/** A screen with an order's card and one of its forms. Shows a retry if the order or the form fails to load. */
export function OrderFormPage({ order, rows, above, ...editor }: OrderFormPageProps) {
  useHeaderMenu();
  const awaited = order.data ? (rows ?? editor.form) : order;
  const isComplete = order.data && awaited.status === 'ready';

  return (
    <Page scroll>
      {order.data && <OrderLinkCard order={order.data} />}
      <OrderFormEditor
        {...editor}
        above={
          <>
            {above}
            {!isComplete && (
              <LoadState
                status={awaited.status}
                onRetry={awaited.reload}
                emptyTitle="订单不存在"
                style={styles.waiting}
              />
            )}
          </>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 120, paddingTop: space.xxl },
});
