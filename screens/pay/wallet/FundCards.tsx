import { LinearGradient } from 'expo-linear-gradient';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { LinkRow } from '#/components/layout/LinkRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fitFigure } from '#/components/styles/fitFigure';
import type { WalletBase } from '#/core/api/newpay/fundInfo';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { priceFont, primaryGradient, radius, shadow, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { navigateTo } from '#/core/navigation/navigate';

/** The width of the title, the arrow and the gaps in the row of the frozen sum. */
const BESIDE_FROZEN = 96;

/** The total beside its three parts, each of which leads to its ledger. */
export function FundCards({ funds }: { funds: WalletBase | undefined }) {
  const { width } = useWindowDimensions();
  const totalWidth = Math.round(width * 0.36);
  const partsWidth = width - totalWidth - 3 * space.md;

  const figure = (name: keyof WalletBase) => (funds ? saveNumber(funds[name], 2) : '--');
  const total = figure('TotalMoney');
  const frozen = figure('FreezeMoney');

  const column = (title: string, text: string, ledger: 'DiamondRecord' | 'BalanceRecord') => (
    <Touchable label={`${title} ${text}`} onPress={() => navigateTo(ledger)} style={styles.column}>
      <Text style={CommonStyle.text12LightStyle}>{title}</Text>
      <Text style={[priceFont, styles.part, fitFigure(text, partsWidth / 2 - space.sm, 20)]}>{text}</Text>
    </Touchable>
  );

  return (
    <View style={styles.cards}>
      <LinearGradient
        colors={primaryGradient}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.totalCard, { width: totalWidth }]}
      >
        <Text style={CommonStyle.text12WhiteStyle}>资产总额</Text>
        <Text style={[priceFont, styles.total, fitFigure(total, totalWidth - 2 * space.md, 26)]}>
          {total}
        </Text>
        <View style={[CommonStyle.viewColumn, styles.badge]}>
          <ShieldCheck size={16} color={CommonWhite} />
        </View>
      </LinearGradient>

      <View style={styles.partsCard}>
        <View style={CommonStyle.viewRowflex}>
          {column('剩余钻石', figure('Diamond'), 'DiamondRecord')}
          {column('可用余额', figure('CanUseMoney'), 'BalanceRecord')}
        </View>
        <CommonSeparator rightMargin={space.md} />
        <LinkRow
          title="冻结金额"
          value={frozen}
          onPress={() => navigateTo('FreezeMoneyList')}
          titleStyle={CommonStyle.text12LightStyle}
          valueStyle={[priceFont, styles.frozen, fitFigure(frozen, partsWidth - BESIDE_FROZEN, 14)]}
          style={styles.frozenRow}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: {
    flexDirection: 'row',
    gap: space.md,
    height: 132,
    marginHorizontal: space.md,
    marginTop: space.xs,
  },
  totalCard: { gap: 6, paddingHorizontal: space.md, paddingTop: 20, borderRadius: radius.lg },
  total: { lineHeight: 30, color: CommonWhite },
  badge: {
    width: 28,
    height: 28,
    marginTop: space.sm,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
  partsCard: {
    flex: 1,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
    boxShadow: shadow.card,
    overflow: 'hidden',
  },
  column: { flex: 1, alignSelf: 'stretch', alignItems: 'center', gap: 6, paddingTop: 20 },
  part: { lineHeight: 30, color: CommonTitleGrayColor },
  frozenRow: { minHeight: 44, paddingRight: space.sm },
  frozen: { color: CommonTitleGrayColor },
});
