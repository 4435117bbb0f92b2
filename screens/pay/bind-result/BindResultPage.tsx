import { LinearGradient } from 'expo-linear-gradient';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonShouChongColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1000;
const BACKDROP = ['#FFE2C7', CommonF7F8FC] as const;

export const BINDING_FAILED = '绑定失败，请重新尝试或更换其他支付方式付款';

interface BindResultPageProps {
  isSuccess?: boolean;
  heading: string;
  line: string;
  /** Without it the button stays, and does nothing. */
  onOtherCard?(): void;
  /** Without it there is no such button. */
  onOtherPayType?(): void;
}

export function BindResultPage({
  isSuccess,
  heading,
  line,
  onOtherCard,
  onOtherPayType,
}: BindResultPageProps) {
  const otherCard = useThrottledPress(onOtherCard, THROTTLE_MS);
  const otherPayType = useThrottledPress(onOtherPayType, THROTTLE_MS);
  const Icon = isSuccess ? CircleCheck : CircleAlert;

  return (
    <Page scroll>
      <LinearGradient colors={BACKDROP} style={styles.backdrop} />
      <Card style={styles.card}>
        <Icon size={56} color={isSuccess ? CommonShouChongColor : ThemeColor} strokeWidth={1.5} />
        <Text role="heading" style={CommonStyle.text18BStyle}>
          {heading}
        </Text>
        <Text style={[CommonStyle.text13LightGraryStyle, styles.line]}>{line}</Text>
      </Card>
      <View style={styles.buttons}>
        <Button label="换绑其他卡" disabled={!onOtherCard} onPress={otherCard} />
        {onOtherPayType && <Button label="其他支付方式" variant="text" onPress={otherPayType} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  card: {
    alignItems: 'center',
    gap: space.md,
    marginTop: space.xxl,
    paddingHorizontal: space.sm,
    paddingVertical: 40,
  },
  line: { lineHeight: 19, textAlign: 'center' },
  buttons: { gap: space.sm, marginTop: space.xxl, paddingHorizontal: space.xl },
});
