import type { StyleProp, ViewStyle } from 'react-native';
import { GoodsInQuestion } from '#/components/goods/GoodsInQuestion';
import type { OrderRecord } from '#/core/api/order/orders';

interface OrderInQuestionProps {
  order: Pick<OrderRecord, 'Goods' | 'Price'>;
  style?: StyleProp<ViewStyle>;
}

/** The order that a confirmation is about, beneath its question. */
export function OrderInQuestion({ order, style }: OrderInQuestionProps) {
  return <GoodsInQuestion title={order.Goods?.[0]?.Title} price={order.Price} style={style} />;
}
