import Check from 'lucide-react-native/icons/check';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import {
  CommonBoderGrayColor,
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { calculateBxFee, payoutOf } from '#/core/insurance/premium';
import { plainRemark } from '#/core/insurance/remark';
import { keepFieldFocus } from '#/core/platform/keyboard';
import { isFilled } from '#/core/validation/emptiness';
import { planName } from '#/screens/order-confirm/insurance/planTexts';

const BADGE_HEIGHT = 15;

interface PlanCardProps {
  config: InsuranceConfig;
  amount: number;
  isSelected: boolean;
  onPress: () => void;
  onRemark: (remark: string) => void;
  style: StyleProp<ViewStyle>;
}

/** One insurance plan, with its premium and its payout. */
export function PlanCard({ config, amount, isSelected, onPress, onRemark, style }: PlanCardProps) {
  const name = planName(config);
  const remark = isFilled(config.Remark) ? plainRemark(config.Remark) : undefined;
  const color = isSelected ? ThemeColor : CommonTitleGrayColor;
  return (
    // Keep the focus in the count field. A blur would drop the plan, and the same press would choose it again.
    <View {...keepFieldFocus} style={[styles.slot, style]}>
      <Touchable
        labelledByContent
        role="checkbox"
        aria-checked={isSelected}
        onPress={onPress}
        style={[styles.card, isSelected && styles.selected]}
      >
        <View style={CommonStyle.viewRowBetween}>
          <Text numberOfLines={1} style={[styles.name, { color }]}>
            {name}
          </Text>
          <Price spaced amount={calculateBxFee(config, amount)} size={13} color={color} />
        </View>
        <Text numberOfLines={1} style={[styles.payout, isSelected && styles.orange]}>
          {`赔${config.LossRate}% | 赔付：`}
          <Text style={styles.orange}>{`¥${payoutOf(config, amount)}`}</Text>
        </Text>
        <View style={[styles.tick, isSelected && styles.ticked]}>
          <Check size={8} color={CommonWhite} strokeWidth={4} />
        </View>
      </Touchable>
      {remark && (
        <Touchable label={`${name}说明`} onPress={() => onRemark(remark)} style={styles.badge}>
          <HtmlView html={remark} numberOfLines={1} textStyle={styles.badgeText} style={styles.remark} />
          <ChevronRight size={9} color={ThemeColor} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { paddingTop: BADGE_HEIGHT - space.xs },
  card: {
    height: 49,
    justifyContent: 'center',
    gap: space.xxs,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: CommonF7F8FC,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
    overflow: 'hidden',
  },
  selected: { borderColor: ThemeColor, backgroundColor: themeTint },
  name: { flexShrink: 1, marginRight: space.xs, fontSize: fontSize.caption, fontWeight: '600' },
  payout: { marginRight: space.sm, fontSize: fontSize.tiny, color: CommonLightGrayColor },
  orange: { color: ThemeColor },
  tick: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: 1.5,
    borderTopLeftRadius: radius.sm,
    backgroundColor: CommonBoderGrayColor,
  },
  ticked: { backgroundColor: ThemeColor },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    maxWidth: '85%',
    height: BADGE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.xs,
    borderTopLeftRadius: radius.sm,
    borderTopRightRadius: radius.sm,
    borderBottomLeftRadius: radius.sm,
    backgroundColor: '#FFE3CC',
  },
  remark: { flexShrink: 1, height: BADGE_HEIGHT, overflow: 'hidden', pointerEvents: 'none' },
  badgeText: { fontSize: fontSize.tiny, lineHeight: BADGE_HEIGHT, color: ThemeColor },
});
