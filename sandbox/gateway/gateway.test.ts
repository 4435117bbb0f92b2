import { constants, publicEncrypt } from 'node:crypto';
import { tokenApi } from '#/core/api/login/session';
import { serve } from '#/sandbox/gateway/handlers';
import { inAnyCase, readQuery, toList, toNumber } from '#/sandbox/gateway/params';
import { indexRoutes } from '#/sandbox/gateway/routes';
import { decryptPassword, rsaPublicKey } from '#/sandbox/gateway/rsa';
import { startSandboxInProcess } from '#/sandbox/inProcess';

const USER_TOKEN = '/newuser/Api/User/UserCenter/GetUserToken';
const IS_LOGIN = '/Api/Login/isLoginByRefreshToken';

let sandbox: ReturnType<typeof startSandboxInProcess>;
beforeEach(() => {
  sandbox = startSandboxInProcess();
});

const ask = async (address: string, init?: RequestInit) =>
  (await (await sandbox.fetch(address, init)).json()).StatusData;
const post = (address: string, body: object) => ask(address, { method: 'POST', body: JSON.stringify(body) });
const askAs = (token: string) => ask(USER_TOKEN, { headers: { Authorization: `Bearer ${token}` } });
const askChildToken = (Token: string, service = 'newuser') =>
  ask(`/login/Api/Login/GetChildToken?Token=${Token}&ServiceType=${service}.velmora.test`);
const renew = (RefreshToken: string) => post('/login/Api/Login/RefreshToken', { RefreshToken });
const signIn = () => sandbox.world.sessions.open(sandbox.world.users.named('buyer'));

async function savedChildToken(Token: string, service = 'newuser') {
  const { ChildToken } = (await askChildToken(Token, service)).ResultData;
  await post(`/${service}/Api/Token/Save`, { ChildToken });
  return ChildToken;
}

describe('sessions', () => {
  test('a child token is valid at its own service only, and only once it is saved', async () => {
    const { Token } = signIn();
    const unsaved = (await askChildToken(Token)).ResultData.ChildToken;
    for (const token of ['null', Token, unsaved, await savedChildToken(Token, 'order')]) {
      expect((await askAs(token)).ResultCode).toBe(4001);
    }
    expect((await askAs(await savedChildToken(Token))).ResultCode).toBe(0);
  });

  test('an expired main token is renewed, once for each refresh token', async () => {
    const { Token, RefreshToken } = signIn();
    const child = await savedChildToken(Token);
    await sandbox.act('expire-main-token', { account: 'buyer' });
    expect((await askAs(child)).ResultCode).toBe(4001);
    expect((await askChildToken(Token)).ResultCode).toBe(6004);
    expect((await askChildToken('')).ResultCode).toBe(6003);

    const renewed = (await renew(RefreshToken)).ResultData;
    expect((await askChildToken(renewed.Token)).ResultCode).toBe(0);
    expect((await renew(RefreshToken)).ResultCode).not.toBe(0);

    await sandbox.act('revoke-session', { account: 'buyer' });
    expect((await renew(renewed.RefreshToken)).ResultCode).not.toBe(0);
  });
});

describe('calls', () => {
  test.each([
    'https://login.velmora.test/Api/Login/isLoginByRefreshToken?RefreshToken=',
    'https://gateway.velmora.test/login/api/login/isloginbyrefreshtoken?refreshtoken=',
    '/LOGIN/API/LOGIN/ISLOGINBYREFRESHTOKEN?REFRESHTOKEN=',
  ])('reaches a service at %s', async (address) => {
    expect((await ask(address + signIn().RefreshToken)).ResultData).toEqual({ IsLogin: true });
  });

  test('an unserved path and a malformed body are refused and recorded', async () => {
    await post('/goods/Api/Nothing?a=1', { b: 2 });
    await ask('/login/Api/Login/RefreshToken', { method: 'POST', body: '{' });
    expect(sandbox.calls).toMatchObject([
      { method: 'POST', path: '/Api/Nothing', query: { a: '1' }, body: { b: 2 }, code: 404, unserved: true },
      { code: 400 },
    ]);
  });

  test('a path cannot be served twice', () => {
    const routes = serve(tokenApi('goods'), { save: () => true });
    expect(() => indexRoutes([...routes, ...routes])).toThrow('twice');
  });

  test('numbers and lists are read from a query', () => {
    const query = inAnyCase(readQuery(new URLSearchParams('ids=1&ids=2&one=3&blank=')));
    expect([query.Ids, query.One, query.Blank, query.None].map(toList)).toEqual([['1', '2'], ['3'], [], []]);
    expect(['0', '2.5', '', 'undefined', null].map((each) => toNumber(each, 7))).toEqual([0, 2.5, 7, 7, 7]);
  });

  test('a password is read only from a real RSA block', () => {
    const key = { key: rsaPublicKey(), padding: constants.RSA_PKCS1_PADDING };
    expect(decryptPassword(publicEncrypt(key, Buffer.from('密码 abc1')).toString('base64'))).toBe(
      '密码 abc1',
    );
    expect(decryptPassword('velmora123')).toBeUndefined();
  });
});

describe('overrides', () => {
  test('those with `times` are used up in order, before one without', async () => {
    const isLogin = () => ask(`/login${IS_LOGIN}`);
    sandbox.override({ path: IS_LOGIN, data: null });
    sandbox.override({ path: IS_LOGIN.toLowerCase(), times: 1, code: 4002, message: '请先实名' });
    sandbox.override({ path: `/login${IS_LOGIN}`, times: 1, drop: true });
    sandbox.override({ path: IS_LOGIN, times: 1, raw: '<html>' });

    expect(await isLogin()).toMatchObject({ ResultCode: 4002, ResultMsg: '请先实名' });
    await expect(isLogin()).rejects.toThrow('Network request failed');
    expect(await (await sandbox.fetch(`/login${IS_LOGIN}`)).text()).toBe('<html>');
    expect(await isLogin()).toMatchObject({ ResultCode: 0, ResultData: null });

    sandbox.reset();
    expect((await isLogin()).ResultData).toEqual({ IsLogin: false });
  });

  test('the 4001 before a first call does not use one up', async () => {
    sandbox.override({ path: USER_TOKEN, times: 1, code: 9 });
    expect((await askAs('null')).ResultCode).toBe(4001);
    expect((await askAs(await savedChildToken(signIn().Token))).ResultCode).toBe(9);
  });

  test.each([
    ['override', { path: '/x', data: 1, code: 2 }],
    ['override', { path: '/x', delay: 5 }],
    ['session', { account: 'nobody' }],
    ['act/nothing', {}],
    ['act/revoke-session', { acount: 'buyer' }],
    ['act/advance-clock', { minutes: -1 }],
  ])('a mistake in %s is turned away: %j', async (path, body) => {
    const response = await sandbox.fetch(`/_control/${path}`, { method: 'POST', body: JSON.stringify(body) });
    expect(response.status).toBe(400);
  });
});

describe('uploads', () => {
  function upload(text: string, fields: Record<string, string> = {}) {
    const body = new FormData();
    const form = { fileInfoType: '21', name: 'clip.MP4', chunk: '0', chunks: '1', ...fields };
    for (const [name, value] of Object.entries(form)) body.append(name, value);
    body.append('file', new Blob([text]));
    return ask('/upload/Api/Upload/UploadFile', { method: 'POST', body });
  }

  test('parts are joined, served back under any suffix, and deleted', async () => {
    expect((await upload('one ', { chunks: '2' })).ResultCode).toBe(8001);
    const { FileUrl, FileId } = (await upload('two', { chunk: '1', chunks: '2' })).ResultData;
    const served = await sandbox.fetch(`${FileUrl}_watermark?x-oss-process=image/resize`);
    expect([served.headers.get('content-type'), await served.text()]).toEqual(['video/mp4', 'one two']);

    const remove = () => post('/upload/Api/Upload/DeleteOssFilesByFileId', { FileId });
    expect((await remove()).ResultCode).toBe(0);
    expect((await sandbox.fetch(FileUrl)).status).toBe(404);
    expect((await remove()).ResultCode).not.toBe(0);
  });

  test('a last part without the others is a failure', async () => {
    expect((await upload('two', { chunk: '1', chunks: '2' })).ResultMsg).toContain('不完整');
  });

  test('evidence gets a signed address, which expires', async () => {
    const { AuthorizeFileUrl } = (await upload('proof', { fileInfoType: '5', name: 'a.jpg' })).ResultData;
    expect((await sandbox.fetch(AuthorizeFileUrl)).status).toBe(200);
    sandbox.world.clock.advance(2, 'day');
    expect((await sandbox.fetch(AuthorizeFileUrl)).status).toBe(403);
  });

  test("the guarded picture needs the order service's token", async () => {
    const address = 'https://order.velmora.test/pictures/guarded.svg';
    const headers = { Authorization: `Bearer ${await savedChildToken(signIn().Token, 'order')}` };
    expect((await sandbox.fetch(address)).status).toBe(401);
    expect((await sandbox.fetch(address, { headers })).status).toBe(200);
  });
});

test('a code is bound to its address and purpose, is spent once and expires', () => {
  const { inbox, clock } = sandbox.world;
  const login = { to: '13800000001', purpose: 'login' };
  const { code } = inbox.send(login);
  expect(inbox.check({ ...login, purpose: 'pay' }, code)).toBe('wrong');
  expect(inbox.check({ ...login, to: '13800000002' }, code)).toBe('wrong');
  expect([inbox.spend(login, code), inbox.spend(login, code)]).toEqual(['valid', 'wrong']);

  const next = inbox.send(login);
  clock.advance(11, 'minute');
  expect(inbox.check(login, next.code)).toBe('expired');
});
