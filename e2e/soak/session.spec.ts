// Tokens expire and hub connections break in the middle of a flow.

import { FLOWS, stepNamed } from '#/e2e/soak/flows/flows';
import { reachesGoal, retryReachesGoal, timesDone } from '#/e2e/soak/flows/retry';
import { inChat, type Step } from '#/e2e/soak/flows/step';
import { approach, openFlow, press, rest, walk } from '#/e2e/soak/flows/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

type Move = (app: App) => Promise<unknown>;

const cut = (app: App, hub: 'im' | 'push') => app.act<string>('drop-connection', { hub });

/**
 * Each key becomes part of a test title, and each fault is run both against the purchase and
 * against an open chat.
 */
const FAULTS: Record<string, Move> = {
  'the child tokens expire': (app) => app.act('expire-child-tokens'),
  'the main token expires': (app) => app.act('expire-main-token'),
  "the chat's sign expires": (app) => app.act('expire-sign'),
  'the IM hub is cut': (app) => cut(app, 'im'),
  'the push hub is cut': (app) => cut(app, 'push'),
};

async function say(app: App, text: string) {
  await app.field('消息').fill(text);
  await app.button('发送').click();
  await expect(inChat(app, text)).toBeVisible();
}

/** In the order on the screen. The document's order says nothing, since the list recycles its rows. */
const notesShown = (app: App) =>
  inChat(app, /^留言 \d$/).evaluateAll((notes) =>
    notes
      .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
      .map((note) => note.textContent),
  );

/** A chat whose connection has broken stays offline until one of these. */
const WAYS_TO_RECONNECT: Record<string, (app: App) => Promise<string[]>> = {
  'writes on': (app) => say(app, '留言 4').then(() => ['留言 4']),
  // Nothing is written on this way back, so the list of added notes is empty.
  async 'comes back to the app'(app) {
    await app.setAppState('background');
    await app.setAppState('active');
    return [];
  },
};

const { purchase, ...otherFlows } = FLOWS;
/**
 * The purchase is split just after the login: if "log in" stood at index 2, `toLogin` would hold
 * steps 0 to 2 and `afterLogin` would start at 3. The faults concern a session, so they begin only
 * once there is one.
 */
const toLogin = purchase.slice(0, purchase.indexOf(stepNamed('log in')) + 1);
const afterLogin = purchase.slice(toLogin.length);

async function walkThrough(app: App, steps: Step[], fault: Move) {
  for (const step of steps) {
    await step.prepare?.(app);
    // Lets the preparation's own requests finish before the fault strikes, so that the press is
    // the first thing to meet it.
    await app.settle();
    await fault(app);
    await press(app, step);
    expect(await reachesGoal(app, step), `"${step.name}" succeeds`).toBe(true);
    // Exactly one success is expected. Zero would mean that the goal showed without the deed, and
    // two that a repeated request did it again.
    if (step.action) expect(await timesDone(app, step)).toBe(1);
  }
}

for (const [name, fault] of Object.entries(FAULTS)) {
  test(`${name} before every press of the purchase`, async ({ app }) => {
    test.slow();
    await app.page.clock.install();
    await walk(app, toLogin);
    await walkThrough(app, afterLogin, fault);
    // Repeated reconnecting could leave several push clients behind, each of which would receive
    // the message. Polling gives the last reconnection time to complete.
    await expect.poll(() => app.act('push'), 'one push client listens').toBe('Connections reached: 1.');
  });

  for (const [how, comeBack] of Object.entries(WAYS_TO_RECONNECT)) {
    test(`${name} in a chat, and the buyer ${how}`, async ({ app }) => {
      const receive = (text: string) => app.act('say-in-order-chat', { order: ORDERS.paid, text });
      await app.open({ account: 'buyer' });
      await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid));
      await app.settle();
      await say(app, '留言 1');
      await receive('留言 2');
      await expect(inChat(app, '留言 2')).toBeVisible();

      await fault(app);
      // This note arrives while the fault is in effect, before the buyer does anything, so the
      // chat has to catch up on it later.
      await receive('留言 3');
      await app.settle();
      const written = await comeBack(app);
      await receive('留言 5');
      await app.settle();
      // Compares the whole list, so a lost note, a doubled one and a wrong order all fail. After
      // writing on, five notes are expected; after merely coming back, four, without 留言 4.
      await expect.poll(() => notesShown(app)).toEqual(['留言 1', '留言 2', '留言 3', ...written, '留言 5']);
    });
  }
}

/** The demo account that the app is logged in with. */
async function accountInUse(app: App) {
  // Calls made without an account are passed over, and the latest one that has an account decides.
  // If there is none, the result is an empty string.
  const { account = '' } = (await app.calls()).findLast((call) => call.account) ?? {};
  return account;
}

const expireSession: Move = async (app) => app.act('expire-main-token', { account: await accountInUse(app) });

for (const [name, flow] of Object.entries(otherFlows)) {
  test(`the main token expires before every press of the flow "${name}"`, async ({ app }) => {
    test.slow();
    await openFlow(app, flow);
    await walkThrough(app, flow, expireSession);
  });

  // The last step with an action is taken, so the session ends as late in the flow as a deed
  // allows.
  const step = flow.findLast(({ action }) => action);
  // Customer service also helps users who have no session.
  if (!step || flow === FLOWS.help) continue;

  test(`the session ends at the last action of the flow "${name}", and the user logs in again`, async ({
    app,
  }) => {
    test.slow();
    await approach(app, step);
    const account = await accountInUse(app);
    // Revoked only after the approach, which itself needs a working session to reach the step.
    await app.act('revoke-session', { account });
    await press(app, step);
    await rest(app);
    // The press must not have done the deed without a session. This also makes the count of 1
    // further down attributable to the retry.
    expect(await timesDone(app, step)).toBe(0);

    const { userName, password } = await app.account(account);
    await logInByPassword(app, userName, password);
    await rest(app);
    expect(await retryReachesGoal(app, step), `"${step.name}" succeeds`).toBe(true);
    expect(await timesDone(app, step)).toBe(1);
  });
}

test('the refresh token is revoked at the confirmation, and the buyer logs in again', async ({ app }) => {
  test.slow();
  const ordering = stepNamed('place the order');
  await approach(app, ordering);
  await app.act('revoke-session');
  await press(app, ordering);
  await rest(app);
  expect(await timesDone(app, ordering)).toBe(0);

  // Goes back to the start and walks the login and everything after it again. The order counts as
  // placed once in total, as the refused confirmation added nothing.
  await app.navigate('Home');
  await walk(app, [stepNamed('log in'), ...afterLogin]);
  expect(await timesDone(app, ordering)).toBe(1);
});
