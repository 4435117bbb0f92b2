// After each action that must not be done twice, goes back and presses the button that would repeat it.
import { cashierApi } from '#/core/api/newpay/cashier';
import { STEPS } from '#/e2e/soak/flows/flows';
import { reachesGoal, timesDone } from '#/e2e/soak/flows/retry';
import type { Step } from '#/e2e/soak/flows/step';
import { approach, attempt, press, pressIfOffered, rest } from '#/e2e/soak/flows/walk';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';

/** How many steps `paying` adds, after each step with a `correction`. */
const PAYING_STEPS = 2;

/** Goes back until the `startsOver` button shows, and returns it. Returns `undefined` if no earlier screen has it. */
async function goBackTo(app: App, { startsOver }: Step) {
  while ((await app.routes()).length > 1) {
    await app.back();
    await rest(app);
    const button = startsOver?.(app);
    if (await button?.isVisible()) return button;
  }
  return undefined;
}

/** The button that leads from a form to the order that it has already made. */
const orderLink = (app: App) => inDialog(app, '查看订单');

for (const step of STEPS.filter(({ startsOver }) => startsOver)) {
  test(step.name, async ({ app }) => {
    await approach(app, step);
    await press(app, step);
    expect(await reachesGoal(app, step), 'the action succeeds').toBe(true);

    const button = await goBackTo(app, step);
    if (button) await pressIfOffered(button);
    await rest(app);
    expect(await timesDone(app, step), 'the action is done once').toBe(1);

    if (await orderLink(app).isVisible()) await orderLink(app).click();
    else if (!step.correction) return;
    expect(await reachesGoal(app, step), 'what has been done is shown').toBe(true);
  });
}

for (const step of STEPS.filter(({ correction }) => correction)) {
  test(`${step.name}, and correct it`, async ({ app }) => {
    await approach(app, step);
    await press(app, step);
    expect(await reachesGoal(app, step), 'the action succeeds').toBe(true);

    await goBackTo(app, step);
    await step.correction?.change(app);
    await rest(app);
    await step.startsOver?.(app).click();
    await rest(app);
    // The first order has reserved the goods, so the form asks whether to cancel it and order again.
    await pressIfOffered(inDialog(app, '取消并重新下单'));
    expect(await reachesGoal(app, step), 'the correction succeeds').toBe(true);
    await expect(
      app.text(`¥ ${step.correction?.due}`),
      'the cashier asks for the corrected amount',
    ).toBeVisible();

    const next = STEPS.indexOf(step) + 1;
    for (const payingStep of STEPS.slice(next, next + PAYING_STEPS)) {
      await attempt(app, payingStep);
      await rest(app);
    }
    expect(await timesDone(app, { ...step, action: cashierApi.submit }), 'one payment is made').toBe(1);
  });
}
