import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { OrderCard } from '#/components/order/card/OrderCard';
import { OrderGoodsView } from '#/components/order/card/OrderGoodsView';
import type { NamedOrder } from '#/core/orders/gameNames';
import { BottomView } from '#/screens/orders/actions/BottomView';
import type { Bar } from '#/screens/orders/actions/bars';
import type { RowPress } from '#/screens/orders/actions/useRowActions';

interface OrderRowProps {
  order: NamedOrder;
  bar: Bar;
  toggles: CardToggles;
  onPress: (what: RowPress) => unknown;
}

export function OrderRow({ order, bar, toggles, onPress }: OrderRowProps) {
  return (
    <OrderCard
      testID={`order-${order.Id}`}
      onPress={() => onPress('detail')}
      // The list reuses its cells. The key resets the buttons for another order.
      foot={<BottomView key={order.Id} bar={bar} onPress={onPress} />}
    >
      <OrderGoodsView item={order} {...toggles} />
    </OrderCard>
  );
}
