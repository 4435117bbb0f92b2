import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { GoodsLine } from '#/components/order/card/GoodsLine';
import { OrderFooterView } from '#/components/order/card/OrderFooterView';
import { OrderHeaderView } from '#/components/order/card/OrderHeaderView';
import { OrderDealType } from '#/core/api/order/codes';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { getOrderStr } from '#/core/orders/statusWords';
import type { OrderSummary } from './useOrderSummary';

interface OrderSummaryCardProps {
  orderID: string;
  summary: OrderSummary;
  /** The card is about a price reduction, which has its own status texts and no detail to open. */
  isPriceReduction?: boolean;
  showsTotalOnly?: boolean;
}

export function OrderSummaryCard({
  orderID,
  summary,
  isPriceReduction,
  showsTotalOnly,
}: OrderSummaryCardProps) {
  const { subject, gameInfo } = summary;
  const lines = subject?.Goods ?? [];
  const first = lines[0];
  const { game, route, types } = placeNamesOf(gameInfo);

  const rows = lines.map((line, position) => {
    const row = (
      <GoodsLine key={position} line={{ ...line, route: route.join('/'), icon: gameInfo?.GameInfo?.Icon }} />
    );
    if (isPriceReduction) return row;
    return (
      <Touchable key={position} labelledByContent onPress={() => openOrderDetail(orderID)}>
        {row}
      </Touchable>
    );
  });

  return (
    <Card style={styles.card}>
      {!showsTotalOnly && (
        <>
          <OrderHeaderView
            dealType={first?.DealType}
            title={[game, types.join('/')].filter(Boolean).join(' - ')}
            state={getOrderStr(subject?.Status, isPriceReduction)}
          />
          {rows}
        </>
      )}
      <OrderFooterView total={first?.DealType === OrderDealType.Account ? first.DealPrice : subject?.Price} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
});
