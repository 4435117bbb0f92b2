import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { alipay } from '#/core/platform/alipay';
import { links } from '#/core/platform/links';

/**
 * Sends the user to a face check, and follows the link with which they come back. `from` is the text
 * that the check was started with. The page shows nothing on a phone: give the `load` of `useHiddenPage`, and a
 * browser still gets a tab. The calling screen runs the returned function when it goes.
 */
export function openFaceCheck(address: string, from?: string, load?: (address: string) => void) {
  const stopListening = links.onLink((url) => CommonURLHandler.openURL(url, '', { from }));
  if (load && alipay.startsFromHiddenPage) load(address);
  else links.open(address);
  return stopListening;
}
