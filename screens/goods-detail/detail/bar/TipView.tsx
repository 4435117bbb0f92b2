import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, space, themeTint } from '#/core/constants/theme';
import { openOrderDetail } from '#/core/orders/orderScreens';
import { isFilled } from '#/core/validation/emptiness';
import type { GoodsTip } from '#/screens/goods-detail/detail/tips';

interface TipViewProps {
  tip: GoodsTip | undefined;
  reloadData: (shopNumber: string) => void;
}

function buttonFor({ text, shopId, orderId }: GoodsTip, reloadData: TipViewProps['reloadData']) {
  if (orderId) return { label: '查看订单', onPress: () => openOrderDetail(orderId) };
  return text.includes('编辑') ? { label: '点击查看最新商品', onPress: () => reloadData(shopId) } : undefined;
}

/** Says why the goods cannot be bought. The button opens their newer version, or the user's own order. */
export function TipView({ tip, reloadData }: TipViewProps) {
  if (!tip || !isFilled(tip.text)) return null;
  const button = buttonFor(tip, reloadData);
  return (
    <View role="alert" style={styles.strip}>
      <Text numberOfLines={2} style={styles.text}>
        {tip.text}
      </Text>
      {button && <Button {...button} variant="outline" size="small" style={styles.pill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    height: 38,
    paddingHorizontal: space.md,
    backgroundColor: themeTint,
  },
  text: { flexShrink: 1, fontSize: fontSize.note, color: ThemeColor },
  pill: { height: 24, paddingHorizontal: space.sm },
});
