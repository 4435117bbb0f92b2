// Runs before the soak: a clean walk of each leg finds the requests that requests.spec.ts will fail.
import { LEGS } from '#/e2e/soak/road/legs';
import { requestsOf, saveSurvey } from '#/e2e/soak/road/survey';
import { approach, press, restLong } from '#/e2e/soak/road/walk';
import { expect, test } from '#/e2e/support/fixtures';

for (const leg of LEGS) {
  test(leg.name, async ({ app }) => {
    await approach(app, leg);
    await expect
      .soft(leg.goal(app), 'a goal that shows before the press proves nothing')
      .toBeHidden({ timeout: 500 });
    const earlier = (await requestsOf(app)).length;
    await press(app, leg);
    await expect(leg.goal(app)).toBeVisible();
    await restLong(app);
    saveSurvey(leg, (await requestsOf(app)).slice(earlier));
  });
}
