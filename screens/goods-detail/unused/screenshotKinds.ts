import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';

export const BANNER_HEIGHT = 260;

/** The most trustworthy first. */
export const SCREENSHOT_KINDS = {
  authen: { label: ' 认证截图', title: '官方认证截图' },
  server: { label: ' 官方截图', title: '官方截图' },
  seller: { label: ' 卖家截图', title: '卖家自传截图' },
};

export type ScreenshotKind = keyof typeof SCREENSHOT_KINDS;

export interface ScreenshotEntry {
  type: ScreenshotKind;
  url: string;
}

export type OnClickImg = (images: ImageBrowserItem[], index: number, title: string) => void;

export const kindsIn = (entries: ScreenshotEntry[]) =>
  (Object.keys(SCREENSHOT_KINDS) as ScreenshotKind[]).filter((kind) =>
    entries.some(({ type }) => type === kind),
  );
