import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { PAID } from '#/core/api/newpay/payResult';
import { CommonShouChongColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { usePayResult } from './usePayResult';

export function PayResult({ route }: ScreenProps<'PayResult'>) {
  const { statusText, seconds } = usePayResult(route);
  const isPaid = statusText === PAID;

  return (
    <Page background={CommonWhite} contentStyle={styles.page}>
      <FocusAwareStatusBar barStyle="dark-content" />
      <ActivityIndicator
        aria-label="加载中"
        size="large"
        color={isPaid ? CommonShouChongColor : ThemeColor}
      />
      <Text aria-live="polite" style={[CommonStyle.text22BStyle, styles.status, isPaid && styles.paid]}>
        {statusText}
      </Text>
      <Text style={CommonStyle.text14LightStyle}>
        <Text style={CommonStyle.text14ThemeBoldStyle}>{seconds}</Text>秒后自动跳转到支付结果页面
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 120 },
  status: { minHeight: 32, marginTop: space.xl, marginBottom: space.sm, lineHeight: 32 },
  paid: { color: CommonShouChongColor },
});
