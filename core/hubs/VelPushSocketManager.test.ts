import { HubConnectionBuilder } from '@microsoft/signalr';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { pushConfigId } from '#/core/constants/settings';
import { AppActiveState } from '#/core/constants/storageKeys';
import { appState } from '#/core/platform/appState';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { toastStore } from '#/core/toast/toastStore';
import { buyerId, pushConnections } from '#/testing/hub';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { VelPushSocketManager } from './VelPushSocketManager';

let client: VelPushSocketManager;
/** The address of every socket that was opened. */
let attempts: string[];

async function goTo(state: 'active' | 'background' | 'inactive') {
  appState.set(state);
  await settle();
}

beforeEach(async () => {
  jest.useFakeTimers();
  attempts = [];
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(Socket, [address]) {
      attempts.push(address);
      return new Socket(address);
    },
  });
  await sandbox.signIn('buyer');
  client = new VelPushSocketManager();
});

afterEach(() => client.stop());

test('hands over parsed messages, drops unreadable ones and shows notices', async () => {
  await client.start();
  client.freeMsg = jest.fn();
  client.connectresult = jest.fn();
  client.stopClient = jest.fn();
  client.closeChatBusiness = jest.fn();
  const [connection] = pushConnections();
  connection?.send('stopClient', 'a');
  connection?.send('closeChatBusiness', 'b');
  connection?.send('freeMsg', 'not json');
  connection?.send('freeMsg', 'null');
  connection?.send('connectresult', null);
  connection?.send('connectresult', { arguments: [{ Msg: '连接成功' }] });
  sandbox.world.push.send(buyerId(), 11, { goodNum: 'G1' });
  await settle();

  expect(jest.mocked(client.freeMsg).mock.calls).toEqual([[{ Type: 11, Content: '{"goodNum":"G1"}' }]]);
  expect(client.stopClient).toHaveBeenCalledWith('a');
  expect(client.closeChatBusiness).toHaveBeenCalledWith('b');
  expect(client.connectresult).toHaveBeenCalledTimes(2);
  expect(toastStore.getSnapshot()).toMatchObject([{ content: '连接成功' }]);
});

test('disconnects in the background, and reconnects with the same token', async () => {
  await client.start();
  await goTo('inactive');
  await goTo('active');
  expect(attempts).toHaveLength(1);

  await goTo('background');
  expect(pushConnections()).toHaveLength(0);
  expect(await storage.get(AppActiveState)).toBe('background');
  await goTo('active');
  expect(pushConnections()).toHaveLength(1);
  expect(sandbox.calls(userTokenApi.userToken)).toHaveLength(1);

  client.stop();
  await goTo('background');
  await goTo('active');
  expect(pushConnections()).toHaveLength(0);
});

test.each([
  ['android', 'active', 2],
  ['android', 'inactive', 1],
  ['ios', 'inactive', 2],
] as const)('on %s, while %s, a dropped connection comes back as number %d', async (os, state, built) => {
  Object.assign(device, { os });
  const build = jest.spyOn(HubConnectionBuilder.prototype, 'build');
  await client.start();
  await goTo(state);
  pushConnections()[0]?.drop();
  await passTime(12_000);
  expect(build).toHaveBeenCalledTimes(built);
  expect(pushConnections()).toHaveLength(1);
});

test('reconnects when the service has closed its connection', async () => {
  await client.start();
  pushConnections()[0]?.dismiss('connectresult');
  await passTime(1000);
  expect(pushConnections()).toHaveLength(1);
  client.stopClient = () => client.stop();
  pushConnections()[0]?.dismiss('stopClient');
  await passTime(20_000);
  expect(pushConnections()).toHaveLength(0);
});

test('a service that closes each connection at once is tried less and less often, with new tokens', async () => {
  await client.start();
  for (let second = 0; second < 30; second++) {
    pushConnections()[0]?.dismiss('connectresult');
    await passTime(1000);
  }
  expect(attempts).toHaveLength(8);
  expect(sandbox.calls(userTokenApi.userToken)).toHaveLength(8);
});

test('opens nothing when it was stopped while waiting for its token', async () => {
  const release = sandbox.hold(userTokenApi.userToken);
  const started = client.start();
  await settle();
  client.stop();
  release();
  await started;
  expect(attempts).toEqual([]);
});

test('waits for the foreground if the app went to the background while its token was loading', async () => {
  const release = sandbox.hold(userTokenApi.userToken);
  void client.start();
  await goTo('background');
  release();
  await settle();
  expect(attempts).toEqual([]);
  await goTo('active');
  expect(pushConnections()).toHaveLength(1);
});

test('keeps asking for its token if answers are lost', async () => {
  sandbox.override(userTokenApi.userToken, { drop: true, times: 7 });
  await client.start();
  await passTime(25_000);
  expect(pushConnections()).toHaveLength(1);
});

test('stays without a connection when it is refused a token', async () => {
  sandbox.override(userTokenApi.userToken, { code: 9, times: 1 });
  await client.start();
  await goTo('background');
  await goTo('active');
  expect(attempts).toEqual([]);
});

describe('when the hub turns it away', () => {
  beforeEach(() => sandbox.override(userTokenApi.userToken, { data: { UserToken: 'a+b&c' } }));

  test('tries again at once, for five more rounds and then every ten seconds, with an encoded token', async () => {
    await client.start();
    const query = `userToken=a%2Bb%26c&source=android&clientid=${await device.uniqueId()}&configId=${pushConfigId}`;
    expect(attempts).toEqual(Array(2).fill(`wss://velpush.velmora.test/corsnew?${query}`));
    await passTime(9000);
    expect(attempts).toHaveLength(12);
    await passTime(10_000);
    expect(attempts).toHaveLength(14);
  });

  test('makes no second attempt once it has been stopped', async () => {
    globalThis.WebSocket = new Proxy(WebSocket, {
      construct(Socket, [address]) {
        queueMicrotask(() => client.stop());
        return new Socket(address);
      },
    });
    await client.start();
    await passTime(20_000);
    expect(attempts).toHaveLength(1);
  });
});
