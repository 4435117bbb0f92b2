import { test as base, expect } from '@playwright/test';
import { type App, driveApp } from '#/e2e/support/app';
import { pressLikeAFinger } from '#/e2e/support/finger';
import { startSandbox } from '#/sandbox/server';
import { SANDBOX_APP } from '#/scripts/lib/paths';

/** `LAG_MS=400` makes the line slow and uneven, which shows the steps that do not wait for what they need. */
const lagMs = Number(process.env.LAG_MS ?? 0);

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
    const app = driveApp(page, sandboxUrl);
    await pressLikeAFinger(page);
    await app.reset();
    await use(app);
    expect(await app.faults(), 'errors in the page, and calls that were not served').toEqual([]);
  },

  /** Somebody else, in a browser of their own. */
  stranger: async ({ app, browser }, use) => {
    const context = await browser.newContext();
    const stranger = driveApp(await context.newPage(), app.origin);
    await pressLikeAFinger(stranger.page);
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
