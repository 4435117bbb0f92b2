import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { links } from '#/core/platform/links';

/**
 * Sends the user to a face check, and follows the link with which they come back. `from` is the text
 * that the check was started with. The calling screen runs the returned function when it goes.
 */
export function openFaceCheck(address: string, from?: string) {
  const stopListening = links.onLink((url) => CommonURLHandler.openURL(url, '', { from }));
  links.open(address);
  return stopListening;
}
