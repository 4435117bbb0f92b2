// Opens every screen without a session. A user who leaves the login that the screen opens is not sent there again.
import { rest } from '#/e2e/soak/flows/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { routeOf, stopOfRoute } from '#/e2e/tour/itinerary';
import type { Stop } from '#/e2e/tour/stop';

const isAskedToLogIn = async (app: App) => (await app.routeNames()).includes('Login');

/** Leaves the login, if one has opened by now, and returns whether one had. */
async function leaveLogin(app: App) {
  await rest(app);
  const wasAsked = await isAskedToLogIn(app);
  while (await isAskedToLogIn(app)) {
    await app.back();
    await app.settle();
  }
  return wasAsked;
}

async function comeBack(app: App) {
  await app.setAppState('background');
  await app.setAppState('active');
}

const LOGOUTS: Record<string, (app: App, stop: Stop) => Promise<unknown>> = {
  async 'a visitor'(app, stop) {
    await app.page.evaluate(() => localStorage.clear());
    await app.open({ ...stop, account: undefined });
  },
  'a user who was logged out elsewhere': (app, { account }) => app.act('revoke-session', { account }),
};

for (const [route, stop] of stopOfRoute) {
  if (route === 'Login') continue;
  for (const [who, logOut] of Object.entries(LOGOUTS)) {
    test(`${route}: ${who}`, async ({ app }) => {
      // The browser reports a guarded picture that it was refused.
      app.allowErrors(/Failed to load resource.* 401 /);
      const user = { ...stop, account: stop.account ?? 'buyer' };
      await app.page.clock.install();
      await stop.before?.(app);
      await app.open(user);
      // Some parameters are found on other screens, which only a user can open.
      const destination = await routeOf(app, stop);
      await app.settle();
      await logOut(app, user);

      await app.enter(destination);
      const asked = [await leaveLogin(app)];
      for (let returns = 0; returns < 2; returns++) {
        await comeBack(app);
        asked.push(await leaveLogin(app));
      }
      expect(asked.filter(Boolean).length, 'times that a login has opened').toBeLessThanOrEqual(1);
    });
  }
}
