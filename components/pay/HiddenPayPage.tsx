import { StyleSheet, View } from 'react-native';
import type { HiddenPage } from '#/core/pay/useHiddenPage';
import { WebView } from '#/core/platform/web-view/WebView';
import { NO_NETWORK } from '#/core/request/failures';
import { schemeOf } from '#/core/text/origins';
import { ToastUtil } from '#/core/toast/ToastUtil';

const ALIPAY_SCHEMES = ['alipay', 'alipays'];
const ALLOWED_SCHEMES = ['https', 'http', 'about', ...ALIPAY_SCHEMES];

interface HiddenPayPageProps {
  page: HiddenPage | undefined;
  /** Called when the page starts the Alipay app. */
  onHandOff?: () => void;
}

/** Loads the page of `useHiddenPage` out of sight. Only its error toasts show. The page may open no app but Alipay. */
export function HiddenPayPage({ page, onHandOff }: HiddenPayPageProps) {
  function goZFB(url: string) {
    const scheme = schemeOf(url);
    if (ALIPAY_SCHEMES.includes(scheme)) onHandOff?.();
    return ALLOWED_SCHEMES.includes(scheme);
  }

  if (!page) return null;
  return (
    <View aria-hidden style={styles.point}>
      <WebView
        key={page.visit}
        label="支付宝"
        source={{ uri: page.address }}
        spinner="none"
        transparent
        shouldLoad={goZFB}
        onNoApp={() => ToastUtil.showText('请先安装支付宝')}
        onLoadError={() => ToastUtil.showText(NO_NETWORK)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  point: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
