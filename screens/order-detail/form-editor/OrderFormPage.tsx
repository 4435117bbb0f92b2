import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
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
  /** What the rows are waiting for; the form itself unless given. */
  rows?: Load;
}

/** A screen that is one form of an order, under that order's card. */
export function OrderFormPage({ order, rows, above, ...editor }: OrderFormPageProps) {
  useHeaderMenu();
  const { status, reload } = rows ?? editor.form;

  if (!order.data) {
    return (
      <Page>
        <LoadState status={order.status} onRetry={order.reload} emptyTitle="订单不存在" />
      </Page>
    );
  }

  return (
    <Page scroll>
      <OrderLinkCard order={order.data} />
      <OrderFormEditor
        {...editor}
        above={
          <>
            {above}
            {status !== 'ready' && <LoadState status={status} onRetry={reload} style={styles.waiting} />}
          </>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 120 },
});
