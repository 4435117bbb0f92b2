import { LinearGradient } from 'expo-linear-gradient';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Coins from 'lucide-react-native/icons/coins';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSubTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, primaryGradient, space } from '#/core/constants/theme';

const OFFERED = { label: '签到领积分', Icon: Coins, color: CommonWhite, ground: primaryGradient } as const;
const SIGNED = {
  label: '已签到',
  Icon: CalendarCheck,
  color: CommonSubTitleGrayColor,
  ground: ['#EDEEF1', '#EDEEF1'],
} as const;

export function CheckInPill({ isSigned, onPress }: { isSigned: boolean; onPress(): void }) {
  const { label, Icon, color, ground } = isSigned ? SIGNED : OFFERED;

  return (
    <Touchable label={label} disabled={isSigned} onPress={onPress}>
      <LinearGradient colors={ground} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.pill}>
        <Icon size={15} color={color} />
        <Text style={[styles.text, { color }]}>{label}</Text>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: 10,
    borderTopLeftRadius: 15,
    borderBottomLeftRadius: 15,
  },
  text: { fontSize: fontSize.caption, fontWeight: '600' },
});
