// Every screen without a connection: it reports the failure once, retries without a message, and loads by itself.
import { companiesApi } from '#/core/api/game/companies';
import { sellerApi } from '#/core/api/goods/seller';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { restLong } from '#/e2e/soak/flows/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { routeOf, stopOfRoute } from '#/e2e/tour/itinerary';

const TRY_MS = 10_000;

/** The requests that a screen rightly does not repeat by itself. */
const NOT_REPEATED: Record<string, { path: string }[]> = {
  // The press that needs the answer requests it again.
  OrderServiceChatDetail: [verifyConfigurationApi.getDefault],
  // These decide on the notices for a seller who opens the form, which would interrupt them later.
  PublishAccountEquipmentFirstPage: [companiesApi.model, sellerApi.info, sellerSettingsApi.voiceNotify],
  // The page waits for the bank's answer only for a limited time.
  QueryBindBanKResult: [quickPayApi.bindResult],
};

/** Runs in the page: records what appears above the screens, even for a moment: toasts, loading masks and dialogs. */
function recordPopUps() {
  const seen = new WeakSet<Element>();
  const popUps: string[] = [];
  Object.assign(globalThis, { popUps });
  new MutationObserver(() => {
    for (const each of document.querySelectorAll('[role=alert], [role=dialog], [role=alertdialog]')) {
      if (!seen.has(each)) popUps.push(each.textContent || 'a loading mask');
      seen.add(each);
    }
  }).observe(document, { childList: true, subtree: true });
}

const popUps = (app: App) => app.page.evaluate<string[]>('popUps.splice(0)');

async function waitForTries(app: App, tries: number) {
  for (let left = tries; left > 0; left--) {
    await app.page.clock.fastForward(TRY_MS);
    await app.settle();
  }
}

for (const [route, stop] of stopOfRoute) {
  test(route, async ({ app, page }) => {
    app.allowErrors(/Failed to load resource|ERR_FAILED/);
    await page.addInitScript(recordPopUps);
    await page.clock.install();
    await stop.before?.(app);
    await app.open(stop);
    const destination = await routeOf(app, stop);
    await restLong(app);

    const unanswered = new Set<string>();
    let isOffline = true;
    await page.route('**', (exchange, request) => {
      const { pathname } = new URL(request.url());
      if (request.resourceType() !== 'fetch') return exchange.continue();
      if (!isOffline) unanswered.delete(pathname);
      else unanswered.add(pathname);
      return isOffline ? exchange.abort() : exchange.continue();
    });
    await app.enter(destination);
    await app.settle();
    await waitForTries(app, 1);
    const routes = await app.routeNames();
    await popUps(app);

    await waitForTries(app, 3);
    expect
      .soft(await popUps(app), `messages about requests that were repeated: ${[...unanswered].join(' ')}`)
      .toEqual([]);
    expect.soft(await app.routeNames(), 'screens that have opened by themselves').toEqual(routes);

    isOffline = false;
    await waitForTries(app, 2);
    const missing = [...unanswered].filter(
      (pathname) => !NOT_REPEATED[route]?.some(({ path }) => pathname.endsWith(path)),
    );
    expect.soft(missing, 'requests that are not repeated').toEqual([]);
    await expect(app.button('重新加载'), 'a failure that stays').toHaveCount(0);
  });
}
