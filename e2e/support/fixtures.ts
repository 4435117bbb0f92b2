import { test as base, expect, type Page } from '@playwright/test';
import { type App, driveApp } from '#/e2e/support/app';
import { pressLikeAFinger } from '#/e2e/support/finger';
import { startSandbox } from '#/sandbox/server';
import { SANDBOX_APP } from '#/scripts/lib/paths';

/** `LAG_MS=400` makes the answers slow and uneven, which shows the steps that do not wait for what they need. */
const lagMs = Number(process.env.LAG_MS ?? 0);
/** `SLOWDOWN=4` gives the browser a quarter of its speed, which shows the presses that come too soon. */
const slowdown = Number(process.env.SLOWDOWN ?? 1);

async function openPage(page: Page, origin: string) {
  if (slowdown > 1) {
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  }
  await pressLikeAFinger(page);
  return driveApp(page, origin);
}

export const test = base.extend<{ app: App; stranger: App; seller: App }, { sandboxUrl: string }>({
  sandboxUrl: [
    async ({ browserName: _ }, use) => {
      const sandbox = await startSandbox({ webRoot: SANDBOX_APP, lagMs });
      await use(sandbox.url);
      await sandbox.close();
    },
    { scope: 'worker' },
  ],

  app: async ({ page, sandboxUrl }, use) => {
    const app = await openPage(page, sandboxUrl);
    await app.reset();
    await use(app);
    expect(await app.faults(), 'errors in the page, and calls that were not served').toEqual([]);
  },

  /** The app of another user, in a browser context of its own. */
  stranger: async ({ app, browser }, use) => {
    const context = await browser.newContext();
    const stranger = await openPage(await context.newPage(), app.origin);
    await use(stranger);
    expect(await stranger.faults(), "errors in the other party's page").toEqual([]);
    await context.close();
  },

  /** The other party, logged in. */
  seller: async ({ stranger }, use) => {
    await stranger.open({ account: 'seller' });
    await use(stranger);
  },
});

export { expect };
