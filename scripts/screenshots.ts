// Makes the README's strip of screenshots out of the tour's.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { launchOptions } from '#/scripts/lib/chromium';
import { filesUnder } from '#/scripts/lib/files';
import { main } from '#/scripts/lib/main';
import { ROOT, TOUR_SHOTS } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run } from '#/scripts/lib/tools';

/** Titles of tour stops. Others may be given as arguments. */
const STOPS = ['Home', 'Buy', 'GoodsDetail', 'CashDesk', 'BuyerOrderDetial'];

const STYLE = `
  body { display: inline-flex; align-items: start; gap: 20px; margin: 0; padding: 24px; background: #FFF4E9 }
  img { width: 234px; border-radius: 18px; box-shadow: 0 4px 16px #0002 }`;

main(async (args) => {
  const stops = args.length > 0 ? args : STOPS;
  await buildSandboxApp();
  const grep = `--grep= (${stops.join('|')})$`;
  if (!(await run('playwright', ['test', '--project=tour', grep], { live: true })).ok) return false;

  const shots = filesUnder(join(TOUR_SHOTS, '390'));
  const pictures = stops.map((stop) => {
    const file = shots.find((shot) => shot.endsWith(`/${stop}.png`));
    if (!file) throw new Error(`The tour has no stop "${stop}".`);
    return `<img src="data:image/png;base64,${readFileSync(file, 'base64')}">`;
  });

  const browser = await chromium.launch(launchOptions());
  const page = await browser.newPage({ viewport: { width: 1600, height: 600 }, deviceScaleFactor: 1.5 });
  await page.setContent(`<!doctype html><style>${STYLE}</style>${pictures.join('')}`);
  await page.locator('body').screenshot({ path: join(ROOT, 'docs/screenshots.jpg'), quality: 88 });
  await browser.close();
});
