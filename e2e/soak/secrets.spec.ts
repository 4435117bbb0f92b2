// Takes every flow, and looks for its secrets wherever they must not be. app/secrets.test.tsx searches a phone's plain
// storage, as it runs the phone's own stores.

import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { payPasswordApi } from '#/core/api/newpay/payPassword';
import { NEW_PASSWORDS } from '#/e2e/soak/flows/changes';
import { ID_NUMBER } from '#/e2e/soak/flows/faceChecks';
import { FLOWS, STEPS } from '#/e2e/soak/flows/flows';
import { retryReachesGoal } from '#/e2e/soak/flows/retry';
import type { Step } from '#/e2e/soak/flows/step';
import { requestsOf, surveyOf } from '#/e2e/soak/flows/survey';
import { attempt, openFlow, rest, walk } from '#/e2e/soak/flows/walk';
import { type App, driveApp } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByCode } from '#/e2e/support/login';
import { enterTwice, proveByPhone } from '#/e2e/support/passwords';
import { GAME_PASSWORD } from '#/e2e/support/publishing';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';

/**
 * The purchase has two tests of its own below, a clean walk and one with failures. The remaining
 * flows share one loop.
 */
const { purchase, ...otherFlows } = FLOWS;

/** Hands the test a text that must hold no secret. The test puts this function into the page. */
declare function checkForSecrets(place: string, text: string): void;

/** Runs in the page: tells the test what is written to the history and to the storage. */
function tapPage() {
  // The native method is kept before the prototype is patched. Calling it with `this` lets one
  // patch serve both localStorage and sessionStorage and still store the value.
  const setItem = Storage.prototype.setItem;
  Storage.prototype.setItem = function (key, value) {
    // A browser has no other place for the session's tokens.
    if (!key.includes('Token')) checkForSecrets('storage', `${key}: ${value}`);
    setItem.call(this, key, value);
  };
  for (const method of ['pushState', 'replaceState'] as const) {
    // Bound, because the browser refuses to run these methods when they are detached from
    // `history`.
    const original = history[method].bind(history);
    history[method] = (...entry) => {
      // An entry holds the state object as well as the URL, so route parameters kept only in the
      // state are searched too.
      checkForSecrets('history', JSON.stringify(entry));
      original(...entry);
    };
  }
}

const crashReports = async (app: App) =>
  JSON.stringify([await app.sdk.calls('scriptCrash.'), await app.sdk.calls('nativeCrash.')]);

/**
 * Captures the value of each JSON field whose name ends in Token: `"refreshToken":"abc"` gives
 * `abc`. Empty values do not match, which matters because an empty string is contained in every
 * text and would count as a leak everywhere.
 */
const TOKEN_FIELD = /"\w*Token":"([^"]+)"/g;

/** Starts to record the tokens that the services hand out, and everything written to places where no secret may be. */
async function eavesdrop(app: App) {
  // Call this before the app is opened. The init script only runs in documents loaded afterwards,
  // and tokens handed out earlier would be missed.
  const { page } = app;
  const tokens = new Set<string>();
  const places: Record<string, string[]> = {
    console: [],
    'address bar': [],
    history: [],
    storage: [],
  };

  page.on('response', async (response) => {
    if (response.request().resourceType() !== 'fetch') return;
    // A body can be out of reach, for example when the page has moved on. It then counts as empty
    // and the listener does not throw.
    const body = await response.text().catch(() => '');
    for (const [, token = ''] of body.matchAll(TOKEN_FIELD)) tokens.add(token);
  });
  page.on('console', async (message) => {
    // The message's own text may shorten an object, so the arguments are also read in full. One
    // that can no longer be read becomes an empty string.
    const values = await Promise.all(message.args().map((each) => each.jsonValue().catch(() => '')));
    places.console?.push(message.text(), JSON.stringify(values));
  });
  page.on('pageerror', (error) => places.console?.push(`${error.message} ${error.stack}`));
  // Only the main frame has no parent, so the addresses of embedded frames are left out.
  page.on('framenavigated', (frame) => frame.parentFrame() || places['address bar']?.push(frame.url()));
  await page.exposeFunction('checkForSecrets', (place: string, text: string) => places[place]?.push(text));
  await page.addInitScript(tapPage);

  return async function expectNoLeak() {
    // The secrets are gathered when the check runs, not when the recording starts, so codes sent
    // and tokens issued during the flow are included.
    const { password, payPassword } = await app.account('buyer');
    const codes = (await app.inbox()).map(({ code }) => code);
    const secrets = [password, payPassword, GAME_PASSWORD, ID_NUMBER, ...NEW_PASSWORDS, ...codes, ...tokens];
    // Guards the check itself: if no tokens were picked up, the search for them would pass without
    // proving anything. At least three are required.
    expect(tokens.size, 'the tokens were overheard').toBeGreaterThan(2);

    for (const [place, texts] of Object.entries({ ...places, 'crash reports': [await crashReports(app)] })) {
      // A secret in a URL may be percent-encoded, where `&` reads `%26`, so both spellings are
      // searched.
      const isLeaked = (secret: string) =>
        texts.some((text) => text.includes(secret) || text.includes(encodeURIComponent(secret)));
      expect.soft(secrets.filter(isLeaked), `secrets in the ${place}`).toEqual([]);
    }
  };
}

/** All that a browser has written to the disk. */
const filesIn = (profile: string) =>
  readdirSync(profile, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => readFileSync(join(entry.parentPath, entry.name)));

test('a new pay password leaves no secret behind, not even on the disk', async ({
  app: { origin },
}, info) => {
  const profile = info.outputPath('profile');
  // A persistent context keeps its profile in a known folder, which can be read once the browser
  // has closed.
  const context = await chromium.launchPersistentContext(profile, info.project.use.launchOptions);
  const app = driveApp(await context.newPage(), origin);
  const expectNoLeak = await eavesdrop(app);
  await app.page.clock.install();
  await app.open({ account: 'buyer', os: 'android' });
  await app.navigate('ChooseIdentityVerifyWithPwd', { businessType: 'PayPwd' });
  await proveByPhone(app, 'buyer');
  // Only the first request is dropped. The password is therefore entered twice, once through the
  // failure and once through the success, and either path could have left it somewhere.
  await app.override(payPasswordApi.setNew, { drop: true, times: 1 });
  await enterTwice(app, '新支付密码', 'velmora&888');
  await expect(app.text('请检查您的网络是否已经连接')).toBeVisible();
  await enterTwice(app, '新支付密码', 'velmora&888');
  await expect(app.text('您已成功修改支付密码')).toBeVisible();
  await expectNoLeak();

  // Closing comes first, so that the browser has finished writing its files before they are read.
  await context.close();
  const files = filesIn(profile);
  // An empty or wrong folder would let the next check pass for nothing.
  expect(files.length).toBeGreaterThan(10);
  expect(files.some((file) => file.includes('velmora%26888') || file.includes('velmora&888'))).toBe(false);
});

/** Besides the actions, these requests carry secrets. */
const CARRIERS = ['/Api/Login/GetChildToken', '/Api/Token/Save', '/Api/Login/isLoginByRefreshToken'];

test('the whole purchase leaves no secret behind, and makes no request that the soak does not fail', async ({
  app,
}) => {
  test.slow();
  const expectNoLeak = await eavesdrop(app);
  await app.page.clock.install();
  await walk(app, purchase);
  await rest(app);
  await expectNoLeak();

  const surveyed = new Set(STEPS.flatMap(surveyOf));
  // A path that shows up here but in no step's survey is a request that the soak would never fail.
  // An empty list means that the surveys cover this walk.
  expect((await requestsOf(app)).filter((path) => !surveyed.has(path))).toEqual([]);
});

test('a login by code leaves no secret behind', async ({ app }) => {
  const expectNoLeak = await eavesdrop(app);
  const { phone } = await app.account('buyer');
  await app.open({ os: 'android' });
  await app.navigate('Login', { isShowCode: true });
  await logInByCode(app, phone);
  await app.expectRoute('Tabbar');
  await app.settle();
  await expectNoLeak();
});

/**
 * One failure gives no answer at all, the other gives an answer that is not JSON. The key of each
 * also goes into a test's title.
 */
const FAILURES = { dropped: { drop: true }, garbled: { raw: '<html>' } };
/** Takes a step whose action fails the first time. */
async function walkAfterFailure(app: App, step: Step, failure: object) {
  // Without an action there is no request to fail, so the step is simply walked.
  if (!step.action) return walk(app, [step]);
  // The override is spent after one request, which leaves the retry below to reach the real
  // service.
  await app.override(step.action, { ...failure, times: 1 });
  await attempt(app, step);
  await rest(app);
  expect(await retryReachesGoal(app, step), `"${step.name}" succeeds`).toBe(true);
}

for (const [name, flow] of Object.entries(otherFlows)) {
  test(`the flow "${name}" leaves no secret behind, nor do its failures`, async ({ app }) => {
    test.slow();
    const expectNoLeak = await eavesdrop(app);
    await openFlow(app, flow);
    for (const step of flow) await walkAfterFailure(app, step, FAILURES.dropped);
    await rest(app);
    await expectNoLeak();
  });
}

for (const [way, reply] of Object.entries(FAILURES)) {
  test(`requests that carry secrets are ${way}, and their reports hold none`, async ({ app }) => {
    test.slow();
    const expectNoLeak = await eavesdrop(app);
    await app.page.clock.install();
    // Android starts the crash reporter at every launch.
    await app.open({ os: 'android' });
    // The app has already been opened above, as Android, so the walk begins with the second step.
    for (const step of purchase.slice(1)) await walkAfterFailure(app, step, reply);
    for (const path of CARRIERS) {
      // These overrides are in place before the main token expires, so that the requests which
      // renew the session run into them.
      await app.override(path, { ...reply, times: 1 });
    }
    await app.act('expire-main-token');
    await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
    await rest(app);
    await app.navigate('BuyerOrderDetial', { orderId: ORDERS.paid });
    await rest(app);
    // Proves that a failed token request was in fact reported. Without such a report, finding no
    // secret in the reports would mean little.
    expect(await crashReports(app)).toContain('/Api/Login/GetChildToken');
    await expectNoLeak();
  });
}
