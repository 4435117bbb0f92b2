import { reachable } from '#/core/platform/hosts';

const LOCAL = /^(data:|blob:|file:|content:|ph:|assets-library:|\/(?!\/))/i;

/** Returns the URL to load a picture from: over https, unless the picture already lies on the device. */
export function pictureAddress(uri: string): string {
  const address = uri.trim();
  if (LOCAL.test(address)) return address;
  return reachable(`https://${address.replace(/^(https?:)?\/\//i, '')}`);
}

/** The copy that icons and thumbnails are drawn from: 200 pixels wide, as WebP. */
export const smallRendition = (uri: string | null | undefined) =>
  uri ? `${uri}?x-oss-process=image/resize,w_200/format,webp` : undefined;

/** A video's first frame. */
export const posterOf = (video: string) => `${video}?x-oss-process=video/snapshot,t_0,f_jpg`;
