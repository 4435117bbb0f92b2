/*
 * Checks what becomes of open screens, drafts and stored keys when a session expires, is renewed
 * or passes to another user, in one tab and across two. The helpers first stack up screens with
 * unsent input, then end the session at the service and let the app find out through its next
 * call. Second tabs come from the same browser context, so they share localStorage with the first,
 * and each is driven by an App of its own. The tests compare lists of route names taken before and
 * after, which makes settling before each reading essential.
 */
import type { Route } from '@playwright/test';
import { accountApi } from '#/core/api/login/account';
import { createOrderApi } from '#/core/api/order/createOrder';
import { RefreshTokenKey, SignedInUserKey } from '#/core/constants/storageKeys';
import { type App, driveApp } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByCode, logInByPassword } from '#/e2e/support/login';
import { cashierParams } from '#/e2e/support/payments';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const confirmation = { shopNumber: GOODS.account, goodsVersion: 1 };

/** Opens wallet, chat, confirmation and cashier, one above the other, and types into two of them. */
async function fillScreens(app: App) {
  await app.navigate('MyWallet');
  await expect(app.text('860.50')).toBeVisible();
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid));
  // The message is typed but not sent, and the phone number below is left in its open field. Both
  // exist only in the screens themselves, so finding them later shows that the screens were kept.
  await app.field('消息').fill('账号已经收到了吗');
  await app.navigate('OrdinaryOrderSure', confirmation);
  await app.button('修改联系电话').click();
  await app.field('您的联系电话').fill('13900001111');
  await app.navigate('CashDesk', await cashierParams(app));
  await expect(app.button('立即支付')).toBeVisible();
  await app.settle();
  // The returned names are the yardstick for the tests: after a login by the same user the stack
  // must equal this list again.
  return app.routeNames();
}

/** Ends the session at the service, and makes the app notice it with its next call. */
async function expire(app: App) {
  await app.act('revoke-session');
  await app.emit('UserInfoChanged');
  await app.expectRoute('Login');
  await app.settle();
}

/** Runs in the page: from now on, nothing happens there without a press. */
function stopTimers() {
  // Timer ids count upwards, and timeouts and intervals share one sequence. A fresh timeout
  // therefore gives the highest id so far: with 57, the loop clears 57 down to 1, intervals
  // included.
  for (let id = window.setTimeout(() => {}); id > 0; id--) clearTimeout(id);
}

/**
 * Runs the cause and expects it to reload the tab. The wait for the load event is set up first,
 * since a quick reload would otherwise be over before anyone listened.
 */
async function expectNewStart(tab: App, cause: () => Promise<unknown>) {
  const loaded = tab.page.waitForEvent('load');
  await cause();
  await loaded;
  // The load event can come before the app has any route, so the names are read only once there is
  // at least one.
  await tab.page.waitForFunction('globalThis.velmora?.routes().length > 0');
  expect(await tab.routeNames()).toEqual(['Tabbar']);
}

test('a user who logs in again after their session has ended goes on where they were', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const opened = await fillScreens(app);
  await expire(app);
  // Login lies on top of the four screens and replaces none of them.
  expect(await app.routeNames()).toEqual([...opened, 'Login']);

  await app.button('验证码登录').click();
  await logInByCode(app, (await app.account('buyer')).phone);
  await expect.poll(() => app.routeNames()).toEqual(opened);
  await expect(app.button('立即支付')).toBeVisible();
  // Goes back down the stack in the reverse order of fillScreens: cashier, confirmation, chat.
  // Each draft must still be in its field.
  await app.back();
  await expect(app.field('您的联系电话')).toHaveValue('13900001111');
  await app.back();
  await expect(app.field('消息')).toHaveValue('账号已经收到了吗');
  // Sending the old draft shows that the kept screen works with the new session, and not just that
  // it is still displayed.
  await app.button('发送').click();
  await expect(app.role('log').getByText('账号已经收到了吗')).toBeVisible();
});

test('another user who logs in finds nothing of the session before', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const opened = await fillScreens(app);
  await expire(app);
  await app.button('关闭').click();
  await app.settle();
  // Closing the login leaves the screens in place, so the next user's login is what has to clear
  // them.
  expect(await app.routeNames()).toEqual(opened);
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
  await app.button('收藏').click();
  // Counted just before the login, so that the slice below holds only what was sent from then on.
  const before = (await app.calls()).length;

  await logInByPassword(app, (await app.account('seller')).userName);
  // Only the screen opened after the buyer's session ended remains, on top of a tab bar. Wallet,
  // chat, confirmation and cashier are gone.
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar', 'GoodsDetail']);
  await app.settle();
  await app.back();
  await app.tab('我的').click();
  await expect(app.text((await app.account('seller')).nickname).first()).toBeVisible();
  await app.settle();
  // Calls without an account are dropped. The rest must all name the seller, and there must be at
  // least one, since an empty set would not match.
  const accounts = (await app.calls()).slice(before).flatMap(({ account }) => account ?? []);
  expect(new Set(accounts)).toEqual(new Set(['seller']));
});

test('a tab goes on when another one renews the session, and starts anew when another one changes the user', async ({
  app,
}) => {
  // Registered before the page's own scripts run, this listener comes first and stops storage
  // events from reaching theirs. It is added to this page alone, so the second tab still hears
  // them.
  const deafen = () => addEventListener('storage', (event) => event.stopImmediatePropagation(), true);
  await app.page.addInitScript(deafen);
  await app.open({ account: 'buyer' });
  const other = driveApp(await app.page.context().newPage(), app.origin);
  await other.open();
  await other.navigate('MyWallet');
  await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.sellerEquipment, goodsVersion: 1 });
  await app.field('收货角色').fill('慕容听雪');
  await app.role('checkbox', '同意用户服务协议').check();
  await Promise.all([app.settle(), other.settle()]);

  await app.act('expire-main-token');
  // Both tabs make a call with the expired token at the same time, which puts them in competition
  // for the renewal. Neither may lose its session or its screens over it.
  await Promise.all([app.emit('UserInfoChanged'), other.emit('UserInfoChanged')]);
  await Promise.all([app.settle(), other.settle()]);
  expect(await other.routeNames()).toEqual(['Tabbar', 'MyWallet']);
  expect(await app.page.evaluate((key) => localStorage.getItem(key), RefreshTokenKey)).toBeTruthy();

  // A tab that has not noticed the new login sends nothing in that user's name. Without timers, the tab can't notice.
  await app.page.evaluate(stopTimers);
  await other.signIn('seller');
  // The press is the first chance for this tab to notice the other user, as it has neither storage
  // events nor timers. It must start anew instead of ordering.
  await expectNewStart(app, () => app.button(/^确认订单/).click());
  expect(await app.calls(createOrderApi.common)).toEqual([]);

  await other.navigate('MyWallet');
  // The other way round, the second tab is not touched at all and has to start anew by itself.
  await expectNewStart(other, () => app.signIn('buyer'));
});

test('nobody is asked to log in while another tab renews the session', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const other = driveApp(await app.page.context().newPage(), app.origin);
  await other.open();
  await Promise.all([app.settle(), other.settle()]);
  // The promise's resolver serves as the route handler, so the renewal request is caught and left
  // hanging until it is fulfilled below.
  const renewal = new Promise<Route>((held) => app.page.route(/RefreshToken$/, held, { times: 1 }));
  await app.act('expire-main-token');
  await app.emit('UserInfoChanged');
  // Fetching lets the service carry out the renewal while the first tab still waits for the
  // answer. That is the gap in which the second tab now makes its call.
  const response = await (await renewal).fetch();

  // Waited for before the first tab gets its answer, so the second tab has surely been turned away
  // while the renewal was still open.
  const refused = other.page.waitForResponse(/isLoginByRefreshToken/);
  await other.tab('消息').click();
  await refused;
  await (await renewal).fulfill({ response });
  await expect(other.tab('消息')).toHaveAttribute('aria-selected', 'true');
});

test('a new user name leaves the other tabs as they are', async ({ app }) => {
  await app.open({ account: 'buyer' });
  const other = driveApp(await app.page.context().newPage(), app.origin);
  await other.open();
  await other.navigate('MyWallet');
  await Promise.all([app.settle(), other.settle()]);
  // The same account now answers with another name. The second tab must not take the changed key
  // in storage for a change of user.
  await app.override(accountApi.info, { data: { UserName: 'renamed' } });
  await app.emit('UserInfoChanged');
  const stored = () => app.page.evaluate((key) => localStorage.getItem(key), SignedInUserKey);
  await expect.poll(stored).toBe('renamed');
  await other.emit('UserInfoChanged');
  await other.settle();
  expect(await other.routeNames()).toEqual(['Tabbar', 'MyWallet']);
});

test('a login in one tab also logs in another that had no session', async ({ app }) => {
  await app.open();
  await app.tab('我的').click();
  await app.button('请登录').click();
  await app.expectRoute('Login');
  const other = driveApp(await app.page.context().newPage(), app.origin);
  await other.open();
  await other.signIn('buyer');
  // The first tab has been left on Login without a press, so its nickname can only come from the
  // login made in the other tab.
  await expect(app.text((await app.account('buyer')).nickname)).toBeVisible();
});
