import { getImageUrl } from '#/core/text/addresses';

/** Width, "a" and height, as the picture service names its copies. */
export type PictureSize = '110a110' | '500a270' | '164a90' | '164a90webp';

/** Appended to the address of a picture for its watermarked copy. */
export const WATERMARK = '_watermark';

/** The watermarked copy of a goods picture, whole or in one size. */
export function watermarked(path: string | null | undefined, size?: PictureSize) {
  const address = getImageUrl(path);
  return address && `${address}${WATERMARK}${size ?? ''}`;
}
