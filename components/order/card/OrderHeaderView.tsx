import { StyleSheet, Text, View } from 'react-native';
import { DealTypeText } from '#/components/order/DealTypeText';
import { OrderStateView, type OrderStateViewProps } from '#/components/order/OrderStateView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { OrderDealType } from '#/core/api/order/codes';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface OrderHeaderViewProps extends OrderStateViewProps {
  dealType: OrderDealType | undefined;
  /** The game and the goods type. */
  title: string;
}

export function OrderHeaderView({
  dealType = OrderDealType.SellerDelivery,
  title,
  ...state
}: OrderHeaderViewProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.header]}>
      <DealTypeText dealType={dealType} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <OrderStateView {...state} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 6, marginBottom: space.xxs },
  title: { flex: 1, fontSize: fontSize.body, fontWeight: '600', color: CommonTitleGrayColor },
});
