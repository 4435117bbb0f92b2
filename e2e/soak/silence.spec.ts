// Every screen on a line that has died: it tells the truth once, then asks on without a word, and comes by itself.
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { routeOf, stopOfRoute } from '#/e2e/tour/itinerary';

const TRY_MS = 10_000;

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
    await app.settle();

    const asked = new Set<string>();
    const isService = ({ pathname }: URL) => !pathname.startsWith('/app/');
    await page.route(isService, (request) => {
      asked.add(new URL(request.request().url()).pathname);
      return request.abort();
    });
    await app.enter(destination);
    await app.settle();
    await waitForTries(app, 1);
    const routes = await app.routeNames();
    await heard(app);
    asked.clear();

    await waitForTries(app, 3);
    const spoke = await heard(app);
    expect.soft(spoke, `what spoke by itself, having asked ${[...asked].join(' ')}`).toEqual([]);
    expect.soft(await app.routeNames(), 'what has opened by itself').toEqual(routes);

    await page.unroute(isService);
    await waitForTries(app, 2);
    const came = await page.locator('body').ariaSnapshot();
    await page.reload();
    await app.settle();
    await app.enter(destination);
    await app.settle();
    await waitForTries(app, 1);
    expect(came, 'the screen has come by itself').toEqual(await page.locator('body').ariaSnapshot());
  });
}
