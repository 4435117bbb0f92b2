import type { LucideIcon } from 'lucide-react-native';
import Coins from 'lucide-react-native/icons/coins';
import Sprout from 'lucide-react-native/icons/sprout';
import { StyleSheet, Text, View } from 'react-native';
import { FestiveHead } from '#/components/art/FestiveHead';
import { Button } from '#/components/controls/Button';
import { Dialog } from '#/components/dialogs/Dialog';
import { MaskCloseButton } from '#/components/dialogs/MaskCloseButton';
import type { SignRewardConfig } from '#/core/api/mission/sign';
import {
  CommonEEEEEE,
  CommonLightGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, priceFont, radius, space } from '#/core/constants/theme';
import { extraReward } from './extraReward';
import type { CheckIn } from './useCheckIn';

const GROWTH_GREEN = '#3DD256';

interface CheckInDialogProps {
  /** The dialog shows while this is set. */
  checkIn: CheckIn | undefined;
  rewards: SignRewardConfig | null;
  onClose(): void;
}

export function CheckInDialog({ checkIn, rewards, onClose }: CheckInDialogProps) {
  const extra = checkIn && extraReward(checkIn.days, rewards);

  return (
    <Dialog bare visible={checkIn !== undefined} label="签到成功" onClose={onClose} style={styles.dialog}>
      <View style={styles.card}>
        <FestiveHead height={116} />
        <Text role="heading" style={styles.title}>
          签到成功
        </Text>
        <View style={styles.gains}>
          <Gain icon={Coins} name="积分" amount={checkIn?.Point} color={ThemeColor} />
          <View style={styles.divider} />
          <Gain icon={Sprout} name="成长值" amount={checkIn?.Growth} color={GROWTH_GREEN} />
        </View>
        <Text style={styles.days}>
          您已连续签到<Text style={styles.count}>{checkIn?.days}</Text>天
        </Text>
        <Text style={styles.extra}>
          {extra ? '额外奖励：' : '坚持连续签到还会有额外奖励哦'}
          {extra && <Text style={styles.reward}>{extra}</Text>}
        </Text>
        <Button label="我知道了" onPress={onClose} style={styles.button} />
      </View>
      <MaskCloseButton onPress={onClose} />
    </Dialog>
  );
}

interface GainProps {
  icon: LucideIcon;
  name: string;
  amount?: number;
  color: string;
}

function Gain({ icon: Icon, name, amount, color }: GainProps) {
  return (
    <View style={styles.gain}>
      <View style={[styles.medal, { backgroundColor: `${color}1F` }]}>
        <Icon size={24} color={color} />
      </View>
      <Text style={styles.gainName}>
        {name}
        <Text style={[styles.amount, { color }]}>+{amount ?? 0}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { alignItems: 'center', gap: 20 },
  card: { width: 280, borderRadius: 20, backgroundColor: CommonWhite, overflow: 'hidden' },
  title: {
    position: 'absolute',
    top: 34,
    alignSelf: 'center',
    fontSize: 28,
    fontWeight: '800',
    letterSpacing: 2,
    color: CommonWhite,
  },
  gains: { flexDirection: 'row', alignItems: 'center', paddingTop: space.sm },
  gain: { flex: 1, alignItems: 'center', gap: 6 },
  medal: { padding: 11, borderRadius: radius.pill },
  gainName: { fontSize: fontSize.body, color: CommonTitleGrayColor },
  amount: { ...priceFont, fontSize: fontSize.heading },
  divider: { width: 1, height: 48, backgroundColor: CommonEEEEEE },
  days: { marginTop: 20, textAlign: 'center', fontSize: fontSize.title, color: CommonTitleGrayColor },
  count: { ...priceFont, fontSize: fontSize.display, color: ThemeColor },
  extra: { marginTop: space.xs, textAlign: 'center', fontSize: fontSize.note, color: CommonLightGrayColor },
  reward: { color: ThemeColor },
  button: { margin: 20, marginHorizontal: space.xxl },
});
