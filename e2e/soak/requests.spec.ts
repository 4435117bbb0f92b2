// Fails each request of each leg of the road once, in each way.
import type { Leg } from '#/e2e/soak/road/leg';
import { LEGS, ROADS } from '#/e2e/soak/road/legs';
import { getsThrough, insist, timesDone } from '#/e2e/soak/road/retry';
import { requestsOf, surveyOf } from '#/e2e/soak/road/survey';
import { approach, attempt, press, pressIfOffered, rest } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';
import { letThrottlesPass } from '#/e2e/support/ordering';
import type { Reply } from '#/testing/steering';

const REFUSAL = '系统繁忙，请稍后再试';
const LATE_MS = 2500;
/** Longer than any throttle or mask lasts, so that only a lock can stop a second press. */
const IMPATIENCE_MS = 5000;
const PAST_TIME_LIMIT_MS = 31_000;
/** How far the clock is moved on, time after time, for a request that waits for a timer. */
const NUDGES_MS = [0, 0, 1000, 0, 2000, 0, 3000, 0, 0];

interface Way {
  reply: Reply<string>;
  /** What happens while the answer is held back. */
  meanwhile?: (app: App, leg: Leg) => Promise<unknown>;
  /** What the user does who has heard nothing. */
  afterwards?: (app: App, leg: Leg) => Promise<unknown>;
  /** Which requests it is tried on: each where the road first makes it, wherever it does, or only the deeds. */
  on: 'first' | 'every' | 'deeds';
}

async function pressImpatiently(app: App, { press, deed }: Leg) {
  await app.page.clock.fastForward(IMPATIENCE_MS);
  if (deed && 'control' in press) await pressIfOffered(press.control(app), 2);
}

/** Moves the same money again, as far as the screen lets the user. */
async function startOver(app: App, { press, prepare, startsOver }: Leg) {
  if (!startsOver || !('control' in press)) return;
  const control = press.control(app);
  await rest(app);
  // A warning stops nobody.
  await pressIfOffered(inDialog(app, '知道了'));
  if (await control.isHidden()) await pressIfOffered(startsOver(app));
  await rest(app);
  if (await control.isHidden()) return;
  await prepare?.(app);
  await letThrottlesPass(app);
  await pressIfOffered(control);
}

const WAYS: Record<string, Way> = {
  'is refused': { reply: { code: 1, message: REFUSAL }, on: 'first' },
  'is dropped': { reply: { drop: true }, on: 'every' },
  'is answered late': { reply: { delayMs: LATE_MS }, meanwhile: pressImpatiently, on: 'first' },
  'is not answered in JSON': { reply: { raw: '<html><h1>502 Bad Gateway</h1></html>' }, on: 'first' },
  'is done, but answered too late': {
    reply: { delayMs: LATE_MS },
    async meanwhile(app, leg) {
      await app.page.clock.fastForward(PAST_TIME_LIMIT_MS);
      await expect.poll(() => timesDone(app, leg)).toBe(1);
    },
    afterwards: startOver,
    on: 'deeds',
  },
  'is done, but its answer is lost': { reply: { loseAnswer: true }, afterwards: startOver, on: 'deeds' },
};

/** The app is meant to keep a refusal of these to itself. */
const REFUSED_IN_SILENCE = [
  // These leave the screen as it is, for the next press.
  '/order/api/order/usercenter/delivergoods',
  '/order/api/order/canbuyshop',
  '/goods/api/receive/usercenter/easydetail',
  '/newuser/api/memberscardcertapply/usercenter/getcertificatestatus',
  '/thirdbind/api/verify/sendverifycodelimittimes',
  // "No such order" is an answer: the payment's return address opens in place of the chat.
  '/order/api/order/usercenter/getorderinfolite',
];

interface Request {
  path: string;
  /** How many requests to the same path pass first. */
  after: number;
}

/** A path that a leg asks more than once is failed the first time and the second. */
function requestsIn(leg: Leg): Request[] {
  const paths = surveyOf(leg);
  return paths
    .map((path, index) => ({ path, after: paths.slice(0, index).filter((each) => each === path).length }))
    .filter(({ after }) => after < 2);
}

const isDeed = ({ deed }: Leg, { path }: Request) => path === `/${deed?.service}${deed?.path}`.toLowerCase();

const isFirst = (leg: Leg, { path, after }: Request) =>
  after === 0 && leg === LEGS.find((each) => surveyOf(each).includes(path));

/** Presses, and waits until the request that is to fail has gone out. False if it never does. */
async function meetFault(app: App, leg: Leg, { path, after }: Request, reply: Way['reply']) {
  const asked = async () => (await requestsOf(app)).filter((each) => each === path).length;
  const faulty = (await asked()) + after;
  if (after > 0) await app.override(path, { times: after });
  await app.override(path, { ...reply, times: 1 });
  await press(app, leg);

  for (const wait of NUDGES_MS) {
    if (wait) await app.page.clock.fastForward(wait);
    const isMet = await expect
      .poll(asked, { timeout: 1000, intervals: [30] })
      .toBeGreaterThan(faulty)
      .then(
        () => true,
        () => false,
      );
    if (isMet) return true;
  }
  return false;
}

/** A toast is soon gone, so the page itself notes that one has shown. */
function noteToasts() {
  new MutationObserver(() => {
    if (document.querySelector('[role=alert]')?.textContent) Object.assign(globalThis, { hasToasted: true });
  }).observe(document, { childList: true, subtree: true });
}

const isTold = async (app: App) =>
  (await app.page.evaluate('globalThis.hasToasted')) === true ||
  app.button('重新加载').or(app.text(REFUSAL)).first().isVisible();

async function expectAtRest(app: App) {
  await expect(app.inFront(app.page.getByRole('progressbar')), 'a spinner or mask stays').toHaveCount(0);
  await expect(app.role('button').first(), 'the screen is blank').toBeVisible();
}

/** A failure that went unnoticed would stop the next press, so that is made too. */
async function goOn(app: App, leg: Leg) {
  const road = Object.values(ROADS).find((legs) => legs.includes(leg)) ?? [];
  const next = road[road.indexOf(leg) + 1];
  if (!next) return;
  await attempt(app, next);
  if (await getsThrough(app, next)) return;
  expect(await insist(app, next), `going on to "${next.name}" gets through`).toBe(true);
}

async function survive(app: App, leg: Leg, request: Request, { reply, meanwhile, afterwards }: Way) {
  await app.page.addInitScript(noteToasts);
  await approach(app, leg);
  await app.page.evaluate('globalThis.hasToasted = false');
  const isMet = await meetFault(app, leg, request, reply);
  // Whether a path is asked twice can depend on which answer comes first.
  test.skip(!isMet && request.after > 0, 'The request was not made a second time.');
  expect(isMet, 'the request is made').toBe(true);
  await meanwhile?.(app, leg);
  await afterwards?.(app, leg);

  const isThrough = await getsThrough(app, leg);
  await expectAtRest(app);
  if (leg.deed) {
    const done = await timesDone(app, leg);
    expect(done, 'the deed is done at most once').toBeLessThanOrEqual(1);
    if (isThrough) expect(done, 'what shows as done is done').toBe(1);
  }

  if (!isThrough) {
    const mayBeSilent = reply.code !== undefined && REFUSED_IN_SILENCE.includes(request.path);
    if (!mayBeSilent) expect.soft(await isTold(app), 'a failure that stops the user is shown').toBe(true);
    expect(await insist(app, leg), 'trying again gets through').toBe(true);
    if (leg.deed) expect(await timesDone(app, leg), 'what shows as done is done').toBeGreaterThan(0);
  }
  await goOn(app, leg);
  await expectAtRest(app);
}

for (const leg of LEGS) {
  test.describe(leg.name, () => {
    for (const request of requestsIn(leg)) {
      const applies = { every: true, first: isFirst(leg, request), deeds: isDeed(leg, request) };
      for (const [name, way] of Object.entries(WAYS)) {
        if (!applies[way.on]) continue;
        const title = `${request.path}${request.after > 0 ? ', asked again,' : ''} ${name}`;
        test(title, ({ app }) => survive(app, leg, request, way));
      }
    }
  });
}
