import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { ValueRow } from '#/components/layout/ValueRow';
import { LoadState } from '#/components/lists/LoadState';
import { type RefundRecord, refundsApi } from '#/core/api/order/refunds';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { jointStatus, useLoad } from '#/core/hooks/useLoad';
import { saveNumber } from '#/core/money/format';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { OrderSummaryCard } from '#/screens/order-detail/summary/OrderSummaryCard';
import { useOrderSummary } from '#/screens/order-detail/summary/useOrderSummary';
import { loadSubject } from './loadSubject';

/** The refunds of an order, or of a price reduction. */
export function ReducePriceRefund({ route: { params } }: ScreenProps<'ReducePriceRefund'>) {
  useHeaderMenu();
  const { bottom } = useSafeAreaInsets();
  const { orderID, isPriceReduction } = params;
  const summary = useOrderSummary(params, (options) => loadSubject(params, options));
  const refunds = useLoad(
    (options) =>
      call(
        isPriceReduction ? refundsApi.ofPriceReduction : refundsApi.ofOrder,
        { OrderId: orderID },
        options,
      ),
    { key: params },
  );

  const status = jointStatus([refunds, summary]);

  function retry() {
    refunds.reload();
    if (summary.status === 'failed') summary.reload();
  }

  return (
    <Page>
      <FlatList
        data={refunds.data?.Records}
        contentContainerStyle={{ paddingBottom: bottom + space.md }}
        ListHeaderComponent={
          summary.subject && summary.status === 'ready' ? (
            <OrderSummaryCard orderID={orderID} summary={summary} isPriceReduction={isPriceReduction} />
          ) : null
        }
        ListEmptyComponent={status === 'ready' ? null : <LoadState status={status} onRetry={retry} />}
        renderItem={({ item }) => <RefundInfoItem record={item} reason={refunds.data?.RefundReason} />}
      />
    </Page>
  );
}

function RefundInfoItem({ record, reason }: { record: RefundRecord; reason: string | undefined }) {
  return (
    <RuledCard inset={space.lg}>
      <ValueRow title="退款时间" value={record.RefundTime} color={CommonLightGrayColor} />
      <ValueRow title="退款状态" value={record.RefundStatus} color={ThemeColor} />
      <ValueRow title="退款金额" value={`¥ ${saveNumber(record.RefundMoneyCount, 2)}`} color={ThemeColor} />
      <ValueRow title="退到哪里" value={record.RefundDestination} color={CommonLightGrayColor} wraps />
      <ValueRow title="退款原因" value={reason} color={CommonLightGrayColor} wraps />
    </RuledCard>
  );
}
