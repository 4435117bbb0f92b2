import { sellerApi } from '#/core/api/goods/seller';
import { sessionApi, tokenApi } from '#/core/api/login/session';
import { realNameApi } from '#/core/api/newuser/realName';
import { buyPermissionApi } from '#/core/api/order/buyPermission';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { baseUrls, serviceNamed } from '#/core/constants/services';
import { MfaRMIdKey, RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { listenTo } from '#/testing/events';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { awaitedToasts } from '#/testing/toasts';
import { LoginTool } from './LoginTool';

const NETWORK_TOAST = '请检查您的网络是否已经连接';
const UNAUTHORISED = { kind: 'refusal', code: 4001 };
const saveAtGoods = tokenApi('goods').save;

const buyer = () => sandbox.world.users.named('buyer');
const count = (endpoint: { path: string }) =>
  sandbox.calls().filter(({ path }) => path === endpoint.path).length;
const goodsToken = () => storage.get(serviceNamed('goods').ChildTokenKey);

const callThreeServices = () =>
  Promise.all([
    call(sellerApi.info),
    call(sellerApi.canPublish),
    call(buyPermissionApi.canBuy),
    call(realNameApi.certificateStatus),
  ]);

beforeEach(async () => {
  jest.useFakeTimers();
  await sandbox.signIn('buyer');
});

test('the first call to a service gets its child token unnoticed, and later calls reuse it', async () => {
  ToastUtil.showLoadingWithText('提交中');
  const body = { IsEnableVoiceNotify: true };
  expect(await call(sellerSettingsApi.saveVoiceNotify, body)).toEqual({ ok: true, data: true });
  await call(buyPermissionApi.canBuy);

  expect(sandbox.calls()).toMatchObject([
    { path: sellerSettingsApi.saveVoiceNotify.path, code: 4001 },
    { path: sessionApi.getChildToken.path, query: { ServiceType: 'order.velmora.test' } },
    { service: 'order', path: '/Api/Token/Save' },
    { path: sellerSettingsApi.saveVoiceNotify.path, body, account: 'buyer' },
    { path: buyPermissionApi.canBuy.path, account: 'buyer' },
  ]);
  expect(await awaitedToasts()).toEqual(['提交中']);
});

describe('with an expired main token', () => {
  beforeEach(() => sandbox.world.sessions.expireMainTokens(buyer()));

  test('calls to several services share one renewal, and one fetch for each service', async () => {
    const outcomes = await callThreeServices();
    expect(outcomes.map(({ ok }) => ok)).toEqual([true, true, true, true]);
    expect([count(sessionApi.refreshToken), count(saveAtGoods)]).toEqual([1, 3]);
    expect(await awaitedToasts()).toEqual([]);
    expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: true });
  });

  test('a refusal that arrives after the renewal goes on with the stored token', async () => {
    const release = sandbox.hold(sessionApi.getChildToken);
    const late = call(sellerApi.info);
    await settle();
    await call(buyPermissionApi.canBuy);
    release();

    expect((await late).ok).toBe(true);
    expect(count(sessionApi.refreshToken)).toBe(1);
  });

  test.each([{ drop: true }, { raw: 'null' }, { data: {} }])(
    'a renewal answered %j fails every waiting call and keeps the session',
    async (reply) => {
      const signedOut = listenTo('UserLoginOutSuccessNoti');
      sandbox.override(sessionApi.refreshToken, { ...reply, times: 1 });
      const release = sandbox.hold(sessionApi.refreshToken);
      const outcomes = callThreeServices();
      await settle();
      release();

      expect(await outcomes).toEqual(Array(4).fill({ ok: false, kind: 'transport', isUndone: true }));
      expect(await awaitedToasts()).toEqual([NETWORK_TOAST]);
      expect(signedOut).not.toHaveBeenCalled();
      expect((await call(sellerApi.info)).ok).toBe(true);
    },
  );

  test('a refusal because another tab has renewed first goes on with what that tab has stored', async () => {
    const signedOut = listenTo('UserLoginOutSuccessNoti');
    sandbox.override(sessionApi.refreshToken, { code: 6004, times: 1 });
    const release = sandbox.hold(sessionApi.refreshToken);
    const outcome = call(sellerApi.info);
    await settle();
    const renewed = sandbox.world.sessions.renew((await storage.get(RefreshTokenKey)) ?? '');
    await storage.set(RefreshTokenKey, renewed?.RefreshToken ?? '');
    await storage.set(TokenKey, renewed?.Token ?? '');
    release();

    expect((await outcome).ok).toBe(true);
    expect(signedOut).not.toHaveBeenCalled();
  });

  test('a new main token that is refused too is not renewed again', async () => {
    sandbox.override(sessionApi.getChildToken, { code: 6004 });
    expect(await call(sellerApi.info)).toMatchObject(UNAUTHORISED);
    expect([count(sessionApi.getChildToken), count(sessionApi.refreshToken)]).toEqual([2, 1]);
  });

  const STEPS = [sessionApi.getChildToken, sessionApi.refreshToken, saveAtGoods];

  test.each(STEPS)('a sign-out during $path leaves nothing stored or replayed', async (step) => {
    const release = sandbox.hold(step);
    const outcome = call(sellerApi.info);
    await settle();
    await LoginTool.logoutAccount();
    release();

    expect(await outcome).toMatchObject(UNAUTHORISED);
    expect(count(sellerApi.info)).toBe(1);
    expect(await Promise.all([storage.get(TokenKey), storage.get(RefreshTokenKey), goodsToken()])).toEqual([
      null,
      null,
      null,
    ]);
  });

  test.each(STEPS)('a new login during $path keeps its own tokens and inherits no call', async (step) => {
    const release = sandbox.hold(step);
    const overtaken = call(sellerApi.info);
    await settle();
    await sandbox.signIn('seller');
    await call(sellerApi.canPublish);
    release();

    expect(await overtaken).toMatchObject(UNAUTHORISED);
    await callThreeServices();
    const accounts = sandbox.calls().flatMap(({ account }) => account ?? []);
    expect(accounts).toEqual(Array(5).fill('seller'));
  });
});

test('a revoked session signs out once, silently, and asks for a login at once', async () => {
  const [signedOut, loginAsked] = [listenTo('UserLoginOutSuccessNoti'), listenTo('LoginRequired')];
  sandbox.world.sessions.closeAll(buyer());

  expect(await callThreeServices()).toMatchObject(Array(4).fill(UNAUTHORISED));
  expect(await LoginTool.getRefreshToken()).toBeUndefined();
  expect([signedOut.mock.calls.length, loginAsked.mock.calls.length]).toEqual([1, 1]);

  await LoginTool.asyncGetChildToken('goods');
  expect([signedOut.mock.calls.length, loginAsked.mock.calls.length]).toEqual([1, 1]);
  expect(await awaitedToasts()).toEqual([]);

  await sandbox.signIn('buyer');
  appEvents.emit('UserLoginSuccessNoti');
  sandbox.world.sessions.closeAll(buyer());
  await call(sellerApi.info);
  expect(signedOut).toHaveBeenCalledTimes(2);
});

test('the refusal of an old session does not sign out the one that followed it', async () => {
  sandbox.world.sessions.closeAll(buyer());
  const release = sandbox.hold(sessionApi.refreshToken);
  const outcome = call(sellerApi.info);
  await settle();
  await sandbox.signIn('seller');
  release();
  await outcome;
  expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: true });
});

describe('a 4001 that is slow to arrive', () => {
  /** Sends a call without a child token, and holds back the service's 4001 until `release`. */
  async function callSlowly() {
    const fetchNow = globalThis.fetch;
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementationOnce((...request) => released.then(() => fetchNow(...request)));
    const outcome = call(sellerApi.info);
    await settle();
    return { outcome, release };
  }

  test('uses the child token that was fetched meanwhile', async () => {
    const { outcome, release } = await callSlowly();
    await call(sellerApi.canPublish);
    release();
    expect((await outcome).ok).toBe(true);
    expect(count(sessionApi.getChildToken)).toBe(1);
  });

  test('is not replayed for the next account', async () => {
    const { outcome, release } = await callSlowly();
    await sandbox.signIn('seller');
    release();
    expect(await outcome).toMatchObject(UNAUTHORISED);
    expect(count(sessionApi.getChildToken)).toBe(0);
  });
});

test.each([
  ['the service', sellerApi.info, { code: 4001 }, 2, []],
  ['the fetch', sessionApi.getChildToken, { code: 4001 }, 1, []],
  ['the fetch', sessionApi.getChildToken, { code: 9, message: '系统繁忙' }, 1, []],
  ['the registration', saveAtGoods, { code: 4001 }, 1, []],
  ['the registration', saveAtGoods, { code: 9, message: '系统繁忙' }, 1, ['系统繁忙']],
] as const)('a call ends when %s keeps refusing (%#)', async (_, endpoint, reply, sendings, shown) => {
  sandbox.override(endpoint.path, reply);
  expect(await call(sellerApi.info)).toMatchObject(UNAUTHORISED);
  expect([count(sellerApi.info), count(sessionApi.getChildToken)]).toEqual([sendings, 1]);
  expect(await awaitedToasts()).toEqual(shown);
});

describe('LoginTool', () => {
  test.each([
    'goods',
    'goods.velmora.test',
    `${baseUrls.GoodBaseUrl}/Api/X?next=/evil.velmora.test`,
    `${baseUrls.GoodBaseUrl}/Api/X?next=${baseUrls.OrderBaseUrl}/`,
  ])('gets the child token of the goods service from %s', async (address) => {
    let seen: Promise<string | null> | undefined;
    const { ok } = await LoginTool.asyncGetChildToken(address, () => {
      seen = goodsToken();
    });
    expect([ok, await seen]).toEqual([true, expect.any(String)]);
    expect(sandbox.calls().map(({ service }) => service)).toEqual(['login', 'goods']);
  });

  test('gives no token to a host that only begins like a service', async () => {
    await LoginTool.asyncGetChildToken('goods');
    expect(await LoginTool.getDomainToken(`${baseUrls.GoodBaseUrl}.evil.example/Api/X`)).toBe('Bearer null');
  });

  test.each([
    [{ code: 9 }, 'refusal'],
    [{ drop: true }, 'transport'],
  ])('settles without `done` after %j', async (reply, kind) => {
    sandbox.override(saveAtGoods, reply);
    const done = jest.fn();
    expect(await LoginTool.asyncGetChildToken('goods', done)).toMatchObject({ kind });
    expect(done).not.toHaveBeenCalled();
    expect(await goodsToken()).toBeNull();
  });

  test("renews the empty main token of a page's login, and drops the previous account's child tokens", async () => {
    await call(sellerApi.info);
    const { RefreshToken } = sandbox.world.sessions.open(sandbox.world.users.named('seller'));
    await LoginTool.saveTokenAndRefreshToken('', RefreshToken);
    await call(sellerApi.info);
    expect(sandbox.calls(sellerApi.info).map(({ account }) => account)).toEqual(['buyer', 'seller']);
  });

  test('keeps the trusted-device ids at sign-out', async () => {
    await storage.set(`林晓宇${MfaRMIdKey}`, 'trusted');
    await LoginTool.logoutAccount();
    expect(await storage.get(`林晓宇${MfaRMIdKey}`)).toBe('trusted');
  });

  test.each(['', '  ', 'undefined'])('takes the refresh token %j for none, without asking', async (token) => {
    await storage.set(RefreshTokenKey, token);
    expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: false });
    expect(sandbox.calls()).toEqual([]);
  });

  test.each([
    [{ data: { IsLogin: false } }, { ok: true, data: false }],
    [{ code: 9 }, { kind: 'refusal', code: 9 }],
    [{ drop: true }, { kind: 'transport' }],
  ])('checks the login: %j gives %j', async (reply, expected) => {
    sandbox.override(sessionApi.isLoginByRefreshToken, reply);
    expect(await LoginTool.checkLogin()).toMatchObject(expected);
  });

  test('does not take a refresh token that a renewal has just spent for a sign-out', async () => {
    sandbox.world.sessions.expireMainTokens(buyer());
    const release = sandbox.hold(sessionApi.refreshToken);
    const outcome = call(sellerApi.info);
    await settle();
    const isLoggedIn = LoginTool.checkLogin();
    await settle();
    release();
    expect(await isLoggedIn).toEqual({ ok: true, data: true });
    await outcome;
  });
});
