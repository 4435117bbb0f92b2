import type { LucideIcon } from 'lucide-react-native';
import Banknote from 'lucide-react-native/icons/banknote';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Gem from 'lucide-react-native/icons/gem';
import Gift from 'lucide-react-native/icons/gift';
import Ticket from 'lucide-react-native/icons/ticket';
import Trophy from 'lucide-react-native/icons/trophy';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';

function openDiamondExchange() {
  navigateTo('DiamondExchange');
  appEvents.emit('DiamondExchange');
}

const openCards = () => NavigationHelper.pushNextComponent('BankCardManage', '银行卡管理');

const TILES: { title: string; icon: LucideIcon; color: string; open(): void }[] = [
  { title: '钻石兑换', icon: Gem, color: '#2A82E4', open: openDiamondExchange },
  { title: '我要提现', icon: Banknote, color: '#F57B1B', open: () => NavigationHelper.gotoCashWithdrawal() },
  { title: '银行卡管理', icon: CreditCard, color: '#12A87E', open: openCards },
  { title: '我的红包', icon: Ticket, color: '#F0453A', open: () => navigateTo('MyRedPacket') },
  { title: '我兑换的礼品', icon: Gift, color: '#8B5CF6', open: () => navigateTo('MyRedeemedGiftsContainer') },
  { title: '中奖记录', icon: Trophy, color: '#E5A000', open: () => navigateTo('WinningRecords') },
];

export function WalletFunctions() {
  return (
    <Card flush style={styles.grid}>
      {TILES.map(({ title, icon: Icon, color, open }) => (
        <Touchable key={title} label={title} onPress={open} style={styles.tile}>
          <View style={[CommonStyle.viewColumn, styles.icon, { backgroundColor: `${color}1A` }]}>
            <Icon size={24} color={color} strokeWidth={1.8} />
          </View>
          <Text style={CommonStyle.text11DefaultStyle}>{title}</Text>
        </Touchable>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.xs, paddingVertical: space.sm },
  tile: { width: '25%', alignItems: 'center', gap: space.sm, paddingVertical: space.md },
  icon: { width: 46, height: 46, borderRadius: radius.xl },
});
