import type { LucideIcon } from 'lucide-react-native';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Coins from 'lucide-react-native/icons/coins';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Flower2 from 'lucide-react-native/icons/flower-2';
import Gem from 'lucide-react-native/icons/gem';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import WalletMinimal from 'lucide-react-native/icons/wallet-minimal';
import { StyleSheet, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { PayType } from '#/core/api/newpay/cashier';
import { CommonOrangeColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import type { PayInfo } from '#/screens/pay/cash-desk/amounts';

export const ICON_SIZE = 30;

export interface Look {
  name: string;
  icon: LucideIcon;
  color: string;
}

/** A type that is missing here is not drawn. */
export const PAY_TYPE_LOOKS: Partial<Record<number, Look>> = {
  [PayType.Alipay]: { name: '支付宝', icon: WalletMinimal, color: '#1677FF' },
  [PayType.Huabei]: { name: '花呗支付', icon: Flower2, color: '#30A5FF' },
  [PayType.HuabeiInstalments]: { name: '花呗分期', icon: CalendarClock, color: '#5B7CFA' },
  [PayType.WeChat]: { name: '微信支付', icon: MessagesSquare, color: '#09B95B' },
  [PayType.BankCard]: { name: '银行卡快捷支付', icon: CreditCard, color: '#F5533D' },
};

export const ownFundsLook = ({ IsCharge }: PayInfo): Look =>
  IsCharge
    ? { name: '账户余额', icon: Coins, color: CommonOrangeColor }
    : { name: '钻石支付', icon: Gem, color: ThemeColor };

export function PayIcon({ look: { icon: Icon, color } }: { look: Look }) {
  return (
    <View style={[CommonStyle.viewColumn, styles.tile, { backgroundColor: color }]}>
      <Icon size={18} color={CommonWhite} strokeWidth={2.2} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: radius.md },
});
