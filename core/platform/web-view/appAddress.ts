import { Platform } from 'react-native';
import { AppScheme } from '#/core/constants/build';
import { schemeOf } from '#/core/text/origins';

const FIELDS = '#Intent;';
const SCHEME = 'scheme=';

/** The address that a page's link in Android's own form stands for: `intent://pay#Intent;scheme=alipays;…;end`. */
function withoutIntent(url: string) {
  const end = url.lastIndexOf(FIELDS);
  if (end < 0 || schemeOf(url) !== 'intent') return url;
  const fields = url.slice(end).split(';');
  const scheme = fields.findLast((field) => field.startsWith(SCHEME))?.slice(SCHEME.length);
  return scheme ? scheme + url.slice(url.indexOf(':'), end) : url;
}

/**
 * In an encoded JSON text, the value that tells the Alipay app on an iPhone where to return to. A quote inside another
 * value has a backslash before it, so none can pass for this.
 */
const RETURNS_TO = /^(alipay:.*?%22fromAppUrlScheme%22(?:%3A|:)%22).*?(?=%22)/i;

/**
 * What to open for a page's link to another app. A payment's page takes itself for one in a browser, and would leave
 * whoever has paid in the Alipay app.
 */
export function appAddress(url: string) {
  const address = withoutIntent(url);
  return Platform.OS === 'ios' ? address.replace(RETURNS_TO, `$1${AppScheme}`) : address;
}
