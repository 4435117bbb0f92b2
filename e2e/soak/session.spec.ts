// Tokens expire and hubs are cut in mid-road.
import { inChat, type Leg } from '#/e2e/soak/road/leg';
import { legNamed, ROADS } from '#/e2e/soak/road/legs';
import { getsThrough, insist, timesDone } from '#/e2e/soak/road/retry';
import { approach, press, rest, setOut, walk } from '#/e2e/soak/road/walk';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

type Move = (app: App) => Promise<unknown>;

const cut = (app: App, hub: 'im' | 'push') => app.act<string>('drop-connection', { hub });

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

/** From the top down: the list recycles its rows, so the document's order tells nothing. */
const notesShown = (app: App) =>
  inChat(app, /^留言 \d$/).evaluateAll((notes) =>
    notes
      .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
      .map((note) => note.textContent),
  );

/** A chat whose line is cut stays down until one of these. */
const RETURNS: Record<string, (app: App) => Promise<string[]>> = {
  'writes on': (app) => say(app, '留言 4').then(() => ['留言 4']),
  async 'comes back to the app'(app) {
    await app.setAppState('background');
    await app.setAppState('active');
    return [];
  },
};

const { purchase, ...otherRoads } = ROADS;
const toLogin = purchase.slice(0, purchase.indexOf(legNamed('log in')) + 1);
const afterLogin = purchase.slice(toLogin.length);

async function walkThrough(app: App, legs: Leg[], fault: Move) {
  for (const leg of legs) {
    await leg.prepare?.(app);
    await app.settle();
    await fault(app);
    await press(app, leg);
    expect(await getsThrough(app, leg), `"${leg.name}" gets through`).toBe(true);
    if (leg.deed) expect(await timesDone(app, leg)).toBe(1);
  }
}

for (const [name, fault] of Object.entries(FAULTS)) {
  test(`${name} before every press of the road`, async ({ app }) => {
    test.slow();
    await app.page.clock.install();
    await walk(app, toLogin);
    await walkThrough(app, afterLogin, fault);
    await expect.poll(() => app.act('push'), 'one push client listens').toBe('Connections reached: 1.');
  });

  for (const [how, comeBack] of Object.entries(RETURNS)) {
    test(`${name} in a chat, and the buyer ${how}`, async ({ app }) => {
      const hear = (text: string) => app.act('say-in-order-chat', { order: ORDERS.paid, text });
      await app.open({ account: 'buyer' });
      await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid));
      await app.settle();
      await say(app, '留言 1');
      await hear('留言 2');
      await expect(inChat(app, '留言 2')).toBeVisible();

      await fault(app);
      await hear('留言 3');
      await app.settle();
      const written = await comeBack(app);
      await hear('留言 5');
      await app.settle();
      await expect.poll(() => notesShown(app)).toEqual(['留言 1', '留言 2', '留言 3', ...written, '留言 5']);
    });
  }
}

/** The demo account that is on the road. */
async function travellerOf(app: App) {
  const { account = '' } = (await app.calls()).findLast((call) => call.account) ?? {};
  return account;
}

const expireSession: Move = async (app) => app.act('expire-main-token', { account: await travellerOf(app) });

for (const [name, road] of Object.entries(otherRoads)) {
  test(`the main token expires before every press of the road "${name}"`, async ({ app }) => {
    test.slow();
    await setOut(app, road);
    await walkThrough(app, road, expireSession);
  });

  const leg = road.findLast(({ deed }) => deed);
  // Customer service also helps those who have no session.
  if (!leg || road === ROADS.help) continue;

  test(`the session ends at the last deed of the road "${name}", and the user logs in again`, async ({
    app,
  }) => {
    test.slow();
    await approach(app, leg);
    const account = await travellerOf(app);
    await app.act('revoke-session', { account });
    await press(app, leg);
    await rest(app);
    expect(await timesDone(app, leg)).toBe(0);

    const { userName, password } = await app.account(account);
    await logInByPassword(app, userName, password);
    await rest(app);
    expect(await insist(app, leg), `"${leg.name}" gets through`).toBe(true);
    expect(await timesDone(app, leg)).toBe(1);
  });
}

test('the refresh token is revoked at the confirmation, and the buyer logs in again', async ({ app }) => {
  test.slow();
  const ordering = legNamed('place the order');
  await approach(app, ordering);
  await app.act('revoke-session');
  await press(app, ordering);
  await rest(app);
  expect(await timesDone(app, ordering)).toBe(0);

  await app.navigate('Home');
  await walk(app, [legNamed('log in'), ...afterLogin]);
  expect(await timesDone(app, ordering)).toBe(1);
});
