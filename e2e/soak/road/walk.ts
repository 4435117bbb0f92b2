import { expect, type Locator } from '@playwright/test';
import type { Leg } from '#/e2e/soak/road/leg';
import { LEGS } from '#/e2e/soak/road/legs';
import type { App } from '#/e2e/support/app';
import { letThrottlesPass } from '#/e2e/support/ordering';

/** Lets the answers arrive, then the short timers that they start run, then the answers to those arrive. */
export async function rest(app: App) {
  await app.settle();
  await letThrottlesPass(app);
  await app.settle();
}

/** Longer than the timers that a start or a login sets, such as that of the activity report. */
const LONG_REST_MS = 6000;

export async function restLong(app: App) {
  await app.settle();
  await app.page.clock.fastForward(LONG_REST_MS);
  await app.settle();
}

export async function press(app: App, { press }: Leg) {
  await letThrottlesPass(app);
  await ('control' in press ? press.control(app).click() : press.move(app));
}

/** A control that is disabled or gone has passed. */
export const pressIfOffered = (control: Locator, clickCount = 1) =>
  control.click({ clickCount, timeout: 500 }).catch(() => undefined);

export async function attempt(app: App, leg: Leg) {
  await leg.prepare?.(app);
  await press(app, leg);
}

export async function walk(app: App, legs: Leg[]) {
  for (const leg of legs) {
    await attempt(app, leg);
    await expect(leg.goal(app), `the goal of "${leg.name}"`).toBeVisible();
  }
}

/** Opens the app where a road begins. */
export async function setOut(app: App, [first]: Leg[]) {
  await app.page.clock.install();
  await first?.shortcut?.(app);
}

/** Takes the nearest shortcut, walks from there to the leg's start, and prepares its press. */
export async function approach(app: App, leg: Leg) {
  const index = LEGS.indexOf(leg);
  const first = LEGS.findLastIndex(({ shortcut }, each) => shortcut && each <= index);
  await app.page.clock.install();
  await LEGS[first]?.shortcut?.(app);
  await walk(app, LEGS.slice(first, index));
  await leg.prepare?.(app);
  await restLong(app);
}
