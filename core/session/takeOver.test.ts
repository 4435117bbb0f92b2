import { sellerApi } from '#/core/api/goods/seller';
import { accountApi } from '#/core/api/login/account';
import { MineUserInfoKey, UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { createStore } from '#/core/hooks/createStore';
import { startPoll } from '#/core/hooks/startPoll';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { listenTo } from '#/testing/events';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { LoginTool } from './LoginTool';
import { markUser } from './owner';
import { storeUserName } from './tokens';

async function logIn(account: string) {
  const { users, sessions } = sandbox.world;
  const { Token, RefreshToken } = sessions.open(users.named(account));
  await LoginTool.saveTokenAndRefreshToken(Token, RefreshToken);
}

/** Stores data as a module does that takes no account of users. */
async function leaveThings() {
  const store = createStore('none');
  const installations = createStore('none', { outlivesUser: true });
  store.set('theirs');
  installations.set('theirs');
  await storage.set('SomeNewKey', 'theirs');
  await storage.set(UserFirstAgreeKey, 'true');
  const poll = startPoll({ intervalMs: 1000, onTick: () => {} });
  const release = sandbox.hold(sellerApi.info);
  const lateAnswer = jest.fn();
  void call(sellerApi.info).then(lateAnswer);
  await settle();

  return async () => {
    release();
    await settle();
    return {
      store: store.get(),
      stored: await storage.get('SomeNewKey'),
      polls: poll.isActive(),
      answers: lateAnswer.mock.calls.length,
      installations: [installations.get(), await storage.get(UserFirstAgreeKey)],
    };
  };
}

const KEPT = {
  store: 'theirs',
  stored: 'theirs',
  polls: true,
  answers: 1,
  installations: ['theirs', 'true'],
};
const GONE = { ...KEPT, store: 'none', stored: null, polls: false, answers: 0 };

beforeEach(async () => {
  jest.useFakeTimers();
  await logIn('buyer');
});

test.each([
  ['the same user after a sign-out', 'buyer', true, KEPT],
  ['the same user over a live session', 'buyer', false, KEPT],
  ['another user after a sign-out', 'seller', true, GONE],
  ['another user over a live session', 'seller', false, GONE],
])('a login of %s finds what the session before has left', async (_, account, signsOut, expected) => {
  const look = await leaveThings();
  if (signsOut) await LoginTool.logoutAccount();
  await logIn(account);
  expect(await look()).toEqual(expected);
});

test('a user who has taken another name is still the same user', async () => {
  const look = await leaveThings();
  sandbox.world.users.named('buyer').userName = 'xinghe_2026';
  await storeUserName('xinghe_2026');
  await logIn('buyer');
  expect(await look()).toEqual(KEPT);
});

test('what a visitor has begun stays with the user they turn out to be, until that user gives way', async () => {
  await LoginTool.logoutAccount();
  const look = await leaveThings();
  await logIn('seller');
  expect(await look()).toMatchObject({ store: 'theirs', polls: true, answers: 1 });
  await logIn('buyer');
  expect(await look()).toMatchObject({ store: 'none', polls: false });
});

test('what a late answer adds to a store after the sign-out is gone for the next user', async () => {
  const store = createStore<readonly string[]>([]);
  store.set(['theirs']);
  await LoginTool.logoutAccount();
  store.set([...store.get(), 'late']);
  await logIn('seller');
  expect(store.get()).toEqual([]);
});

test('a poll rests while its user is logged out, and goes on when they return', async () => {
  const onTick = jest.fn();
  startPoll({ intervalMs: 1000, onTick });
  await LoginTool.logoutAccount();
  await passTime(3000);
  expect(onTick).not.toHaveBeenCalled();
  await logIn('buyer');
  await passTime(1000);
  expect(onTick).toHaveBeenCalled();
});

test('a user counts as gone after each sign-out, and as back after each login', async () => {
  const isOwnerHere = markUser();
  for (const _ of [1, 2]) {
    await LoginTool.logoutAccount();
    expect(isOwnerHere()).toBe(false);
    await logIn('buyer');
    expect(isOwnerHere()).toBe(true);
  }
});

test('a user whose name could not be looked up at first is still the same user', async () => {
  const look = await leaveThings();
  await LoginTool.logoutAccount();
  sandbox.override(accountApi.info, { drop: true, times: 1 });
  await logIn('buyer');
  expect(await look()).toEqual(KEPT);
});

test('a login over the live session of another user signs that user out first', async () => {
  const signedOut = listenTo('UserLoginOutSuccessNoti');
  await logIn('buyer');
  expect(signedOut).not.toHaveBeenCalled();
  await storage.setJson(MineUserInfoKey, { Nickname: '林晓宇' });
  await logIn('seller');
  expect(signedOut).toHaveBeenCalledTimes(1);
  await call(sellerApi.info);
  expect(sandbox.calls(sellerApi.info).map(({ account }) => account)).toEqual(['seller']);
});

test('a spent refresh token leaves the present session alone', async () => {
  expect(await LoginTool.saveTokenAndRefreshToken('', 'spent')).toBe(false);
  expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: true });
});
