import type { Page, Request } from '@playwright/test';

const QUIET_MS = 300;
const PATIENCE_MS = 10_000;

/** Collects what goes wrong in a page, and knows when it has come to rest. */
export function watchPage(page: Page) {
  const errors: string[] = [];
  const pending = new Set<Request>();
  let lastTraffic = 0;

  page.on('pageerror', (error) => errors.push(`Page error: ${error.stack ?? error.message}`));
  page.on('console', (message) => {
    if (message.type() === 'error')
      errors.push(`Console error: ${message.text()} (${message.location().url})`);
  });

  const onEnd = (request: Request) => {
    pending.delete(request);
    lastTraffic = Date.now();
  };
  page.on('request', (request) => request.resourceType() !== 'media' && pending.add(request));
  page.on('requestfinished', onEnd).on('requestfailed', onEnd);

  return {
    errors,

    /** Waits until requests, fonts and transitions have finished. A page that never rests is let go. */
    async settle() {
      const started = Date.now();
      const isBusy = () => pending.size > 0 || Date.now() - Math.max(started, lastTraffic) < QUIET_MS;
      while (isBusy() && Date.now() - started < PATIENCE_MS) {
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
      await page.evaluate(async () => {
        const ending = document.getAnimations().filter((each) => each.effect?.getTiming().iterations === 1);
        await Promise.allSettled([document.fonts.ready, ...ending.map((each) => each.finished)]);
      });
    },
  };
}
