import { LinearGradient } from 'expo-linear-gradient';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Camera from 'lucide-react-native/icons/camera';
import KeyRound from 'lucide-react-native/icons/key-round';
import ScanQrCode from 'lucide-react-native/icons/scan-qr-code';
import { StyleSheet, Text, View } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { QQMark, WeChatMark } from '#/components/art/ThirdPartyMarks';
import { Arrow } from '#/components/form/rows/rowParts';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { Common333333, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius, space } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';

const WAYS = {
  wx: {
    Mark: WeChatMark,
    heading: '微信扫码授权，平台自动截图',
    first: { icon: ScanQrCode, text: '微信扫码' },
  },
  qq: { Mark: QQMark, heading: '发布时授权，平台自动截图', first: { icon: KeyRound, text: '登录授权' } },
};

const SHARED_STEPS = [
  { icon: Camera, text: '官方截图' },
  { icon: BadgeCheck, text: '认证展示' },
];

/** Explains how the platform comes to take pictures of a game account. */
export function AuthorisationSteps({ isWeChat }: { isWeChat: boolean }) {
  const pxToDp = usePxToDp();
  const { Mark, heading, first } = WAYS[isWeChat ? 'wx' : 'qq'];
  return (
    <LinearGradient
      colors={['#FFF1E2', '#FFE3CC']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.banner, { height: pxToDp(140) }]}
    >
      <View style={[CommonStyle.rowCenter, styles.heading]}>
        <Mark size={20} />
        <Text numberOfLines={1} style={styles.headingText}>
          {heading}
        </Text>
      </View>
      <View style={[CommonStyle.rowCenter, styles.steps]}>
        {[first, ...SHARED_STEPS].map(({ icon, text }, index) => (
          <View key={text} style={[CommonStyle.rowCenter, styles.steps]}>
            {index > 0 && <Arrow to="right" color={Common333333} />}
            <View style={styles.step}>
              <GradientIcon icon={icon} colors={primaryGradient} style={ICON} />
              <Text style={styles.text}>{text}</Text>
            </View>
          </View>
        ))}
      </View>
    </LinearGradient>
  );
}

const ICON = { width: 36, height: 36, borderRadius: radius.lg };

const styles = StyleSheet.create({
  banner: { justifyContent: 'center', gap: space.md, borderRadius: radius.lg },
  heading: { gap: space.xs },
  headingText: { fontSize: fontSize.body, fontWeight: '600', color: CommonTitleGrayColor },
  steps: { gap: space.md },
  step: { alignItems: 'center', gap: space.xs },
  text: { fontSize: fontSize.caption, color: Common333333 },
});
