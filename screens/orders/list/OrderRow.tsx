import { StyleSheet } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { OrderGoodsView } from '#/components/order/card/OrderGoodsView';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { NamedOrder } from '#/core/orders/gameNames';
import { BottomView } from '#/screens/orders/actions/BottomView';
import type { Bar } from '#/screens/orders/actions/bars';
import type { RowPress } from '#/screens/orders/actions/useRowActions';

interface OrderRowProps {
  order: NamedOrder;
  bar: Bar;
  toggles: CardToggles;
  onPress: (what: RowPress) => void;
}

export function OrderRow({ order, bar, toggles, onPress }: OrderRowProps) {
  const openDetail = () => onPress('detail');
  return (
    <TapArea testID={`order-${order.Id}`} onPress={openDetail} style={styles.row}>
      <Touchable labelledByContent feedback="none" onPress={openDetail}>
        <OrderGoodsView item={order} {...toggles} />
      </Touchable>
      <BottomView bar={bar} onPress={onPress} />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  row: {
    marginHorizontal: 10,
    marginVertical: 5,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
