// After each deed that must not be done twice the user goes back, and presses the button that lies there.
import { cashierApi } from '#/core/api/newpay/cashier';
import type { Leg } from '#/e2e/soak/road/leg';
import { LEGS } from '#/e2e/soak/road/legs';
import { getsThrough, timesDone } from '#/e2e/soak/road/retry';
import { approach, attempt, press, pressIfOffered, rest } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';

/** Those of `paying`, which follow each bill. */
const PAYING_LEGS = 2;

/** Goes back until the button shows, unless no screen behind the deed has it. */
async function goBackTo(app: App, { startsOver }: Leg) {
  while ((await app.routes()).length > 1) {
    await app.back();
    await rest(app);
    const button = startsOver?.(app);
    if (await button?.isVisible()) return button;
  }
  return undefined;
}

/** What leads a user who comes back to the form to what it has made. */
const offerOfDone = (app: App) => inDialog(app, '查看订单');

for (const leg of LEGS.filter(({ startsOver }) => startsOver)) {
  test(leg.name, async ({ app }) => {
    await approach(app, leg);
    await press(app, leg);
    expect(await getsThrough(app, leg), 'the deed gets through').toBe(true);

    const button = await goBackTo(app, leg);
    if (button) await pressIfOffered(button);
    await rest(app);
    expect(await timesDone(app, leg), 'the deed is done once').toBe(1);

    if (await offerOfDone(app).isVisible()) await offerOfDone(app).click();
    else if (!leg.correction) return;
    expect(await getsThrough(app, leg), 'what has been done is shown').toBe(true);
  });
}

for (const leg of LEGS.filter(({ correction }) => correction)) {
  test(`${leg.name}, and correct it`, async ({ app }) => {
    await approach(app, leg);
    await press(app, leg);
    expect(await getsThrough(app, leg), 'the deed gets through').toBe(true);

    await goBackTo(app, leg);
    await leg.correction?.change(app);
    await rest(app);
    await leg.startsOver?.(app).click();
    await rest(app);
    // An order holds its goods, so a corrected one asks to take its place.
    await pressIfOffered(inDialog(app, '取消并重新下单'));
    expect(await getsThrough(app, leg), 'the correction gets through').toBe(true);
    await expect(
      app.text(`¥ ${leg.correction?.due}`),
      'the cashier asks for what was chosen last',
    ).toBeVisible();

    const next = LEGS.indexOf(leg) + 1;
    for (const payingLeg of LEGS.slice(next, next + PAYING_LEGS)) {
      await attempt(app, payingLeg);
      await rest(app);
    }
    expect(await timesDone(app, { ...leg, deed: cashierApi.submit }), 'one payment is made').toBe(1);
  });
}
