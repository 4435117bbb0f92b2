// The tour again, once for each way in which the services' answers can be hostile.
import { stripVTControlCharacters } from 'node:util';
import { distortAnswers } from '#/e2e/soak/hostile/distort';
import { crashReports, leakedBlanks, pushedOffScreen } from '#/e2e/soak/hostile/inspect';
import { ALARM, MODES, type Mode, PLANTED, poisoned, SEAM } from '#/e2e/soak/hostile/modes';
import { type Answer, declaredAnswers } from '#/e2e/soak/hostile/shapes';
import type { App } from '#/e2e/support/app';
import { test as base, expect } from '#/e2e/support/fixtures';
import { areas, expectDrawn, reach, titleOf } from '#/e2e/tour/itinerary';
import type { Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const test = base.extend<object, { answers: Answer[] }>({
  answers: [({ browserName: _ }, use) => use(declaredAnswers()), { scope: 'worker' }],
});

const softly = expect.configure({ soft: true });

const drawnAtOnce = new Set(
  areas.flatMap(({ stops }) => stops.filter(({ steps }) => !steps).map(({ route }) => route)),
);

/** Every route has a stop, and every mode keeps one of each. */
const stopsIn = ({ skipsSteps }: Mode, stops: Stop[]) =>
  stops.filter(({ route, steps }) => !(steps && skipsSteps && drawnAtOnce.has(route)));

for (const [name, mode] of Object.entries(MODES)) {
  for (const { area, stops } of areas) {
    for (const stop of stopsIn(mode, stops)) {
      test(`${name}: ${area}: ${titleOf(stop)}`, async ({ app, page, answers }) => {
        const expectUnharmed = watchForHarm(app);
        await distortAnswers(page, answers, mode);
        const obstacle = await visit(seeingPastSeams(app), stop);
        await expectUnharmed();
        // The screen that it stopped at has passed, but not the one that it was bound for.
        test.skip(obstacle !== undefined, obstacle);
      });
    }
  }
}

test('markup and length: a message that arrives over the hub', async ({ app }) => {
  const expectUnharmed = watchForHarm(app);
  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid));
  await app.settle();
  await app.act('say-in-order-chat', { order: ORDERS.paid, text: poisoned('看这里') });
  await expect(app.text(/^看这里/)).toBeVisible();
  await app.settle();
  await expectUnharmed();

  await app.navigate('RobotChat', { goodsNum: GOODS.merchantAccount });
  await expect(app.text('结束会话')).toBeVisible();
  await app.act('answer-as-service', { text: poisoned('请看') });
  await expect(app.text(/^请看/)).toBeVisible();
  await app.settle();
  await expectUnharmed();
});

/** Starts to listen for the planted scripts, and gives the check of what is then in front. */
function watchForHarm(app: App) {
  const printed: string[] = [];
  app.page.context().on('console', (message) => printed.push(message.text()));
  // Hostile addresses lead nowhere, and the browser says so.
  app.allowErrors(/Failed to load resource/);

  return async function expectUnharmed() {
    await expectDrawn(app);
    expect(printed, 'a script ran').not.toContain(ALARM);
    for (const frame of app.page.frames()) {
      expect(await frame.locator(`.${PLANTED}`).count(), 'markup came alive').toBe(0);
    }
    softly(await leakedBlanks(app), 'missing values that show').toEqual([]);
    // A banner may be on its way in.
    await softly.poll(() => pushedOffScreen(app), 'pushed off the screen').toEqual([]);
    expect(await crashReports(app), 'crash reports').toEqual([]);
  };
}

/**
 * Goes as far as the answers allow, and tells what stopped it, if anything did: a button that an optional
 * field offers is rightly gone without it.
 */
async function visit(app: App, stop: Stop) {
  await stop.before?.(app);
  await app.open(stop);
  return reach(app, stop).then(
    () => undefined,
    (error: Error) => stripVTControlCharacters(error.message).replace(/\s+/g, ' ').slice(0, 160),
  );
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
