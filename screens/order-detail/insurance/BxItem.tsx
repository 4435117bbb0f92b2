import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import {
  CommonFF3636,
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { plainRemark } from '#/core/insurance/remark';
import { isFilled } from '#/core/validation/emptiness';
import { planTexts } from './planTexts';

interface BxItemProps {
  config: InsuranceConfig;
  amount: number;
  isChosen: boolean;
  onPress(): void;
}

export function BxItem({ config, amount, isChosen, onPress }: BxItemProps) {
  const { title, premium, discount, promise, payout } = planTexts(config, amount);
  return (
    <Touchable
      labelledByContent
      role="radio"
      aria-checked={isChosen}
      feedback="none"
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosen]}
    >
      <View style={styles.terms}>
        <View style={[CommonStyle.viewRow, styles.head]}>
          <Text style={[CommonStyle.text15DefaultBoldStyle, styles.title]}>{title}</Text>
          {discount && <Text style={styles.badge}>{discount.badge}</Text>}
          <Price amount={premium} spaced />
        </View>
        <View style={CommonStyle.viewRowBetween}>
          <Text style={styles.term}>
            包赔比例<Text style={styles.figure}>{`${config.LossRate}%`}</Text>
          </Text>
          {discount && <Text style={styles.struck}>{discount.struckPrice}</Text>}
        </View>
        <Text style={styles.term}>
          {promise}
          <Text style={styles.figure}>{payout}</Text>
        </Text>
      </View>
      {isFilled(config.Remark) && (
        <HtmlView
          html={plainRemark(config.Remark)}
          textStyle={styles.remarkText}
          linkStyle={styles.remarkLink}
          style={styles.remark}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.md,
    backgroundColor: '#F9F9F9',
    overflow: 'hidden',
  },
  chosen: { borderColor: ThemeColor, backgroundColor: '#FFFAF7' },
  terms: { gap: 6, padding: space.md },
  head: { gap: 6 },
  title: { flex: 1 },
  badge: {
    paddingHorizontal: space.xs,
    borderRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: CommonFF3636,
    fontSize: fontSize.tiny,
    lineHeight: 15,
    color: CommonWhite,
  },
  term: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  figure: { color: ThemeColor },
  struck: { fontSize: fontSize.caption, color: CommonLightGrayColor, textDecorationLine: 'line-through' },
  remark: { paddingHorizontal: space.md, backgroundColor: '#FFF0E4', pointerEvents: 'none' },
  remarkText: { fontSize: fontSize.caption, lineHeight: 24, color: ThemeColor },
  remarkLink: { color: ThemeColor, textDecorationLine: 'underline', textDecorationColor: ThemeColor },
});
