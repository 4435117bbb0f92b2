import { sessionApi } from '#/core/api/login/session';
import { realNameApi } from '#/core/api/newuser/realName';
import { channelApi } from '#/core/api/report/channel';
import { pushDevicesApi } from '#/core/api/velpush/devices';
import { RefreshTokenKey, UserUnreadUnmKey } from '#/core/constants/storageKeys';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';

const NETWORK_TOAST = '请检查您的网络是否已经连接';

const stored = (app: App, key: string) => app.page.evaluate((name) => localStorage.getItem(name), key);
const routeNames = async (app: App) => (await app.routes()).map(({ name }) => name);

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
  await expect(app.page.locator('[role=tablist]').last().locator('[role=tab]')).toHaveText([
    '首页',
    '我要买',
    '我要卖',
    '消息',
    '我的',
  ]);
  await app.settle();
  expect(await startedSdks(app)).toEqual([]);
  expect(await reports()).toEqual({ visits: 0, activations: 0 });

  await app.button('同意').click();
  await expect
    .poll(() => startedSdks(app))
    .toEqual(['push', 'nativeCrash', 'oneKey', 'weChat', 'qq', 'oaid']);
  await expect.poll(reports).toEqual({ visits: 1, activations: 1 });

  await app.settle();
  await app.page.reload();
  await expect.poll(reports).toEqual({ visits: 1, activations: 2 });
});

test('a login lands on the Message tab, and the push hub lasts as long as the session', async ({ app }) => {
  const expectConnections = (count: number) =>
    expect.poll(() => app.act('push', { account: 'buyer' })).toBe(`Connections reached: ${count}.`);

  await app.open();
  await app.tab('消息').click();
  await app.expectRoute('Login');
  await logInByPassword(app, 'linxiaoyu');
  await expect(app.tab('消息')).toHaveAttribute('aria-selected', 'true');
  await expectConnections(1);

  await app.setAppState('background');
  await expectConnections(0);
  await app.setAppState('active');
  await expectConnections(1);

  await app.settle();
  await app.tab('我的').click();
  await app.button('退出登录').click();
  await app.button('确定').click();
  await expectConnections(0);
  await expect.poll(() => stored(app, RefreshTokenKey)).toBeNull();
  expect(await stored(app, UserUnreadUnmKey)).toBeNull();

  await app.tab('我要卖').click();
  await expect.poll(() => routeNames(app)).toEqual(['Tabbar', 'Login']);
});

test('one press on the sell tab, just after a login, leads each user to their step', async ({ app }) => {
  await app.open();
  for (const [account, route] of [
    ['seller', 'Sell'],
    ['unverified', 'RealNameChooseWay'],
    ['waiting', 'RealNameCompleted'],
  ] as const) {
    await app.signIn(account);
    await app.tab('我要卖').click();
    await app.expectRoute(route);
    await app.button('返回').click();
  }

  await app.signIn('frozen-seller');
  await app.tab('我要卖').click();
  const freeze = app.text('您的账户发布商品功能已被冻结！');
  await expect(freeze).toBeVisible();

  // With no screen to close, the browser's back still belongs to the dialog.
  await app.page.waitForFunction('history.state !== null');
  await app.page.goBack();
  await expect(freeze).toBeHidden();
  await expect(app.tab('首页')).toBeVisible();
});

test('an expired session is renewed unnoticed, and a lost connection does not end it', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.settle();
  await app.act('expire-main-token', { account: 'seller' });
  await app.tab('我要卖').click();
  await app.expectRoute('Sell');
  expect(await app.calls(sessionApi.refreshToken)).toHaveLength(1);
  expect((await app.calls(realNameApi.certificateStatus)).at(-1)).toMatchObject({ code: 0 });
  await expect(app.text(NETWORK_TOAST)).toBeHidden();
  await app.back();

  await app.settle();
  await app.act('expire-main-token', { account: 'seller' });
  await app.override(sessionApi.refreshToken, { drop: true, times: 1 });
  await app.tab('我要卖').click();
  await expect(app.text(NETWORK_TOAST)).toBeVisible();
  await app.tab('我要卖').click();
  await app.expectRoute('Sell');
});

test("Escape and the browser's back each close one screen, and no parameter reaches the address", async ({
  app,
}) => {
  await app.open();
  const address = app.page.url();
  await app.navigate('HelperCenter');
  await app.navigate('CallCenter');
  await app.navigate('ModifyBindMobileIputNum', { token: 'secret' });
  await expect(app.text('该功能暂未开放')).toBeVisible();
  expect(app.page.url()).toBe(address);

  await app.back();
  await app.expectRoute('CallCenter');
  for (const route of ['HelperCenter', 'Tabbar'] as const) {
    await app.page.waitForFunction('history.state !== null');
    await app.page.goBack();
    await app.expectRoute(route);
  }
  expect(app.page.url()).toBe(address);
});
