import type { Locator } from '@playwright/test';
import type { Step } from '#/e2e/soak/flows/step';
import { attempt, rest } from '#/e2e/soak/flows/walk';
import type { App } from '#/e2e/support/app';

/** Enough for the slowest screen that moves on by itself, the pay result. */
const RESTS = 4;

export async function timesDone(app: App, { action }: Step) {
  return action ? (await app.calls(action)).filter(({ code }) => code === 0).length : 0;
}

/** Whether the goal shows, given time. */
export async function reachesGoal(app: App, step: Step) {
  for (let rests = 0; rests < RESTS; rests += 1) {
    await rest(app);
    if (await step.goal(app).isVisible()) return true;
  }
  return false;
}

/** Goes back until the control shows: out of a dialog, and then out of its screen. */
async function goBackTo(app: App, control: Locator) {
  for (let presses = 0; presses < 2 && (await control.isHidden()); presses += 1) {
    await app.back();
    await app.settle();
  }
}

/** Does what a user does after a failed step: reloads, takes the detour, or goes back and repeats the step. */
async function tryAgain(app: App, step: Step) {
  const reload = app.button('重新加载').first();
  if (await reload.isVisible()) return reload.click();
  if (step.detour && (await timesDone(app, step)) > 0) return step.detour(app);
  if ('control' in step.press) await goBackTo(app, step.press.control(app));
  return attempt(app, step);
}

/** Tries again as a user would, and returns whether the goal shows then. */
export async function retryReachesGoal(app: App, step: Step) {
  await tryAgain(app, step);
  // After a lost answer, the first press may only ask what became of the action.
  if (step.startsOver && !(await reachesGoal(app, step))) await tryAgain(app, step);
  return reachesGoal(app, step);
}
