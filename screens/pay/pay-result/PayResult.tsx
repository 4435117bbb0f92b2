import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { PAID } from '#/core/api/newpay/payResult';
import { CommonShouChongColor, ThemeColor } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { ResultCard } from './ResultCard';
import { DECLINED, usePayResult } from './usePayResult';

export function PayResult({ route }: ScreenProps<'PayResult'>) {
  const { statusText, seconds } = usePayResult(route);
  const isPaid = statusText === PAID;
  const isDeclined = statusText === DECLINED;

  return (
    <Page>
      <FocusAwareStatusBar barStyle="dark-content" />
      <ResultCard
        isSuccess={isPaid}
        sign={
          isDeclined ? (
            <CircleAlert size={44} color={ThemeColor} strokeWidth={1.8} />
          ) : (
            <ActivityIndicator
              aria-label="加载中"
              size="large"
              color={isPaid ? CommonShouChongColor : ThemeColor}
            />
          )
        }
      >
        <Text aria-live="polite" style={[CommonStyle.text22BStyle, styles.status, isPaid && styles.paid]}>
          {statusText}
        </Text>
        {seconds !== undefined && (
          <Text style={CommonStyle.text14LightStyle}>
            <Text style={CommonStyle.text14ThemeBoldStyle}>{seconds}</Text>
            {isDeclined ? '秒后自动返回' : '秒后自动跳转到支付结果页面'}
          </Text>
        )}
      </ResultCard>
    </Page>
  );
}

const styles = StyleSheet.create({
  status: { minHeight: 32, lineHeight: 32 },
  paid: { color: CommonShouChongColor },
});
