// Runs before the soak: takes each step without a fault, to find the requests that requests.spec.ts will fail.
import { STEPS } from '#/e2e/soak/flows/flows';
import { requestsOf, saveSurvey } from '#/e2e/soak/flows/survey';
import { approach, press, restLong } from '#/e2e/soak/flows/walk';
import { expect, test } from '#/e2e/support/fixtures';

for (const step of STEPS) {
  test(step.name, async ({ app }) => {
    await approach(app, step);
    await expect
      .soft(step.goal(app), 'a goal that shows before the press proves nothing')
      .toBeHidden({ timeout: 500 });
    const earlier = (await requestsOf(app)).length;
    await press(app, step);
    await expect(step.goal(app)).toBeVisible();
    await restLong(app);
    saveSurvey(step, (await requestsOf(app)).slice(earlier));
  });
}
