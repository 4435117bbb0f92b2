import { handleImageUrl } from '#/core/text/addresses';

/** A game's icon, at the size that a strip or a row needs. */
export function smallIcon(address: string | undefined) {
  const whole = handleImageUrl(address);
  return whole && `${whole}?x-oss-process=image/resize,w_200/format,webp`;
}
