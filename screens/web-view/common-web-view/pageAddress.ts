import { trustedOrigins } from '#/core/constants/settings';
import { overHttps, withScheme } from '#/core/text/addresses';
import { hasOrigin } from '#/core/text/origins';

/** Whether the URL belongs to the platform's own site. */
export const isOwnPage = (url: string) => hasOrigin(overHttps(withScheme(url)), trustedOrigins);

/** The only page with its own header. Other sites always get the app's, so that they can't pass for the platform. */
export const isPromotionPage = (url: string) => url.includes('/#/promotion_registration') && isOwnPage(url);

/** Encodes a URL, except for the escapes that it already has. */
function encodeOnce(url: string) {
  try {
    return encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1');
  } catch {
    return url;
  }
}

/** The URL that the view loads. With "fromApp", the mobile site hides its own header. */
export function pageAddress(url: string) {
  const whole = withScheme(url);
  if (isPromotionPage(whole)) return encodeOnce(whole);
  return encodeOnce(`${whole}${whole.includes('?') ? '&' : '?'}fromApp=true`);
}
