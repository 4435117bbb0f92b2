import { expect, type Locator } from '@playwright/test';
import { STEPS } from '#/e2e/soak/flows/flows';
import type { Step } from '#/e2e/soak/flows/step';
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

export async function press(app: App, { press }: Step) {
  await letThrottlesPass(app);
  await ('control' in press ? press.control(app).click() : press.move(app));
}

/** Presses a control, unless it is disabled or gone. */
export const pressIfOffered = (control: Locator, clickCount = 1) =>
  control.click({ clickCount, timeout: 500 }).catch(() => undefined);

export async function attempt(app: App, step: Step) {
  await step.prepare?.(app);
  await press(app, step);
}

export async function walk(app: App, steps: Step[]) {
  for (const step of steps) {
    await attempt(app, step);
    await expect(step.goal(app), `the goal of "${step.name}"`).toBeVisible();
  }
}

/** Opens the app where a flow begins. */
export async function openFlow(app: App, [first]: Step[]) {
  await app.page.clock.install();
  await first?.shortcut?.(app);
}

/** Takes the nearest shortcut, walks from there to the step's start, and prepares its press. */
export async function approach(app: App, step: Step) {
  const index = STEPS.indexOf(step);
  const first = STEPS.findLastIndex(({ shortcut }, each) => shortcut && each <= index);
  await app.page.clock.install();
  await STEPS[first]?.shortcut?.(app);
  await walk(app, STEPS.slice(first, index));
  await step.prepare?.(app);
  await restLong(app);
}
