import { writeFileSync } from 'node:fs';
import { expect, test } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { digitsPicture } from '#/sandbox/art/digits';

/** Picks `count` pictures in the file chooser that `open` brings up. */
export async function choosePictures(app: App, open: () => Promise<unknown>, count = 1) {
  const chooser = app.page.waitForEvent('filechooser');
  await open();
  const files = Array.from({ length: count }, (_, index) => ({
    name: `${index}.png`,
    mimeType: 'image/png',
    buffer: Buffer.from(digitsPicture(String(1000 + index)), 'base64'),
  }));
  await (await chooser).setFiles(files);
}

/** A file for the chooser. Handing it megabytes as a buffer takes many seconds; a path takes none. */
export function fileOf(name: string, content: Buffer) {
  const path = test.info().outputPath(name);
  writeFileSync(path, content);
  return path;
}

/** Saves the picture in front by a long press, and returns the name of the file. */
export async function savePicture({ page, button, text, settle }: App) {
  // A press would be lost on what the picture is still about to cover.
  await settle();
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await expect(button('保存到相册')).toBeVisible();
  await page.mouse.up();
  const download = page.waitForEvent('download');
  await button('保存到相册').click();
  const name = (await download).suggestedFilename();
  await expect(text('图片已保存到相册')).toBeVisible();
  return name;
}
