// After each deed that must not be done twice the user goes back, and presses the button that lies there.
import type { Leg } from '#/e2e/soak/road/leg';
import { LEGS } from '#/e2e/soak/road/legs';
import { getsThrough, timesDone } from '#/e2e/soak/road/retry';
import { approach, press, pressIfOffered, rest } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';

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
const offerOfDone = (app: App) => app.role('dialog').getByRole('button', { name: /^(去支付|查看订单)$/ });

for (const leg of LEGS.filter(({ startsOver }) => startsOver)) {
  test(leg.name, async ({ app }) => {
    await approach(app, leg);
    await press(app, leg);
    expect(await getsThrough(app, leg), 'the deed gets through').toBe(true);

    const button = await goBackTo(app, leg);
    if (button) await pressIfOffered(button);
    await rest(app);
    expect(await timesDone(app, leg), 'the deed is done once').toBe(1);

    if (await offerOfDone(app).isHidden()) return;
    await offerOfDone(app).click();
    expect(await getsThrough(app, leg), 'what has been done is shown').toBe(true);
  });
}
