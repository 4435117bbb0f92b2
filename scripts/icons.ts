// Draws the app icon, the splash picture and the favicon from assets/app/mark.svg.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { launchOptions } from '#/scripts/lib/chromium';
import { main } from '#/scripts/lib/main';
import { ROOT } from '#/scripts/lib/paths';

const FOLDER = join(ROOT, 'assets/app');
const TILE = 'background: linear-gradient(160deg, #FFA63D, #F57B1B 55%, #F0561A)';
const ROUNDED_TILE = `${TILE}; border-radius: 23%`;

const PICTURES = [
  { file: 'icon.png', size: 1024, style: TILE },
  // Android's launchers cut away the outer third.
  { file: 'icon-foreground.png', size: 1024, style: 'scale: 0.68' },
  { file: 'splash.png', size: 512, style: ROUNDED_TILE },
  { file: 'favicon.png', size: 96, style: ROUNDED_TILE },
];

main(async () => {
  const mark = readFileSync(join(FOLDER, 'mark.svg'), 'utf8');
  const browser = await chromium.launch(launchOptions());
  const page = await browser.newPage();
  for (const { file, size, style } of PICTURES) {
    await page.setViewportSize({ width: size, height: size });
    await page.setContent(`<style>body { margin: 0 } svg { display: block; ${style} }</style>${mark}`);
    await page.screenshot({ path: join(FOLDER, file), omitBackground: true });
  }
  await browser.close();
});
