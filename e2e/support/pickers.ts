import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';

/** Takes options of a picker, which drops taps while it loads, and within a second of the last. */
export async function pick(app: App, ...names: string[]) {
  for (const name of names) {
    await app.role('radio', name).click();
    await app.settle();
    await wait(app, 1000);
  }
}
