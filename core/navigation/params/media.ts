import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';

export interface MediaParams {
  VideoView: { imageDatas?: ImageBrowserItem[]; index?: number };
  ImageGalleryView: { imageDatas?: ImageBrowserItem[]; index?: number; token?: string; title?: string };
  CheckpersionView: { alertTitle: string; alertMessage: string };
}
