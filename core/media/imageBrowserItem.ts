import { getImageUrl } from '#/core/text/addresses';

export interface ImageBrowserItem {
  type: 'image' | 'video';
  url: string | null | undefined;
  /** The size at which the picture is drawn until it has loaded. */
  width?: number;
  height?: number;
  props?: { source?: { headers?: { Authorization?: string } } };
}

/** Pictures that a service names, as the full-screen viewer takes them. */
export const viewerPictures = (addresses: readonly ImageBrowserItem['url'][]) =>
  addresses.map((url): ImageBrowserItem => ({ type: 'image', url: getImageUrl(url) }));
