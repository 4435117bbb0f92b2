/*
 * Follows the app's frame through its life: consent and start-up, login and push connection, the
 * sell tab, renewal of sessions, uploads and going back. The tests read three records of what
 * happened, namely the service's log of calls, the page's log of SDK calls and localStorage. They
 * act on the sandbox, for instance by expiring a token or sending a push, and then compare those
 * records with what the screen shows. Counts include earlier calls unless a slice cuts them off,
 * so the order of steps matters.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ResultCode } from '#/core/api/envelope';
import { conversationsApi } from '#/core/api/imservice/conversations';
import { sessionApi } from '#/core/api/login/session';
import { channelApi } from '#/core/api/report/channel';
import { uploadApi } from '#/core/api/upload/upload';
import { pushDevicesApi } from '#/core/api/velpush/devices';
import type { BusinessUnreadCount } from '#/core/api/velpush/hub';
import { UserUnreadUnmKey } from '#/core/constants/storageKeys';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { fileOf } from '#/e2e/support/pictures';
import { digitsPicture } from '#/sandbox/art/digits';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { ROOT } from '#/scripts/lib/paths';
import { orderChatParams } from '#/testing/orderChat';

const NETWORK_TOAST = '请检查您的网络是否已经连接';

/**
 * Gives null for a key that is not stored, which the tests use to tell a removed list from an
 * empty one.
 */
const stored = (app: App, key: string) => app.page.evaluate((name) => localStorage.getItem(name), key);
const storedTokens = (app: App) =>
  app.page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('Token')));

/** The sandbox's clip, filled up with an MP4 box of the kind that players skip. */
function clipOfSize(bytes: number) {
  const clip = readFileSync(join(ROOT, 'sandbox/art/clip.mp4'));
  // The box takes up exactly the missing bytes, so the wanted size must exceed the clip's by at
  // least the eight bytes of a box header.
  const filler = Buffer.alloc(bytes - clip.length);
  // The inner call runs first: it writes the box's length at offset 0 and returns 4, which is
  // where the type has to be written.
  filler.write('free', filler.writeUInt32BE(filler.length));
  return Buffer.concat([clip, filler]);
}

/**
 * Names the SDKs that were used beyond calls whose method begins with "read", which do not count
 * as a start. The set keeps the order of first use, and the test for consent relies on that order.
 */
async function startedSdks(app: App) {
  const calls = await app.page.evaluate<{ name: string }[]>('velmora.sdk.calls()');
  const starts = calls.filter(({ name }) => /^(push|nativeCrash|oneKey|weChat|qq|oaid)\.(?!read)/.test(name));
  return [...new Set(starts.map(({ name }) => name.split('.')[0]))];
}

test('the first start waits for consent, and a restart reports only the activation', async ({ app }) => {
  const reports = async () => ({
    visits: (await app.calls(pushDevicesApi.saveVisit)).length,
    activations: (await app.calls(channelApi.insertActivation)).length,
  });

  await app.open({ os: 'android', consent: false });
  await expect(app.page.locator('[role=tablist]').first().locator('[role=tab]')).toHaveText([
    '首页',
    '我要买',
    '我要卖',
    '消息',
    '我的',
  ]);
  await app.settle();
  // Settling first gives any early start or report time to show up, without which the empty
  // results would prove little.
  expect(await startedSdks(app)).toEqual([]);
  expect(await reports()).toEqual({ visits: 0, activations: 0 });

  await app.button('同意').click();
  await expect
    .poll(() => startedSdks(app))
    .toEqual(['push', 'nativeCrash', 'oneKey', 'weChat', 'qq', 'oaid']);
  await expect.poll(reports).toEqual({ visits: 1, activations: 1 });

  // Lets the first run finish its requests, so that the reload neither cuts one off nor mixes it
  // with those of the second start.
  await app.settle();
  await app.page.reload();
  // Waits for the second activation only. The number of visits is checked after settling, when a
  // wrongly repeated visit would have been logged too.
  await expect.poll(reports).toMatchObject({ activations: 2 });
  await app.settle();
  expect(await reports()).toEqual({ visits: 1, activations: 2 });
});

test('a login lands on the Message tab, and the push hub lasts as long as the session', async ({ app }) => {
  // A push without type or content is used here to count: the answer says how many connections it
  // reached. It is polled because connecting and disconnecting take a moment.
  const expectConnections = (count: number) =>
    expect.poll(() => app.act('push', { account: 'buyer' })).toBe(`Connections reached: ${count}.`);

  await app.open();
  await app.tab('消息').click();
  await app.expectRoute('Login');
  await logInByPassword(app, 'linxiaoyu');
  await expect(app.tab('消息')).toHaveAttribute('aria-selected', 'true');
  await expectConnections(1);

  // A push changes only a list that the Message tab has stored.
  await expect.poll(() => stored(app, UserUnreadUnmKey)).not.toBeNull();
  await app.settle();
  await app.navigate('ReceiveRoleManger');
  const seeded: BusinessUnreadCount[] = JSON.parse((await stored(app, UserUnreadUnmKey)) ?? '');
  const [{ BusinessId } = {}, ...others] = seeded;
  // A push sets the count of its own entry and does not add to it. If the others sum to 5, a push
  // of 21 must make the badge show 26.
  const ofOthers = others.reduce((sum, { Count }) => sum + Count, 0);
  async function expectPushToRaiseBadge(Count: number) {
    await app.act('push', { account: 'buyer', type: '1', content: JSON.stringify({ BusinessId, Count }) });
    await expect(app.button('更多')).toHaveText(String(ofOthers + Count));
  }
  await expectPushToRaiseBadge(21);

  await app.setAppState('background');
  // In the background the app gives up its connection, so a push reaches nobody.
  await expectConnections(0);
  // On its return the app loads the service's own counts, which leave out these pushes.
  const recounted = app.page.waitForResponse((response) =>
    response.url().includes(conversationsApi.unreadSums.path),
  );
  await app.setAppState('active');
  await expectConnections(1);
  // The recount must be in before the next push, or it could overwrite the pushed number and lower
  // the badge again.
  await recounted;
  await app.settle();
  // A different number from before, so a badge left over from the first push cannot pass for the
  // new one.
  await expectPushToRaiseBadge(22);

  await app.back();
  await app.settle();
  await app.tab('我的').click();
  await app.button('退出登录').click();
  await app.button('确定').click();
  // Logging out has to end three things: the connection, the stored tokens and the list of unread
  // counts. The sell tab below then asks for a login again.
  await expectConnections(0);
  await expect.poll(() => storedTokens(app)).toEqual([]);
  expect(await stored(app, UserUnreadUnmKey)).toBeNull();

  await app.tab('我要卖').click();
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar', 'Login']);
});

test('one press on the sell tab, just after a login, leads each user to their step', async ({ app }) => {
  await app.open();
  for (const [account, route] of [
    ['seller', 'Sell'],
    ['unverified', 'RealNameChooseWay'],
    ['waiting', 'RealNameCompleted'],
  ] as const) {
    // The tab is pressed straight after signing in, without settling, so the decision may not rest
    // on user details that are still on their way or belong to the account before.
    await app.signIn(account);
    await app.tab('我要卖').click();
    await app.expectRoute(route);
    await app.back();
  }

  // A frozen account gets a dialog on the tab bar instead of a screen, which is why it is not part
  // of the table above.
  await app.signIn('frozen-seller');
  await app.tab('我要卖').click();
  const freeze = app.text('您的账户发布商品功能已被冻结！');
  await expect(freeze).toBeVisible();

  // With no screen to close, the browser's back button still closes the dialog.
  await app.page.waitForFunction('history.state !== null');
  await app.page.goBack();
  await expect(freeze).toBeHidden();
  await expect(app.tab('首页')).toBeVisible();
});

test('a session is renewed unnoticed, outlives a lost connection, and asks for one login when revoked', async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  await app.settle();
  await app.act('expire-main-token', { account: 'seller' });
  // Marks the log's length, so that only the calls made with the expired token and their repeats
  // are examined.
  const before = (await app.calls()).length;
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.shipping });
  await expect(app.text(new RegExp(ORDERS.shipping))).toBeVisible();
  await app.settle();

  const calls = (await app.calls()).slice(before);
  // Keeps duplicates, so that the comparison below covers how often an address was called and not
  // only which ones.
  const addressesOf = (code: number) =>
    calls.filter((call) => call.code === code).map(({ service, path }) => `${service}${path}`);
  const turnedAway = addressesOf(ResultCode.ChildTokenExpired).sort();
  const answered = addressesOf(ResultCode.Success).filter((address) => turnedAway.includes(address));
  // The part before the first slash is the service. More than one must have refused the token, or
  // the single renewal below would not show that services share it.
  expect(new Set(turnedAway.map((address) => address.split('/')[0])).size).toBeGreaterThan(1);
  // Each refused call must have succeeded exactly once afterwards: if a and b were turned away,
  // the answers have to be a and b, with none missing or doubled.
  expect(answered.sort()).toEqual(turnedAway);
  // Several refusals at nearly the same time must wait for one renewal instead of starting one
  // each.
  expect(await app.calls(sessionApi.refreshToken)).toHaveLength(1);
  await expect(app.role('alert')).toHaveCount(0);
  await app.back();

  await app.settle();
  await app.act('expire-main-token', { account: 'seller' });
  // The renewal's connection is cut once. This must count as a network failure and not as the end
  // of the session, so the second press on the tab succeeds without a login.
  await app.override(sessionApi.refreshToken, { drop: true, times: 1 });
  await app.tab('我要卖').click();
  await expect(app.role('alert')).toHaveText(NETWORK_TOAST);
  await app.tab('我要卖').click();
  await app.expectRoute('Sell');
  await app.back();

  await app.settle();
  await app.act('revoke-session', { account: 'seller' });
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.shipping });
  await app.expectRoute('Login');
  await app.settle();
  // Login appears once, however many of the screen's calls were refused, and the order detail
  // stays beneath it.
  expect(await app.routeNames()).toEqual(['Tabbar', 'BuyerOrderDetial', 'Login']);
  expect(await storedTokens(app)).toEqual([]);

  await logInByPassword(app, (await app.account('seller')).userName);
  // The order was never loaded before the login, so the screen must ask for its data again by
  // itself.
  await expect(app.text(new RegExp(ORDERS.shipping))).toBeVisible();
});

test('a picture and a video in three parts are uploaded, and can then be viewed', async ({ app }) => {
  async function send(name: string, content: Buffer) {
    // The wait starts before the presses that open the chooser and is awaited only after them,
    // since the event could otherwise be missed.
    const chooser = app.page.waitForEvent('filechooser');
    await app.button('发送图片或视频').click();
    await app.button('相册').click();
    await (await chooser).setFiles(fileOf(name, content));
  }

  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid, 'buyer'));
  await expect(app.role('log')).toBeVisible();
  await send('proof.png', Buffer.from(digitsPicture('1234'), 'base64'));
  await app.button('查看图片').click();
  await expect(app.role('img', '第1张图片')).toBeVisible();
  await app.button('关闭').click();

  await send('proof.mp4', clipOfSize(5 * 1024 ** 2));
  await app.button('播放视频').click();
  await app.expectRoute('VideoView');
  // A time other than 0 shows that the assembled file really plays, beyond the player merely being
  // there.
  await expect(app.page.locator('video')).not.toHaveJSProperty('currentTime', 0);
  // The slice drops the picture's upload. Matching arrays must have equal length, so exactly three
  // parts are expected, numbered from 0 and sent as strings.
  expect((await app.calls(uploadApi.uploadFile)).slice(1)).toMatchObject(
    ['0', '1', '2'].map((chunk) => ({ body: { fileInfoType: '21', chunk, chunks: '3' } })),
  );
});

test("Escape and the browser's back each close one screen, and no parameter reaches the address", async ({
  app,
}) => {
  await app.open();
  const address = app.page.url();
  await app.navigate('CdkExchange');
  await app.navigate('ShowBindBanKResult');
  await app.navigate('FindPasswordSetNewPassword', { token: 'secret' });
  await app.expectRoute('FindPasswordSetNewPassword');
  // Neither the names of the screens nor the token passed to the last one may appear in the
  // address.
  expect(app.page.url()).toBe(address);

  await app.back();
  await app.expectRoute('ShowBindBanKResult');
  for (const route of ['CdkExchange', 'Tabbar'] as const) {
    // Waits until the current history entry carries a state. A step back before that could leave
    // the page instead of closing a screen.
    await app.page.waitForFunction('history.state !== null');
    await app.page.goBack();
    await app.expectRoute(route);
  }
  expect(app.page.url()).toBe(address);
});
