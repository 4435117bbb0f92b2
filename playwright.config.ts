import { defineConfig } from '@playwright/test';
import { launchOptions } from '#/scripts/lib/chromium';
import { cachePath } from '#/scripts/lib/paths';

const { workersFor } = require('./scripts/lib/workers.js');

// The sandbox runs in the worker, and must tell the same time as the browser.
process.env.TZ = 'Asia/Shanghai';
// A browser that is slowed down takes longer over everything.
const patience = Number(process.env.SLOWDOWN ?? 1);

/** Switches off what a page that lives for seconds never gains from: optimised code, extra processes and threads. */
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
  retries: Number(process.env.RETRIES ?? 0),
  // A worker takes half a gigabyte with its browser, and the production build beside them several.
  workers: workersFor(1e9),
  reporter: 'list',
  timeout: 90_000 * patience,
  expect: { timeout: 10_000 * patience },
  use: {
    launchOptions: { ...browser, args: [...args, ...FOR_SHORT_VISITS] },
    viewport: { width: Number(process.env.SCREEN_WIDTH ?? 390), height: 844 },
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    permissions: ['clipboard-read', 'clipboard-write'],
    // Panels are moved by script. On a busy machine one can seem at rest, then slide away from under a press.
    reducedMotion: 'reduce',
    actionTimeout: 10_000 * patience,
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'journeys', testDir: 'e2e/journeys' },
    { name: 'tour', testDir: 'e2e/tour', use: { deviceScaleFactor: 1.5, reuseContext: true } },
  ],
});
