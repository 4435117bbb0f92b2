import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { alipay } from '#/core/platform/alipay';
import { links } from '#/core/platform/links';

let stopFormer = () => {};

/**
 * Sends the user to a face check, and follows the links with which they come back until another check starts or the
 * returned function is called. `from` is the text that the check was started with. The page shows nothing on a phone:
 * give the `load` of `useHiddenPage`, and a browser still gets a tab. Screens use `useFaceCheck`, which does both.
 */
export function openFaceCheck(address: string, from?: string, load?: (address: string) => void) {
  stopFormer();
  const stopListening = links.onLink((url) => CommonURLHandler.openURL(url, '', { from }));
  stopFormer = stopListening;
  if (load && alipay.startsFromHiddenPage) load(address);
  else links.open(address);
  return stopListening;
}
