// Fails each request of each step of the flows once, in each of the ways in `FAILURES`.

import { FLOWS, STEPS } from '#/e2e/soak/flows/flows';
import { reachesGoal, retryReachesGoal, timesDone } from '#/e2e/soak/flows/retry';
import type { Step } from '#/e2e/soak/flows/step';
import { requestsOf, surveyOf } from '#/e2e/soak/flows/survey';
import { approach, attempt, press, pressIfOffered, rest } from '#/e2e/soak/flows/walk';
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
/** How far to move the clock on, step by step, until a request that waits for a timer goes out. */
const NUDGES_MS = [0, 0, 1000, 0, 2000, 0, 3000, 0, 0];

interface Failure {
  reply: Reply<string>;
  /** What happens while the answer is held back. */
  meanwhile?: (app: App, step: Step) => Promise<unknown>;
  /** What a user does who got no answer. */
  afterwards?: (app: App, step: Step) => Promise<unknown>;
  /** Which requests fail so: each path in the first step that requests it, every request, or only the actions. */
  on: 'first' | 'every' | 'actions';
}

async function pressImpatiently(app: App, { press, action }: Step) {
  await app.page.clock.fastForward(IMPATIENCE_MS);
  if (action && 'control' in press) await pressIfOffered(press.control(app), 2);
}

/** Tries to do the same action again, as far as the screen lets the user. */
async function startOver(app: App, { press, prepare, startsOver }: Step) {
  if (!startsOver || !('control' in press)) return;
  const control = press.control(app);
  await rest(app);
  // Close a warning and go on, as a user would.
  await pressIfOffered(inDialog(app, '知道了'));
  if (await control.isHidden()) await pressIfOffered(startsOver(app));
  await rest(app);
  if (await control.isHidden()) return;
  await prepare?.(app);
  await letThrottlesPass(app);
  await pressIfOffered(control);
}

const FAILURES: Record<string, Failure> = {
  'is refused': { reply: { code: 1, message: REFUSAL }, on: 'first' },
  'is dropped': { reply: { drop: true }, on: 'every' },
  'is answered late': { reply: { delayMs: LATE_MS }, meanwhile: pressImpatiently, on: 'first' },
  'is not answered in JSON': { reply: { raw: '<html><h1>502 Bad Gateway</h1></html>' }, on: 'first' },
  'is done, but answered too late': {
    reply: { delayMs: LATE_MS },
    async meanwhile(app, step) {
      await app.page.clock.fastForward(PAST_TIME_LIMIT_MS);
      await expect.poll(() => timesDone(app, step)).toBe(1);
    },
    afterwards: startOver,
    on: 'actions',
  },
  'is done, but its answer is lost': { reply: { loseAnswer: true }, afterwards: startOver, on: 'actions' },
};

/** The app rightly shows no message when one of these is refused. */
const REFUSED_WITHOUT_MESSAGE = [
  // The screen stays as it is, and the user can press again.
  '/order/api/order/usercenter/delivergoods',
  '/order/api/order/canbuyshop',
  '/goods/api/receive/usercenter/easydetail',
  '/newuser/api/memberscardcertapply/usercenter/getcertificatestatus',
  '/thirdbind/api/verify/sendverifycodelimittimes',
  // A refusal means "no such order": the payment's return address then opens instead of the chat.
  '/order/api/order/usercenter/getorderinfolite',
];

interface Request {
  path: string;
  /** How many requests to the same path pass first. */
  after: number;
}

/** The requests of a step that are to fail: of several to the same path, the first two. */
function requestsIn(step: Step): Request[] {
  const paths = surveyOf(step);
  return paths
    .map((path, index) => ({ path, after: paths.slice(0, index).filter((each) => each === path).length }))
    .filter(({ after }) => after < 2);
}

const isAction = ({ action }: Step, { path }: Request) =>
  path === `/${action?.service}${action?.path}`.toLowerCase();

const isFirst = (step: Step, { path, after }: Request) =>
  after === 0 && step === STEPS.find((each) => surveyOf(each).includes(path));

/** Presses, and waits until the request that is to fail has gone out. False if it never does. */
async function triggerFailure(app: App, step: Step, { path, after }: Request, reply: Failure['reply']) {
  const countRequests = async () => (await requestsOf(app)).filter((each) => each === path).length;
  const earlier = (await countRequests()) + after;
  if (after > 0) await app.override(path, { times: after });
  await app.override(path, { ...reply, times: 1 });
  await press(app, step);

  for (const wait of NUDGES_MS) {
    if (wait) await app.page.clock.fastForward(wait);
    const isTriggered = await expect
      .poll(countRequests, { timeout: 1000, intervals: [30] })
      .toBeGreaterThan(earlier)
      .then(
        () => true,
        () => false,
      );
    if (isTriggered) return true;
  }
  return false;
}

/** Runs in the page: records that a toast has shown, since it is soon gone. */
function recordToasts() {
  new MutationObserver(() => {
    if (document.querySelector('[role=alert]')?.textContent) Object.assign(globalThis, { hasToasted: true });
  }).observe(document, { childList: true, subtree: true });
}

const isFailureShown = async (app: App) =>
  (await app.page.evaluate('globalThis.hasToasted')) === true ||
  app.button('重新加载').or(app.text(REFUSAL)).first().isVisible();

async function expectAtRest(app: App) {
  await expect(app.inFront(app.page.getByRole('progressbar')), 'a spinner or mask stays').toHaveCount(0);
  await expect(app.role('button').first(), 'the screen is blank').toBeVisible();
}

/** Takes the flow's next step too, which would fail after a failure that went unnoticed. */
async function goOn(app: App, step: Step) {
  const flow = Object.values(FLOWS).find((steps) => steps.includes(step)) ?? [];
  const next = flow[flow.indexOf(step) + 1];
  if (!next) return;
  await attempt(app, next);
  if (await reachesGoal(app, next)) return;
  expect(await retryReachesGoal(app, next), `the next step, "${next.name}", succeeds`).toBe(true);
}

async function survive(app: App, step: Step, request: Request, { reply, meanwhile, afterwards }: Failure) {
  await app.page.addInitScript(recordToasts);
  await approach(app, step);
  await app.page.evaluate('globalThis.hasToasted = false');
  const isTriggered = await triggerFailure(app, step, request, reply);
  // Whether a path is requested twice can depend on which answer comes first.
  test.skip(!isTriggered && request.after > 0, 'The request was not made a second time.');
  expect(isTriggered, 'the request is made').toBe(true);
  await meanwhile?.(app, step);
  await afterwards?.(app, step);

  const hasSucceeded = await reachesGoal(app, step);
  await expectAtRest(app);
  if (step.action) {
    const done = await timesDone(app, step);
    expect(done, 'the action is done at most once').toBeLessThanOrEqual(1);
    if (hasSucceeded) expect(done, 'what shows as done is done').toBe(1);
  }

  if (!hasSucceeded) {
    const mayBeSilent = reply.code !== undefined && REFUSED_WITHOUT_MESSAGE.includes(request.path);
    if (!mayBeSilent)
      expect.soft(await isFailureShown(app), 'a failure that stops the user is shown').toBe(true);
    expect(await retryReachesGoal(app, step), 'trying again succeeds').toBe(true);
    if (step.action) expect(await timesDone(app, step), 'what shows as done is done').toBeGreaterThan(0);
  }
  await goOn(app, step);
  await expectAtRest(app);
}

for (const step of STEPS) {
  test.describe(step.name, () => {
    for (const request of requestsIn(step)) {
      const applies = { every: true, first: isFirst(step, request), actions: isAction(step, request) };
      for (const [name, failure] of Object.entries(FAILURES)) {
        if (!applies[failure.on]) continue;
        const title = `${request.path}${request.after > 0 ? ', repeated,' : ''} ${name}`;
        test(title, ({ app }) => survive(app, step, request, failure));
      }
    }
  });
}
