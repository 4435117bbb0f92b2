import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, type Locator } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import type { OpenRoute } from '#/testing/routes';

const HEADER_HEIGHT = 64;
const TABS = ['Home', 'Buy', 'EmptySell', 'Message', 'Mine'];

export const areas = readdirSync(join(__dirname, 'stops')).map((file) => ({
  area: basename(file, '.ts'),
  stops: require(`./stops/${file}`).stops as Stop[],
}));

const plainFirst = areas
  .flatMap(({ stops }) => stops)
  .toSorted((one, other) => Number(Boolean(one.steps)) - Number(Boolean(other.steps)));

/** One stop for each route: one without steps, if it has any. */
export const stopOfRoute = new Map<string, Stop>(plainFirst.toReversed().map((stop) => [stop.route, stop]));

export const titleOf = ({ route, variant }: Stop) => (variant ? `${route}-${variant}` : route);

/** Takes the open app to the stop's screen, and through its steps. */
export async function reach(app: App, stop: Stop) {
  await app.enter(await routeOf(app, stop));
  await app.settle();

  if (stop.steps) {
    await stop.steps(app);
    await app.settle();
  } else if (!TABS.includes(stop.route)) {
    await app.expectRoute(stop.route);
  }
}

/** The route of a stop, with its parameters. The app must be open, since the parameters may come from it. */
export const routeOf = async (app: App, { route, params }: Stop): Promise<OpenRoute> => ({
  name: route,
  params: typeof params === 'function' ? await params(app) : params,
});

/** What must hold at every stop, whatever the services have answered. */
export async function expectDrawn(app: App) {
  await expect(app.text('页面出错了'), 'the screen threw').toHaveCount(0);
  await expect.poll(() => hasContent(app), 'the page is blank').toBe(true);
}

/** Whether anything but a spinner is drawn between the header and the tab bar. */
async function hasContent({ inFront, page }: App) {
  const reachesBelowHeader = (drawn: Locator) =>
    inFront(drawn.and(page.locator(':not([role="tab"] *)'))).evaluateAll(
      (all, top) => all.some((each) => each.getBoundingClientRect().bottom > top),
      HEADER_HEIGHT,
    );
  // Looking through all texts takes long, and few screens have nothing else.
  const control = page.locator('img, iframe, video, input, textarea, [role="button"]');
  return (await reachesBelowHeader(control)) || (await reachesBelowHeader(page.getByText(/\S/)));
}
