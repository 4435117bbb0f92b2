import { sellerApi } from '#/core/api/goods/seller';
import { sessionApi } from '#/core/api/login/session';
import { realNameApi } from '#/core/api/newuser/realName';
import { passPublishGate, passRealNameGate, runSellGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

test('an empty answer is no permission to publish, and tells of no freeze', async () => {
  await sandbox.signIn('seller');
  sandbox.override(sellerApi.canPublish, { data: null });
  const onFrozen = jest.fn();
  expect(await passPublishGate(onFrozen)).toBe(false);
  expect(onFrozen.mock.calls).toEqual([[null]]);
});

test.each([
  ['real-name', 'unverified', realNameApi.certificateStatus, () => passRealNameGate()],
  ['sell', 'seller', sellerApi.canPublish, () => runSellGate(jest.fn())],
  ["menus' sell", 'seller', sessionApi.isLoginByRefreshToken, () => NavigationHelper.modalPublishGameList()],
])('the %s gate opens nothing for a user who has left meanwhile', async (_, account, query, pass) => {
  const app = await renderApp({ account, route: 'CdkExchange' });
  const release = sandbox.hold(query);
  const passing = pass();
  await settle();
  await app.navigate('Home');

  release();
  await passing;
  await settle();
  await app.expectRoute('Home');
});
