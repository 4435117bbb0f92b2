import { setTimeout as sleep } from 'node:timers/promises';
import type { Page, Request, WebSocket } from '@playwright/test';

const LOOK_MS = 50;
const QUIET_LOOKS = 6;
const PATIENCE_MS = 10_000;

/** Collects the errors of a page, and waits until it has come to rest. */
export function watchPage(page: Page) {
  const errors: string[] = [];
  const pending = new Set<Request | WebSocket>();
  let traffic = 0;

  page.on('pageerror', (error) => errors.push(`Page error: ${error.stack ?? error.message}`));
  page.on('console', (message) => {
    if (message.type() === 'error')
      errors.push(`Console error: ${message.text()} (${message.location().url})`);
  });

  const onEnd = (exchange: Request | WebSocket) => {
    pending.delete(exchange);
    traffic += 1;
  };
  page.on('request', (request) => request.resourceType() !== 'media' && pending.add(request));
  page.on('requestfinished', onEnd).on('requestfailed', onEnd);
  page.on('websocket', (socket) => {
    // Pending until the hub has answered the handshake. Each later message counts as traffic.
    pending.add(socket);
    socket.on('framereceived', () => onEnd(socket)).on('close', onEnd);
  });

  return {
    errors,

    /** Waits until requests, hub messages, fonts and transitions have finished. Gives up after ten seconds. */
    async settle() {
      const started = Date.now();
      let quietLooks = 0;
      while (quietLooks < QUIET_LOOKS && Date.now() - started < PATIENCE_MS) {
        const trafficBefore = traffic;
        await sleep(LOOK_MS);
        // A busy page may send nothing either. This waits until it answers.
        await page.evaluate('0');
        quietLooks = pending.size === 0 && traffic === trafficBefore ? quietLooks + 1 : 0;
      }
      await page.evaluate(async () => {
        const ending = document.getAnimations().filter(({ effect }) => {
          // Under another screen an animation stands still, and would never finish.
          const isSeen = effect instanceof KeyframeEffect && effect.target?.checkVisibility();
          return isSeen && effect.getTiming().iterations === 1;
        });
        await Promise.allSettled([document.fonts.ready, ...ending.map((each) => each.finished)]);
      });
    },
  };
}
