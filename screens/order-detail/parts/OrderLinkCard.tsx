import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { OrderGoodsView } from '#/components/order/card/OrderGoodsView';
import { space } from '#/core/constants/theme';
import type { NamedOrder } from '#/core/orders/gameNames';
import { openOrderDetail } from '#/core/orders/orderScreens';

/** The order that a screen is about. It leads to the order's detail. */
export function OrderLinkCard({ order }: { order: NamedOrder }) {
  return (
    <Card flush>
      <Touchable
        labelledByContent
        feedback="highlight"
        onPress={() => openOrderDetail(order.Id)}
        style={styles.order}
      >
        <OrderGoodsView item={order} />
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  order: { padding: space.md },
});
