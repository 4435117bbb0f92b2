import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonPlateGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { priceRowsOf } from './priceRows';

export function PriceBlock({ order, onFeeHelp }: { order: CompletedOrder; onFeeHelp: () => void }) {
  return (
    <Card style={styles.card}>
      {priceRowsOf(order).map(({ label, amount, offersFlowPackets, isTotal }) => (
        <View key={label} style={[CommonStyle.viewRow, isTotal && styles.totalRow]}>
          <Text style={isTotal ? CommonStyle.text14BoldDefaultStyle : CommonStyle.text13SubTitleStyle}>
            {label}
          </Text>
          {offersFlowPackets && (
            <IconButton
              label="降低手续费"
              icon={CircleQuestionMark}
              size={15}
              box={32}
              color={CommonLightGrayColor}
              onPress={onFeeHelp}
              style={styles.help}
            />
          )}
          <Text style={[styles.amount, isTotal ? styles.total : CommonStyle.text13DefaultStyle]}>
            {amount}
          </Text>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  // A large touch target in the room of a small icon.
  help: { margin: -8 },
  amount: { flex: 1, textAlign: 'right', fontVariant: ['tabular-nums'] },
  totalRow: {
    paddingTop: space.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonPlateGrayColor,
  },
  total: { ...priceFont, fontSize: fontSize.display, color: ThemeColor },
});
