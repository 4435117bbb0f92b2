import type { LucideIcon } from 'lucide-react-native';
import WalletMinimal from 'lucide-react-native/icons/wallet-minimal';
import Zap from 'lucide-react-native/icons/zap';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { QQMark, WeChatMark } from '#/components/art/ThirdPartyMarks';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { BindingWay } from '#/core/api/thirdbind/bindings';
import { CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { authorizeQQ, authorizeWeChat, type Grant } from './authorizations';

export interface Platform {
  title: string;
  Mark: ComponentType<{ size: number }>;
  /** The types of binding that belong to the platform. */
  ways: BindingWay[];
  /** Missing where the app only shows the binding. */
  binding?: { authorize: () => Promise<Grant | undefined>; unbindTitle: string };
}

const sign =
  (Icon: LucideIcon, backgroundColor: string) =>
  ({ size }: { size: number }) => (
    <View style={[CommonStyle.viewColumn, styles.sign, { width: size, height: size, backgroundColor }]}>
      <Icon size={size * 0.56} color={CommonWhite} strokeWidth={2.2} />
    </View>
  );

export const PLATFORMS: Platform[] = [
  {
    title: 'QQ登录',
    Mark: QQMark,
    ways: [BindingWay.QQ, BindingWay.QQLogin],
    binding: { authorize: authorizeQQ, unbindTitle: '您确定要解除绑定QQ登录吗？' },
  },
  {
    title: '微信绑定',
    Mark: WeChatMark,
    ways: [BindingWay.WeChat, BindingWay.WeChatLogin],
    binding: { authorize: authorizeWeChat, unbindTitle: '您确定要解除绑定微信登录吗？' },
  },
  { title: '支付宝绑定', Mark: sign(WalletMinimal, '#1677FF'), ways: [BindingWay.Alipay] },
  { title: '钉钉绑定', Mark: sign(Zap, '#3296FA'), ways: [BindingWay.DingTalk] },
];

const styles = StyleSheet.create({
  sign: { borderRadius: radius.pill },
});
