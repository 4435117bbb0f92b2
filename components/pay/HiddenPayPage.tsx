import { StyleSheet, View } from 'react-native';
import { links } from '#/core/platform/links';
import { WebView } from '#/core/platform/web-view/WebView';
import { schemeOf } from '#/core/text/origins';

const ALIPAY_SCHEMES = ['alipay', 'alipays'];
const ALLOWED_SCHEMES = ['intent', 'https', 'http', 'about', ...ALIPAY_SCHEMES];

/** A page that nobody sees may start the Alipay app, and no other. */
function goZFB(url: string) {
  const scheme = schemeOf(url);
  if (ALIPAY_SCHEMES.includes(scheme)) links.open(url);
  return ALLOWED_SCHEMES.includes(scheme);
}

export function HiddenPayPage({ address }: { address: string }) {
  return (
    <View aria-hidden style={styles.point}>
      <WebView label="支付宝" source={{ uri: address }} spinner="none" transparent shouldLoad={goZFB} />
    </View>
  );
}

const styles = StyleSheet.create({
  point: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
