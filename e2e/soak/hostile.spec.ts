// The tour again, once for each way in which the services' answers can be hostile.
import { join } from 'node:path';
import { distortAnswers } from '#/e2e/soak/hostile/distort';
import { crashReports, leakedBlanks, pushedOffScreen } from '#/e2e/soak/hostile/inspect';
import { ALARM, MODES, PLANTED, SEAM } from '#/e2e/soak/hostile/modes';
import { type Answer, declaredAnswers } from '#/e2e/soak/hostile/shapes';
import type { App } from '#/e2e/support/app';
import { test as base, expect } from '#/e2e/support/fixtures';
import { areas, expectDrawn, titleOf } from '#/e2e/tour/itinerary';
import type { Stop } from '#/e2e/tour/stop';
import { cachePath } from '#/scripts/lib/paths';

/** A step may look for something that the mode has taken away, and should not look for long. */
const STEP_PATIENCE_MS = 4000;
const LONG_TEXT_SHOTS = cachePath('long-texts');

const test = base.extend<object, { answers: Answer[] }>({
  answers: [({ browserName: _ }, use) => use(declaredAnswers()), { scope: 'worker' }],
});

for (const [name, mode] of Object.entries(MODES)) {
  for (const { area, stops } of areas) {
    for (const stop of stops.filter(({ steps }) => !(steps && mode.skipsSteps))) {
      test(`${name}: ${area}: ${titleOf(stop)}`, async ({ app, page, answers }) => {
        const printed: string[] = [];
        page.context().on('console', (message) => printed.push(message.text()));
        // Hostile addresses lead nowhere, and the browser says so.
        app.allowErrors(/Failed to load resource/);
        await distortAnswers(page, answers, mode);

        await visit(seeingPastSeams(app), stop);
        if (name === 'long')
          await page.screenshot({ path: join(LONG_TEXT_SHOTS, area, `${titleOf(stop)}.png`) });

        await expectDrawn(app);
        expect(printed, 'a script ran').not.toContain(ALARM);
        for (const frame of page.frames()) {
          expect(await frame.locator(`.${PLANTED}`).count(), 'markup came alive').toBe(0);
        }
        expect.soft(await leakedBlanks(app), 'missing values that show').toEqual([]);
        expect.soft(await pushedOffScreen(app), 'pushed off the screen').toEqual([]);
        expect(await crashReports(app), 'crash reports').toEqual([]);
      });
    }
  }
}

/** Goes as far as the answers allow: a button that an optional field offers is rightly gone without it. */
async function visit(app: App, stop: Stop) {
  await stop.before?.(app);
  await app.open(stop);
  try {
    const params = typeof stop.params === 'function' ? await stop.params(app) : stop.params;
    await app.navigate(stop.route, params as never);
    await app.settle();
    if (!stop.steps) return;
    app.page.setDefaultTimeout(STEP_PATIENCE_MS);
    await stop.steps(app);
  } catch (error) {
    test.info().annotations.push({ type: 'cut short', description: String(error) });
  }
  app.page.setDefaultTimeout(0);
  await app.settle();
}

/** Finds a thing by the name that it had before a mode added to it. */
function seeingPastSeams(app: App): App {
  const loosen = <Name>(name: Name) =>
    typeof name === 'string'
      ? new RegExp(`^${name.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')}($|${SEAM})`)
      : name;
  return {
    ...app,
    role: (kind, name) => app.role(kind, loosen(name)),
    button: (name) => app.button(loosen(name)),
    tab: (name) => app.tab(loosen(name)),
    text: (name) => app.text(loosen(name)),
    label: (name) => app.label(loosen(name)),
    field: (name) => app.field(loosen(name)),
  };
}
