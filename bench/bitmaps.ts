import type { Browser } from '@playwright/test';
import { thumbnail } from '#/sandbox/art/screenshot';

const COUNT = 40;
/** The size of the copy that a goods card asks the picture service for. */
const SIDE = 110;

/** Runs in the page. */
async function toJpeg({ drawing, side }: { drawing: string; side: number }) {
  const picture = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(drawing)}` });
  await picture.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  canvas.getContext('2d')?.drawImage(picture, 0, 0, side, side);
  return canvas.toDataURL('image/jpeg').replace(/^.*,/, '');
}

/**
 * The sandbox's thumbnails as JPEG files, which is what real goods have. A browser builds a vector picture
 * on its main thread, so a list of those would measure the sandbox's art and not the app.
 */
export async function paintThumbnails(browser: Browser) {
  const page = await browser.newPage();
  const files = [];
  for (let seed = 0; seed < COUNT; seed++) {
    files.push(Buffer.from(await page.evaluate(toJpeg, { drawing: thumbnail(seed), side: SIDE }), 'base64'));
  }
  await page.close();
  return files;
}
