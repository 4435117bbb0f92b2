/*
 * Turns every chosen stop into a test that visits it, takes a picture and checks accessibility.
 * `TOUR_AREAS` narrows the tour by area; without it, one more test makes sure that no route is
 * left out.
 */
import { join } from 'node:path';
import { ROUTE_TABLE } from '#/app/routes/routeTable';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { expectAccessible } from '#/e2e/tour/accessibility';
import { areas, expectDrawn, reach, titleOf } from '#/e2e/tour/itinerary';
import type { Stop } from '#/e2e/tour/stop';
import { TOUR_SHOTS } from '#/scripts/lib/paths';

/** "pay" chooses stops/pay.ts, and also stops/pay-wallet.ts. */
const chosen: string[] = (process.env.TOUR_AREAS ?? '').split(',').filter(Boolean);
/**
 * The dash on both sides keeps whole words together: "pay" matches "pay-wallet-", but would not
 * match "payment-".
 */
const isChosen = (area: string) =>
  chosen.length === 0 || chosen.some((each) => `${area}-`.startsWith(`${each}-`));

if (chosen.length === 0) {
  test('every route has a stop', () => {
    const visited = new Set<string>(areas.flatMap(({ stops }) => stops.map((stop) => stop.route)));
    const routes = Object.values(ROUTE_TABLE).flatMap(Object.keys);
    expect(routes.filter((route) => !visited.has(route))).toEqual([]);
  });
}

for (const { area, stops } of areas.filter(({ area }) => isChosen(area))) {
  for (const stop of stops) {
    const title = titleOf(stop);

    test(`${area}: ${title}`, async ({ app, page }) => {
      // The picture is taken even if the visit fails, and the failure is then thrown on.
      // Accessibility is checked only after a visit that succeeded.
      try {
        await visit(app, stop);
      } finally {
        const path = join(TOUR_SHOTS, String(page.viewportSize()?.width), area, `${title}.png`);
        await page.screenshot({ path });
      }
      await expectAccessible(app);
    });
  }
}

/**
 * `before` comes first because overrides must be set when the screen makes its first requests.
 */
async function visit(app: App, stop: Stop) {
  await stop.before?.(app);
  await app.open(stop);
  await reach(app, stop);
  if (stop.shows) await expect(app.text(stop.shows).first()).toBeVisible();
  await expectDrawn(app);
}
