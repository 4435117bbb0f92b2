import type { MediaAsset, MediaKind } from '#/core/platform/media/types';

export interface PickedMedia {
  /** The local file; in a browser, a data URL. */
  uri: string;
  type: MediaKind;
  fileSize?: number;
  duration?: number;
  width?: number;
  height?: number;
  fileName?: string;
  /** Only on items of the iOS album: 1 a picture, 2 a video. */
  mediaType?: 1 | 2;
}

const SIZE_LIMITS: Record<MediaKind, { bytes: number; message: string }> = {
  image: { bytes: 10 * 1024 ** 2, message: '图片大小不能超过10M' },
  video: { bytes: 1024 ** 3, message: '视频大小不能超过1G' },
};

/** Whatever does not say that it is a video counts as a picture. */
const kindOf = ({ type = '' }: MediaAsset): MediaKind =>
  /video/i.test(type) && !/image/i.test(type) ? 'video' : 'image';

export function toPickedMedia(asset: MediaAsset): PickedMedia {
  const { path, size, duration, width, height, fileName } = asset;
  return { uri: path, type: kindOf(asset), fileSize: size, duration, width, height, fileName };
}

export function fromIosAlbum(asset: MediaAsset): PickedMedia {
  const media = toPickedMedia(asset);
  return { ...media, mediaType: media.type === 'image' ? 1 : 2 };
}

export function fromAndroidAlbum(asset: MediaAsset): PickedMedia {
  const media = toPickedMedia(asset);
  if (media.type === 'video') return { ...media, uri: asset.realPath };
  if (/^(file:\/\/\/|data:)/.test(asset.path)) return media;
  return { ...media, uri: `file:///${asset.realPath.replace('content://', '')}` };
}

/** Why the file is too large to send, when it is. */
export function sizeComplaint({ type, fileSize = 0 }: PickedMedia) {
  const { bytes, message } = SIZE_LIMITS[type];
  return fileSize > bytes ? message : undefined;
}
