import type { Locator } from '@playwright/test';
import type { Leg } from '#/e2e/soak/road/leg';
import { attempt, rest } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';

/** Enough for the slowest screen that moves on by itself, the pay result. */
const RESTS = 4;

export async function timesDone(app: App, { deed }: Leg) {
  return deed ? (await app.calls(deed)).filter(({ code }) => code === 0).length : 0;
}

/** Whether the goal shows, given time. */
export async function getsThrough(app: App, leg: Leg) {
  for (let rests = 0; rests < RESTS; rests += 1) {
    await rest(app);
    if (await leg.goal(app).isVisible()) return true;
  }
  return false;
}

/** Out of a dialog, and then out of its screen. */
async function goBackTo(app: App, control: Locator) {
  for (let presses = 0; presses < 2 && (await control.isHidden()); presses += 1) {
    await app.back();
    await app.settle();
  }
}

/** What a user does when a leg has not got through: the first of these that the screen offers. */
async function tryAgain(app: App, leg: Leg) {
  const reload = app.button('重新加载').first();
  if (await reload.isVisible()) return reload.click();
  if (leg.detour && (await timesDone(app, leg)) > 0) return leg.detour(app);
  if ('control' in leg.press) await goBackTo(app, leg.press.control(app));
  return attempt(app, leg);
}

/** Whether a user who does not give up gets through. */
export async function insist(app: App, leg: Leg) {
  await tryAgain(app, leg);
  // After a charge without an answer the first press only asks what became of it.
  if (leg.startsOver && !(await getsThrough(app, leg))) await tryAgain(app, leg);
  return getsThrough(app, leg);
}
