/*
 * Tests the sandbox from outside, mostly through HTTP calls to one server that all tests share.
 * The push hub test runs the same script with the SignalR client over a real socket and in
 * process, while the frame test drives `converse` directly with a fake transport. Because the
 * server's state outlives each test, a test must not leave behind anything that would disturb the
 * next.
 */
import {
  HttpTransportType,
  HubConnectionBuilder,
  type IHttpConnectionOptions,
  LogLevel,
} from '@microsoft/signalr';
import type { Hub } from '#/sandbox/hubs/hub';
import { converse } from '#/sandbox/hubs/protocol';
import { pushHub } from '#/sandbox/hubs/push';
import { startSandboxInProcess } from '#/sandbox/inProcess';
import { startSandbox } from '#/sandbox/server';
import { createWorld } from '#/sandbox/world/world';

let server: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  // No port is given, so the server picks free ones.
  server = await startSandbox({ webRoot: `${__dirname}/desk` });
});
afterAll(() => server.close());

/**
 * A body makes the call a POST; without one it is a GET.
 */
const send = (path: string, body?: object, headers?: HeadersInit) =>
  fetch(server.url + path, body ? { method: 'POST', body: JSON.stringify(body), headers } : { headers });

/**
 * Walks through the sign-in chain: session token, child token, saved child token, user token. The
 * calls run one after another because each needs an earlier result. `data` unwraps the gateway's
 * envelope, which the control route's answer does not have.
 */
async function fetchUserToken(account: string) {
  const data = async (response: Promise<Response>) => (await (await response).json()).StatusData.ResultData;
  const { Token } = await (await send('/_control/session', { account })).json();
  const child = await data(
    send(`/login/Api/Login/GetChildToken?Token=${Token}&ServiceType=newuser.velmora.test`),
  );
  await send('/newuser/Api/Token/Save', child);
  const headers = { Authorization: `Bearer ${child.ChildToken}` };
  return (await data(send('/newuser/Api/User/UserCenter/GetUserToken', undefined, headers))).UserToken;
}

/**
 * Each entry is a function, so `server` is read when a test runs; at load time `beforeAll` has not
 * set it yet.
 */
const TRANSPORTS = {
  'over a socket': async () => ({
    base: `${server.url}/velpush`,
    userToken: await fetchUserToken('buyer'),
    act: (name: string, input: object) => send(`/_control/act/${name}`, input),
    options: {},
  }),
  'in process': async () => {
    const { world, act, WebSocket } = startSandboxInProcess();
    const userToken = world.sessions.userToken(world.users.named('buyer'));
    return { base: 'https://velpush.velmora.test', userToken, act, options: { WebSocket } };
  },
};

test.each(Object.entries(TRANSPORTS))('the official client uses the push hub %s', async (_, transport) => {
  const { base, userToken, act, options } = await transport();
  // Skipping negotiation makes the client open the WebSocket at once, and SignalR allows that only
  // with this transport.
  const settings: IHttpConnectionOptions = {
    skipNegotiation: true,
    transport: HttpTransportType.WebSockets,
    ...options,
  };
  const connect = (token: string) =>
    new HubConnectionBuilder()
      .withUrl(`${base}/corsnew?userToken=${token}`, settings)
      .configureLogging(LogLevel.None)
      .build();
  await expect(connect('forged').start()).rejects.toThrow();

  const hub = connect(userToken);
  // Listens before the connection starts, so that no message can be missed.
  const message = new Promise<string>((resolve) => hub.on('freeMsg', (text) => resolve(text)));
  const closed = new Promise((resolve) => hub.onclose(resolve));
  await hub.start();
  // The failed call must leave the connection open, since the pushes below use it.
  await expect(hub.invoke('nothing')).rejects.toThrow('no method');

  // Pushed to the seller first: if it leaked to the buyer, the promise would resolve with count 9
  // instead of 3.
  await act('push', { account: 'seller', type: 1, content: '{"Count":9}' });
  await act('push', { account: 'buyer', type: 1, content: '{"Count":3}' });
  expect(JSON.parse(await message)).toEqual({ Type: 1, Content: '{"Count":3}' });

  await act('drop-connection', { account: 'buyer', hub: 'push' });
  // SignalR passes an error when the connection is lost, but none after a deliberate stop.
  expect(await closed).toBeInstanceOf(Error);
});

test('a hub method answers its caller, and a malformed frame closes only that connection', async () => {
  const world = createWorld();
  const buyer = world.users.named('buyer');
  const hub: Hub = { ...pushHub, methods: { greet: ({ user }, word: string) => `${word} ${user.id}` } };
  const transport = { send: jest.fn(), cut: jest.fn() };
  const { receive } = converse(hub, buyer, world, transport);

  receive('{"protocol":"json"}\u001e{"type":1,"invocationId":"7","target":"greet","arguments":["hi"]}\u001e');
  // The answer is sent asynchronously; this lets pending promises finish first.
  await new Promise(setImmediate);
  expect(transport.send).toHaveBeenLastCalledWith(
    '{"type":3,"invocationId":"7","result":"hi 10086001"}\u001e',
  );

  receive('{\u001e');
  expect(transport.cut).toHaveBeenCalled();
  expect(world.connections.of(hub.name, buyer.id)).toEqual([]);
});

test('a dropped call breaks the connection and nothing else', async () => {
  const path = '/login/Api/Login/isLoginByRefreshToken';
  await send('/_control/override', { path, drop: true, times: 1 });
  // The server promises two bytes and sends one, so the failure may appear only when the body is
  // read. The override applies once, so the next call succeeds.
  await expect(send(path).then((response) => response.text())).rejects.toThrow();
  expect((await send(path)).ok).toBe(true);
});

test('another origin may send cookies and a token', async () => {
  const origin = 'http://localhost:8081';
  const { headers } = await fetch(`${server.url}/goods/Api/Token/Save`, {
    method: 'OPTIONS',
    headers: { origin, 'access-control-request-headers': 'authorization' },
  });
  expect(Object.fromEntries(headers)).toMatchObject({
    'access-control-allow-origin': origin,
    'access-control-allow-credentials': 'true',
    'access-control-allow-headers': 'authorization',
  });
});

test('the web export is served, and nothing beside it', async () => {
  expect((await send('/app/?os=ios')).headers.get('content-type')).toContain('text/html');
  // The encoded slash keeps `fetch` from resolving the ".." itself, so the path reaches the server
  // intact.
  expect((await send('/app/..%2Fserver.ts')).status).toBe(404);
});

test('a taken port is named in one line', async () => {
  // With an explicit port the server tries only once, so the clash is reported at once.
  await expect(startSandbox({ port: server.port })).rejects.toThrow(`Port ${server.port} is taken.`);
});
