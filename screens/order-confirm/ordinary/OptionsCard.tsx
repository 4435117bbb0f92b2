import { StyleSheet, Text, View } from 'react-native';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { TextField } from '#/components/inputs/TextField';
import { Card } from '#/components/layout/Card';
import { space } from '#/core/constants/theme';
import { useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import { bidHint } from '#/screens/order-confirm/ordinary/money/bid';
import { RedPacketRow } from '#/screens/order-confirm/ordinary/red-packets/RedPacketRow';
import { isCoins } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

/** The trade mode of game coins, and the bid or the red packet. */
export function OptionsCard({
  ordered: { goods, game },
  pricing,
}: {
  ordered: OrderedGoods;
  pricing: Pricing;
}) {
  const field = useBlurOnKeyboardHide();
  const { isReduction, redPackets } = pricing;
  const tradeMode = isCoins(game) ? goods?.TransactionModel : undefined;
  const hasRedPackets = !isReduction && redPackets.entries.length > 0;
  if (!tradeMode && !isReduction && !hasRedPackets) return null;

  return (
    <Card flush>
      {tradeMode ? (
        <View style={[rowStyles.ground, rowStyles.line]}>
          <Text style={rowStyles.text}>交易方式</Text>
          <Text style={[rowStyles.value, styles.value]}>{tradeMode}</Text>
        </View>
      ) : null}
      {isReduction && (
        <View style={[rowStyles.ground, rowStyles.line]}>
          <Text style={rowStyles.text}>您的出价</Text>
          <TextField
            ref={field}
            label="您的出价"
            value={pricing.bid}
            placeholder={goods && bidHint(pricing.askedPrice)}
            keyboardType="decimal-pad"
            returnKeyType="done"
            maxLength={30}
            onChangeText={pricing.typeBid}
            onBlur={pricing.leaveBid}
            style={[rowStyles.input, styles.value, styles.bid]}
          />
          <Text style={rowStyles.text}>元</Text>
        </View>
      )}
      {hasRedPackets && <RedPacketRow {...redPackets} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  value: { flex: 1 },
  bid: { alignSelf: 'stretch', marginRight: space.xs },
});
