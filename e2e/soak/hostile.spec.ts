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

/** The stops that a mode visits. Every route keeps at least one. */
const stopsIn = ({ skipsSteps }: Mode, stops: Stop[]) =>
  stops.filter(({ route, steps }) => !(steps && skipsSteps && drawnAtOnce.has(route)));

for (const [name, mode] of Object.entries(MODES)) {
  for (const { area, stops } of areas) {
    for (const stop of stopsIn(mode, stops)) {
      test(`${name}: ${area}: ${titleOf(stop)}`, async ({ app, page, answers }) => {
        const expectUnharmed = watchForHarm(app);
        await distortAnswers(page, answers, mode);
        const obstacle = await visit(ignoringAddedText(app), stop);
        await expectUnharmed();
        // The screen where the visit got stuck has passed the checks, but the stop's own was not reached.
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

/** Starts to listen for the planted scripts. Returns the check to run on the screen in front. */
function watchForHarm(app: App) {
  const printed: string[] = [];
  app.page.context().on('console', (message) => printed.push(message.text()));
  // The browser reports that the hostile addresses can't be loaded.
  app.allowErrors(/Failed to load resource/);

  return async function expectUnharmed() {
    await expectDrawn(app);
    expect(printed, 'a script ran').not.toContain(ALARM);
    for (const frame of app.page.frames()) {
      expect(await frame.locator(`.${PLANTED}`).count(), 'markup came alive').toBe(0);
    }
    softly(await leakedBlanks(app), 'missing values that show').toEqual([]);
    // Poll, since a banner may still be sliding in.
    await softly.poll(() => pushedOffScreen(app), 'pushed off the screen').toEqual([]);
    expect(await crashReports(app), 'crash reports').toEqual([]);
  };
}

/**
 * Goes to the stop as far as the answers allow. Returns the error that ended the visit, if any. The error can be right:
 * a button that depends on an optional field is missing without that field.
 */
async function visit(app: App, stop: Stop) {
  await stop.before?.(app);
  await app.open(stop);
  return reach(app, stop).then(
    () => undefined,
    (error: Error) => stripVTControlCharacters(error.message).replace(/\s+/g, ' ').slice(0, 160),
  );
}

/** Lets a stop find things by their original name, although a mode has added text behind it. */
function ignoringAddedText(app: App): App {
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
