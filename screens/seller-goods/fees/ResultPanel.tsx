import { LinearGradient } from 'expo-linear-gradient';
import Calculator from 'lucide-react-native/icons/calculator';
import { StyleSheet, Text, View } from 'react-native';
import {
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, priceFont, radius, shadow, space } from '#/core/constants/theme';

interface ResultPanelProps {
  amount: string;
  /** Shown in place of the amount. */
  fee?: string;
}

export function ResultPanel({ amount, fee }: ResultPanelProps) {
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={['#FFE9D6', CommonWhite]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.panel}
      >
        <View aria-hidden style={styles.picture}>
          <Calculator size={104} color={ThemeColor} strokeWidth={1.2} />
        </View>
        <Text style={styles.label}>{fee === undefined ? '订单金额' : '手续费'}</Text>
        <Text
          aria-live="polite"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.amount, fee !== undefined && styles.fee]}
        >
          {fee ?? amount}
        </Text>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  // The shadow needs its own view. On iOS, a gradient that casts a shadow and clips its content gets square corners.
  card: {
    marginHorizontal: space.md,
    marginTop: space.md,
    borderRadius: radius.lg,
    boxShadow: shadow.card,
  },
  panel: {
    height: 124,
    justifyContent: 'center',
    alignItems: 'flex-end',
    gap: space.xs,
    paddingHorizontal: space.lg,
    borderRadius: radius.lg,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', left: -14, bottom: -20, opacity: 0.13, transform: [{ rotate: '-12deg' }] },
  label: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
  amount: { ...priceFont, fontSize: 44, lineHeight: 52, color: CommonLightGrayColor },
  fee: { color: ThemeColor },
});
