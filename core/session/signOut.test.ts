import { accountApi } from '#/core/api/login/account';
import { sessionApi } from '#/core/api/login/session';
import { profileApi } from '#/core/api/newuser/profile';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { call } from '#/core/request/call';
import { listenTo } from '#/testing/events';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { LoginTool } from './LoginTool';
import { signOut } from './signOut';

test('a refused sign-out leaves the user logged in, and an accepted one is announced', async () => {
  await sandbox.signIn('buyer');
  const heard = listenTo(UserLoginOutSuccessNoti);
  sandbox.override(accountApi.signOut, { code: 1, message: '繁忙', times: 1 });

  expect(await signOut('device-7')).toBe(false);
  expect(await LoginTool.getRefreshToken()).toBeDefined();
  expect(heard).not.toHaveBeenCalled();

  expect(await signOut('device-7')).toBe(true);
  expect(await LoginTool.getRefreshToken()).toBeUndefined();
  expect(heard).toHaveBeenCalledTimes(1);
  expect(sandbox.calls(accountApi.signOut)[1]?.body).toMatchObject({ equipmentId: 'device-7' });
});

test('signing out works although the service has already ended the session, and asks nobody to log in', async () => {
  await sandbox.signIn('buyer');
  const [left, asked] = [listenTo(UserLoginOutSuccessNoti), listenTo('LoginRequired')];
  sandbox.act('revoke-session', { account: 'buyer' });
  sandbox.override(accountApi.signOut, { code: 4001 });
  expect(await signOut()).toBe(true);
  expect(await LoginTool.getRefreshToken()).toBeUndefined();
  expect([left.mock.calls.length, asked.mock.calls.length]).toEqual([1, 0]);
});

test.each([
  ['before', async () => void call(profileApi.baseInfo)],
  ['by', async () => void sandbox.override(accountApi.signOut, { code: 4001, times: 1 })],
])('the session of a renewal that begins %s the sign-out is closed too', async (_, renew) => {
  await sandbox.signIn('buyer');
  const { sessions, users } = sandbox.world;
  sessions.expireMainTokens(users.named('buyer'));
  const renewals = jest.spyOn(sessions, 'renew');
  const release = sandbox.hold(sessionApi.refreshToken);
  await renew();
  await settle();
  const leaving = signOut();
  await settle();
  release();
  expect(await leaving).toBe(true);
  const [renewal, ...others] = renewals.mock.results;
  expect(others).toEqual([]);
  expect(sessions.userOfRefreshToken(renewal?.value.RefreshToken)).toBeUndefined();
});

test('a request that meets the end of the session on its way out asks for no login', async () => {
  await sandbox.signIn('buyer');
  const asked = listenTo('LoginRequired');
  const release = sandbox.hold(accountApi.signOut);
  const leaving = signOut();
  await settle();
  expect(await call(profileApi.baseInfo)).toMatchObject({ ok: false });
  release();
  expect(await leaving).toBe(true);
  expect(asked).not.toHaveBeenCalled();
});

test('a late answer leaves the next session alone', async () => {
  await sandbox.signIn('buyer');
  const release = sandbox.hold(accountApi.signOut);
  const leaving = signOut();
  await settle();
  await sandbox.signIn('buyer');
  release();
  await leaving;
  expect(await LoginTool.getRefreshToken()).toBeDefined();
});
