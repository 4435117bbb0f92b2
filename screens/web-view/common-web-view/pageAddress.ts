import { trustedOrigins } from '#/core/constants/settings';
import { overHttps, withScheme } from '#/core/text/addresses';
import { hasOrigin } from '#/core/text/origins';

/** Whether the platform's own site serves it. */
export const isOwnPage = (url: string) => hasOrigin(overHttps(withScheme(url)), trustedOrigins);

/** The page that brings a header of its own. No other site may do without the app's, which tells the user who speaks. */
export const isPromotionPage = (url: string) => url.includes('/#/promotion_registration') && isOwnPage(url);

/** URI encoding that leaves the escapes alone which the address already has. */
function encodeOnce(url: string) {
  try {
    return encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1');
  } catch {
    return url;
  }
}

/** What the view loads for an address. The mobile site drops its own header on "fromApp". */
export function pageAddress(url: string) {
  const whole = withScheme(url);
  if (isPromotionPage(whole)) return encodeOnce(whole);
  return encodeOnce(`${whole}${whole.includes('?') ? '&' : '?'}fromApp=true`);
}
