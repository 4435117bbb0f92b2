import BadgeCheck from 'lucide-react-native/icons/badge-check';
import PackageCheck from 'lucide-react-native/icons/package-check';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Truck from 'lucide-react-native/icons/truck';
import Wallet from 'lucide-react-native/icons/wallet';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { CommonLightGrayColor, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';

const ICONS = [ShoppingBag, Wallet, Truck, PackageCheck, BadgeCheck];

export interface TradeStep {
  name: string;
  describe: string;
}

/** The five steps of a trade, joined by a line. */
export function TradeSteps({ steps, dashed = false }: { steps: TradeStep[]; dashed?: boolean }) {
  return (
    <View>
      {steps.map(({ name, describe }, index) => {
        const Icon = ICONS[index] ?? BadgeCheck;
        const isLast = index === steps.length - 1;
        return (
          <View key={name} style={styles.step}>
            <View style={styles.rail}>
              <View style={styles.disc}>
                <Icon size={18} color={ThemeColor} />
              </View>
              {!isLast && <Link dashed={dashed} />}
            </View>
            <View style={[styles.texts, !isLast && styles.spaced]}>
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.describe}>{describe}</Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/** An SVG line, because iOS can dash a border only on all four sides at once. */
function Link({ dashed }: { dashed: boolean }) {
  return (
    <View style={styles.link}>
      <Svg width={2} height="100%" style={StyleSheet.absoluteFill}>
        <Line x1={1} x2={1} y1={0} y2="100%" stroke="#FFC9A0" strokeDasharray={dashed ? '3 3' : undefined} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: space.md },
  rail: { alignItems: 'center' },
  disc: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: themeTint,
  },
  link: { flex: 1, width: 2, marginVertical: space.xxs },
  texts: { flex: 1, gap: space.xxs },
  spaced: { paddingBottom: 20 },
  name: { fontSize: fontSize.body, fontWeight: '600', color: CommonTitleGrayColor },
  describe: { fontSize: fontSize.caption, lineHeight: 18, color: CommonLightGrayColor },
});
