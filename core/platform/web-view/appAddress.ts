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
 * Finds the value that tells the Alipay app on an iPhone where to return to, inside an encoded JSON text. A quote
 * inside another value has a backslash before it, so no other value can match.
 */
const RETURNS_TO = /^(alipay:.*?%22fromAppUrlScheme%22(?:%3A|:)%22).*?(?=%22)/i;

/**
 * The address to open when a page links to another app. On an iPhone, makes the Alipay app return to this app. A
 * payment page assumes that it runs in a browser, and would leave the user in the Alipay app after paying.
 */
export function appAddress(url: string) {
  const address = withoutIntent(url);
  return Platform.OS === 'ios' ? address.replace(RETURNS_TO, `$1${AppScheme}`) : address;
}
