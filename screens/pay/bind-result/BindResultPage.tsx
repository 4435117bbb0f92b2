import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonShouChongColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ResultCard } from '#/screens/pay/pay-result/ResultCard';

const THROTTLE_MS = 1000;

export const BINDING_FAILED = '绑定失败，请重新尝试或更换其他支付方式付款';

interface BindResultPageProps {
  isSuccess?: boolean;
  heading: string;
  line: string;
  /** If missing, the button is disabled. */
  onOtherCard?(): void;
  /** If missing, the button is hidden. */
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
      <ResultCard
        isSuccess={isSuccess}
        sign={<Icon size={44} color={isSuccess ? CommonShouChongColor : ThemeColor} strokeWidth={1.8} />}
      >
        <Text role="heading" style={CommonStyle.text18BStyle}>
          {heading}
        </Text>
        <Text style={[CommonStyle.text13LightGraryStyle, styles.line]}>{line}</Text>
      </ResultCard>
      <View style={styles.buttons}>
        <Button label="换绑其他卡" disabled={!onOtherCard} onPress={otherCard} />
        {onOtherPayType && <Button label="其他支付方式" variant="text" onPress={otherPayType} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 19, textAlign: 'center' },
  buttons: { gap: space.sm, marginTop: space.xxl, paddingHorizontal: space.md },
});
