import Copy from 'lucide-react-native/icons/copy';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { OrderGoodsView } from '#/components/order/card/OrderGoodsView';
import { DealTypeText } from '#/components/order/DealTypeText';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonPlateGrayColor } from '#/core/constants/colors';
import { shadow, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { FINISHED } from '#/core/orders/stages';
import { copyText } from '#/core/text/copyText';
import { goodsPageOf, openTransactionProof } from '#/screens/order-detail/detail/destinations';
import { isBuyer } from '#/screens/order-detail/detail/sides';
import { BANNER_OVERLAP } from './StateBanner';

export function OrderCard({ orderId, order }: { orderId: string; order: CompletedOrder }) {
  const openGoods = useSubmitLock((_, goodsId: string) => NavigationHelper.goGoodsDetail(goodsId));
  const goodsId = goodsPageOf(order);
  const goods = <OrderGoodsView item={order} isOrder />;

  return (
    <Card style={styles.card}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <DealTypeText dealType={order.DealType} />
        <Touchable
          label={`复制订单编号 ${orderId}`}
          hitSlop={10}
          onPress={() => copyText(orderId, '订单编号已复制！')}
          style={[CommonStyle.viewRow, styles.number]}
        >
          <Text numberOfLines={1} style={[CommonStyle.text13BoldDefaultStyle, styles.shrinks]}>
            {orderId}
          </Text>
          <Copy size={13} color={CommonLightGrayColor} />
        </Touchable>
        {isBuyer(order) && FINISHED.includes(order.Status) && (
          <Touchable
            label="交易证明"
            hitSlop={10}
            onPress={() => openTransactionProof(orderId)}
            style={styles.proof}
          >
            <Text style={CommonStyle.text12ThemeStyle}>交易证明</Text>
          </Touchable>
        )}
      </View>
      {goodsId ? (
        <Touchable labelledByContent onPress={() => openGoods(goodsId)}>
          {goods}
        </Touchable>
      ) : (
        goods
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: -BANNER_OVERLAP, boxShadow: shadow.card },
  head: {
    gap: 6,
    marginBottom: space.md,
    paddingBottom: space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: CommonPlateGrayColor,
  },
  number: { flexShrink: 1, gap: space.xs },
  shrinks: { flexShrink: 1 },
  proof: { marginLeft: 'auto' },
});
