import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';
import { getImageUrl } from '#/core/text/addresses';

export const toBrowserItems = (addresses: readonly string[]) =>
  addresses.map((address) => ({ type: 'image', url: getImageUrl(address) }) satisfies ImageBrowserItem);

/** The most screenshots that prove a delivery. */
export const MAX_PROOFS = 6;
