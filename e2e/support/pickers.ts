import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';

/** Chooses options in a picker. It ignores taps while it loads, and for a second after the last one. */
export async function pick(app: App, ...names: string[]) {
  for (const name of names) {
    await app.role('radio', name).click();
    await app.settle();
    await wait(app, 1000);
  }
}
