import { type Browser, chromium } from '@playwright/test';
import { paintThumbnails } from '#/bench/bitmaps';
import type { FigureName, Reading } from '#/bench/figures';
import { metersOf } from '#/bench/meters';
import { driveApp } from '#/e2e/support/app';
import { startSandbox } from '#/sandbox/server';
import { launchOptions } from '#/scripts/lib/chromium';
import { exportApp } from '#/scripts/lib/exportApp';
import { cachePath, SANDBOX_APP } from '#/scripts/lib/paths';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';

const BARE_APP = cachePath('bare');

/** One thing that is done to the app, and the figures that are read from it. */
export interface Scenario<Name extends FigureName = FigureName> {
  figures: Name[];
  runs: number;
  /** Measures the baseline and the app one after the other, so that a busy machine slows both. */
  run(stage: Stage): Promise<Record<Name, Reading>>;
}

/** The app's export, served with a new world, in a browser profile of its own. */
async function openVisit(browser: Browser, webRoot: string) {
  const sandbox = await startSandbox({ webRoot });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  // tsx wraps named functions in this helper, also those that are sent to the page.
  await page.addInitScript('globalThis.__name = (named) => named');
  return {
    page,
    app: driveApp(page, sandbox.url),
    address: `${sandbox.url}/app/`,
    world: sandbox.world(),
    meters: await metersOf(browser, page),
    close: () => page.close().finally(sandbox.close),
  };
}

export type Visit = Awaited<ReturnType<typeof openVisit>>;

/** Builds both apps and starts the browser. */
export async function openStage() {
  await buildSandboxApp();
  console.log('Building the bare app…');
  await exportApp(BARE_APP, ['--platform', 'web', 'bench/bare'], {});
  const browser = await chromium.launch(launchOptions());

  const visiting =
    (webRoot: string) =>
    async <Result>(measure: (visit: Visit) => Promise<Result>) => {
      const visit = await openVisit(browser, webRoot);
      // The bare app has no icon.
      visit.app.allowErrors(/favicon\.ico/);
      try {
        const result = await measure(visit);
        const faults = await visit.app.faults();
        if (faults.length > 0) throw new Error(faults.join('\n'));
        return result;
      } finally {
        await visit.close();
      }
    };

  return {
    inApp: visiting(SANDBOX_APP),
    inBareApp: visiting(BARE_APP),
    thumbnails: await paintThumbnails(browser),
    close: () => browser.close(),
  };
}

export type Stage = Awaited<ReturnType<typeof openStage>>;
