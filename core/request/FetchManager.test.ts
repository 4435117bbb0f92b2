import { baseUrls } from '#/core/constants/services';
import { appEvents } from '#/core/events/appEvents';
import { crashReporter } from '#/core/platform/crashReporter';
import { device } from '#/core/platform/device';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { FetchManager } from './FetchManager';

const NETWORK_TOAST = '请检查您的网络是否已经连接';
const GOODS = `${baseUrls.GoodBaseUrl}/Api/Thing`;
const LOGIN = `${baseUrls.loginBaseUrl}/Api/Thing`;

const fetchSpy = jest.fn<Promise<Response>, [string, RequestInit]>();
const reports = jest.fn<void, [Error]>();

const replyWith = (body: string) => fetchSpy.mockImplementation(async () => new Response(body));
const envelope = (ResultCode: unknown, StatusCode: unknown = 0) =>
  JSON.stringify({ StatusCode, StatusData: { ResultCode, ResultMsg: '库存不足', ResultData: { Id: 7 } } });
const get = (options = {}) =>
  FetchManager.request({ method: 'get', address: GOODS, params: { Token: 's3cret' } }, options);

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { fetch: fetchSpy });
  crashReporter.attach({ captureException: reports });
  replyWith(envelope(0));
});

describe('what is sent', () => {
  test.each([
    ['post', 'application/json', 'application/json; charset=UTF-8', true, { Id: 7 }],
    ['postJson', '*/*', 'application/json;charset=UTF-8', true, { Id: 7 }],
    ['postJsonOrginData', '*/*', 'application/json;charset=UTF-8', false, JSON.parse(envelope(0)).StatusData],
  ] as const)('%s to the login service', async (method, Accept, type, namesDevice, result) => {
    const onSuccess = jest.fn();
    await FetchManager[method](LOGIN, { a: 1 }, onSuccess);

    const clientid = namesDevice ? await device.uniqueId() : undefined;
    expect(fetchSpy.mock.lastCall?.[1]).toMatchObject({
      method: 'POST',
      credentials: 'include',
      body: JSON.stringify({ a: 1, clientid }),
      headers: {
        Accept,
        'Content-Type': type,
        Authorization: 'Bearer null',
        'Cache-Control': 'no-cache, no-store',
        'user-agent': expect.stringMatching(/^Velmora,[\d.]+,Android,.*,v328,/),
      },
    });
    expect(onSuccess.mock.calls).toEqual([[result]]);
  });

  test('a get names the device last, only with parameters and only to the login and bind services', async () => {
    const bind = `${baseUrls.bindBaseUrl}/Api/Thing`;
    await FetchManager.get(LOGIN, { a: 1 });
    await FetchManager.get(bind, {});
    await FetchManager.get(LOGIN);
    await FetchManager.get(`${GOODS}?back=${LOGIN}`, { a: 1 });

    const id = await device.uniqueId();
    expect(fetchSpy.mock.calls.map(([address]) => address)).toEqual([
      `${LOGIN}?a=1&clientid=${id}`,
      `${bind}?clientid=${id}`,
      LOGIN,
      `${GOODS}?back=${LOGIN}&a=1`,
    ]);
  });
});

test.each([
  ['codes as texts', envelope('0', '0'), { ok: true, data: { Id: 7 } }],
  ['a result code as text', envelope('7001'), { kind: 'refusal', code: 7001, message: '库存不足' }],
  ['a status code other than 0', envelope(0, 500), { kind: 'refusal' }],
  ['a null status code', envelope(0, null), { kind: 'refusal' }],
  ['an empty result code', envelope(''), { kind: 'refusal' }],
  ['no status code', '{"StatusData":{"ResultCode":0}}', { kind: 'refusal', message: '' }],
  ['no status data', '{"StatusCode":0}', { kind: 'transport' }],
  ['null', 'null', { kind: 'transport' }],
  ['a page', '<html>502</html>', { kind: 'transport' }],
])('reads a reply with %s', async (_, body, outcome) => {
  replyWith(body);
  expect(await get()).toMatchObject(outcome);
});

test('a null field arrives as a missing one, except where null says something', async () => {
  const signed = { Sign: 'abc', Remark: null };
  const Pay = { KeyValues: signed, PayParaInfo: signed, PayData: signed };
  const kept = { Count: 0, SellerReputation: null, BindingId: null };
  const ResultData = {
    ...kept,
    Title: null,
    Rows: [{ Name: null, Id: '' }, null],
    Pay,
  };
  replyWith(JSON.stringify({ StatusCode: 0, StatusData: { ResultCode: 0, ResultData } }));

  expect(await get()).toEqual({
    ok: true,
    data: { ...kept, Rows: [{ Id: '' }, null], Pay },
  });
});

describe('a refusal', () => {
  test.each([
    [undefined, ['库存不足']],
    [true, []],
    [[5], []],
    [[6], ['库存不足']],
  ])('with quiet %j ends the loading toast and then shows %j', async (quiet, shown) => {
    replyWith(envelope(5));
    ToastUtil.showLoadingWithText('提交中');
    await get({ quiet });
    expect(shownToasts()).toEqual([]);
    await passTime(100);
    expect(shownToasts()).toEqual(shown);
  });

  test("that is quiet leaves another call's message up", async () => {
    replyWith(envelope(5));
    ToastUtil.showText('商品不存在');
    await get({ quiet: true });
    expect(shownToasts()).toEqual(['商品不存在']);
  });

  test('goes to the failure callback in place of a toast', async () => {
    replyWith(envelope(5));
    const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
    await FetchManager.get(GOODS, undefined, onSuccess, onFailure);
    await passTime(100);
    expect(onFailure.mock.calls).toEqual([[expect.objectContaining({ envelope: JSON.parse(envelope(5)) })]]);
    expect(onSuccess).not.toHaveBeenCalled();
    expect(shownToasts()).toEqual([]);
  });

  test('with 4002 asks for real-name verification a second later, even when quiet', async () => {
    replyWith(envelope(4002));
    const asked = jest.fn();
    appEvents.on('RealNameRequired', asked);
    await get({ quiet: true });
    await passTime(999);
    expect(asked).not.toHaveBeenCalled();
    await passTime(1);
    expect(asked).toHaveBeenCalledTimes(1);
  });
});

describe('a transport failure', () => {
  test.each([
    ['get', 1],
    ['post', 1],
    ['postJson', 0],
    ['postJsonOrginData', 0],
  ] as const)('of %s is shown, reaches the caller once and is reported %i times', async (method, times) => {
    fetchSpy.mockImplementation((address) => Promise.reject(new TypeError(`Failed to fetch ${address}`)));
    const onFailure = jest.fn();
    await FetchManager[method](`${GOODS}?a=s3cret`, { Token: 's3cret' }, undefined, onFailure);
    await passTime(100);

    expect(onFailure.mock.calls).toEqual([[{ ok: false, kind: 'transport' }]]);
    expect(shownToasts()).toEqual([NETWORK_TOAST]);
    expect(reports.mock.calls.map(([error]) => error.message)).toEqual(
      Array(times).fill(`网络报错: 请求地址:${GOODS},错误原因:TypeError: Failed to fetch ${GOODS}`),
    );
  });

  test('from an unreadable reply is reported without the reply', async () => {
    replyWith('{"ChildToken":"s3cret"');
    await get();
    const report = reports.mock.lastCall?.[0];
    expect(report?.message).toContain(`网络请求错误: 请求地址:${GOODS},错误原因:`);
    expect(`${report?.message}${report?.stack}`).not.toContain('s3cret');
  });

  test('ends a request whose body never arrives', async () => {
    fetchSpy.mockResolvedValue(Object.assign(new Response(), { text: () => new Promise(() => {}) }));
    const outcome = get();
    await passTime(30_000);
    expect(await outcome).toEqual({ ok: false, kind: 'transport' });
    expect(fetchSpy.mock.lastCall?.[1].signal?.aborted).toBe(true);
  });
});

test("an error in a caller's callback is reported as itself and is no second outcome", async () => {
  ToastUtil.showLoadingWithText('提交中');
  const onFailure = jest.fn();
  await FetchManager.post(GOODS, {}, () => JSON.parse('{'), onFailure);
  await passTime(100);

  expect(reports.mock.calls.map(([error]) => error.name)).toEqual(['SyntaxError']);
  expect(onFailure).not.toHaveBeenCalled();
  expect(shownToasts()).toEqual([]);
});
