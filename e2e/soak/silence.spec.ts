// Every screen on a line that has died: it tells the truth once, then asks on without a word, and comes by itself.
import { companiesApi } from '#/core/api/game/companies';
import { sellerApi } from '#/core/api/goods/seller';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { restLong } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { routeOf, stopOfRoute } from '#/e2e/tour/itinerary';

const TRY_MS = 10_000;

/** What a screen rightly does not ask for again by itself. */
const ASKED_ONCE: Record<string, { path: string }[]> = {
  // The press that needs it asks again.
  OrderServiceChatDetail: [verifyConfigurationApi.getDefault],
  // What greets a seller would later interrupt them.
  PublishAccountEquipmentFirstPage: [companiesApi.model, sellerApi.info, sellerSettingsApi.voiceNotify],
  // The page waits only so long for the bank's word.
  QueryBindBanKResult: [quickPayApi.bindResult],
};

/** Keeps what appears above the screens, even for a moment: toasts, loading masks and dialogs. */
function noteWhatSpeaks() {
  const seen = new WeakSet<Element>();
  const heard: string[] = [];
  Object.assign(globalThis, { heard });
  new MutationObserver(() => {
    for (const each of document.querySelectorAll('[role=alert], [role=dialog], [role=alertdialog]')) {
      if (!seen.has(each)) heard.push(each.textContent || 'a loading mask');
      seen.add(each);
    }
  }).observe(document, { childList: true, subtree: true });
}

const heard = (app: App) => app.page.evaluate<string[]>('heard.splice(0)');

async function waitForTries(app: App, tries: number) {
  for (let left = tries; left > 0; left--) {
    await app.page.clock.fastForward(TRY_MS);
    await app.settle();
  }
}

for (const [route, stop] of stopOfRoute) {
  test(route, async ({ app, page }) => {
    app.allowErrors(/Failed to load resource|ERR_FAILED/);
    await page.addInitScript(noteWhatSpeaks);
    await page.clock.install();
    await stop.before?.(app);
    await app.open(stop);
    const destination = await routeOf(app, stop);
    await restLong(app);

    const unheard = new Set<string>();
    let isDead = true;
    await page.route('**', (exchange, request) => {
      const { pathname } = new URL(request.url());
      if (request.resourceType() !== 'fetch') return exchange.continue();
      if (!isDead) unheard.delete(pathname);
      else unheard.add(pathname);
      return isDead ? exchange.abort() : exchange.continue();
    });
    await app.enter(destination);
    await app.settle();
    await waitForTries(app, 1);
    const routes = await app.routeNames();
    await heard(app);

    await waitForTries(app, 3);
    expect.soft(await heard(app), `what speaks by itself, of ${[...unheard].join(' ')}`).toEqual([]);
    expect.soft(await app.routeNames(), 'what has opened by itself').toEqual(routes);

    isDead = false;
    await waitForTries(app, 2);
    const owed = [...unheard].filter(
      (pathname) => !ASKED_ONCE[route]?.some(({ path }) => pathname.endsWith(path)),
    );
    expect.soft(owed, 'what is not asked for again').toEqual([]);
    await expect(app.button('重新加载'), 'a failure that stays').toHaveCount(0);
  });
}
