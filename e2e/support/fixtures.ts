import { test as base, expect } from '@playwright/test';
import { type App, driveApp } from '#/e2e/support/app';
import { startSandbox } from '#/sandbox/server';
import { SANDBOX_APP } from '#/scripts/lib/paths';

export const test = base.extend<{ app: App }, { sandboxUrl: string }>({
  sandboxUrl: [
    async ({ browserName: _ }, use) => {
      const sandbox = await startSandbox({ webRoot: SANDBOX_APP });
      await use(sandbox.url);
      await sandbox.close();
    },
    { scope: 'worker' },
  ],

  app: async ({ page, sandboxUrl }, use) => {
    const app = driveApp(page, sandboxUrl);
    await app.reset();
    await use(app);
    expect(await app.faults(), 'errors in the page, and calls that were not served').toEqual([]);
  },
});

export { expect };
