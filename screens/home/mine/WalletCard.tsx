import { LinearGradient } from 'expo-linear-gradient';
import Banknote from 'lucide-react-native/icons/banknote';
import Gem from 'lucide-react-native/icons/gem';
import Wallet from 'lucide-react-native/icons/wallet';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { fitFigure } from '#/components/styles/fitFigure';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import { mathRound } from '#/core/money/format';
import type { OpenShortcut } from './shortcuts';
import type { MineFundInfo } from './useFunds';

const GOLD = '#FFE2B8';
const VALUE_SIZE = 20;

const BUTTONS = [
  { label: '钻石兑换', icon: Gem, shortcut: 'exchange' },
  { label: '我要提现', icon: Banknote, shortcut: 'withdraw' },
  { label: '我的钱包', icon: Wallet, shortcut: 'wallet' },
] as const;

interface WalletCardProps {
  isLogin: boolean;
  funds: MineFundInfo | undefined;
  onOpen: OpenShortcut;
}

export function WalletCard({ isLogin, funds, onOpen }: WalletCardProps) {
  // Not "0" for a user: money that could not be loaded must not look lost.
  const unknown = isLogin ? '--' : '0';
  const money = (yuan = 0) => (funds ? String(Number(mathRound(yuan, 2))) : unknown);
  const cells = [
    { label: '我的钻石', value: money(funds?.Diamond), shortcut: 'diamonds' },
    { label: '我的余额', value: money(funds?.CanUseMoney), shortcut: 'balance' },
    { label: '锁定资金', value: money(funds?.FreezeMoney), shortcut: 'frozenMoney' },
    { label: '我的积分', value: String(funds?.Point ?? unknown), shortcut: 'points' },
  ] as const;

  // All four shrink until the longest fits.
  const room = (useWindowDimensions().width - 2 * space.md) / cells.length - space.xs;
  const longest = cells.reduce((most, { value }) => (value.length > most.length ? value : most), '');
  const size = fitFigure(longest, room, VALUE_SIZE);

  return (
    <LinearGradient
      colors={['#4A3A32', '#241F22']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.card}
    >
      <View style={styles.row}>
        {cells.map(({ label, value, shortcut }) => (
          <Touchable
            key={label}
            label={`${label} ${value}`}
            onPress={() => onOpen(shortcut)}
            style={styles.cell}
          >
            <Text style={[styles.value, size]}>{value}</Text>
            <Text style={styles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>
      <View style={[styles.row, styles.buttons]}>
        {BUTTONS.map(({ label, icon: Icon, shortcut }) => (
          <Touchable key={label} label={label} onPress={() => onOpen(shortcut)} style={styles.button}>
            <Icon size={15} color={GOLD} strokeWidth={1.8} />
            <Text style={styles.buttonText}>{label}</Text>
          </Touchable>
        ))}
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 14, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', gap: 3, paddingVertical: space.lg },
  value: { ...priceFont, lineHeight: 24, color: GOLD },
  label: { fontSize: fontSize.caption, color: 'rgba(255,240,220,0.66)' },
  buttons: { backgroundColor: 'rgba(255,226,184,0.09)' },
  button: {
    flex: 1,
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
  },
  buttonText: { fontSize: fontSize.note, fontWeight: '500', color: GOLD },
});
