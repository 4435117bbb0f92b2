import { defineConfig } from '@playwright/test';
import { launchOptions } from '#/scripts/lib/chromium';
import { cachePath } from '#/scripts/lib/paths';

// The sandbox runs in the worker, and must tell the same time as the browser.
process.env.TZ = 'Asia/Shanghai';
// A browser that is slowed down takes longer over everything.
const patience = Number(process.env.SLOWDOWN ?? 1);

/** Spare the cores what a page that lives for seconds never gains from: optimised code, and processes and threads. */
const FOR_SHORT_VISITS = [
  '--js-flags=--no-maglev --no-turbofan --single-threaded-gc',
  '--enable-features=NetworkServiceInProcess2',
  '--in-process-gpu',
  '--num-raster-threads=1',
];

const { args, ...browser } = launchOptions();

export default defineConfig({
  outputDir: cachePath('test-results'),
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // One race must not stop a landing. Elsewhere it should be seen.
  retries: process.env.CI ? 1 : 0,
  workers: process.env.WORKERS ? Number(process.env.WORKERS) : '100%',
  reporter: 'list',
  timeout: 90_000 * patience,
  expect: { timeout: 10_000 * patience },
  use: {
    launchOptions: { ...browser, args: [...args, ...FOR_SHORT_VISITS] },
    viewport: { width: Number(process.env.SCREEN_WIDTH ?? 390), height: 844 },
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    permissions: ['clipboard-read', 'clipboard-write'],
    // Script moves the panels. On a busy machine one can seem at rest, then slide from under a press.
    reducedMotion: 'reduce',
    actionTimeout: 10_000 * patience,
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'journeys', testDir: 'e2e/journeys' },
    { name: 'tour', testDir: 'e2e/tour', use: { deviceScaleFactor: 1.5, reuseContext: true } },
  ],
});
