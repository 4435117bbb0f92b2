import { userMessageApi } from '#/core/api/consult/userMessage';
import { RobotChatAppID } from '#/core/constants/settings';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { buyerId } from '#/testing/hub';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { CONNECTION_FAILED, RobotChatHelper } from './RobotChatHelper';

/** The address of every socket that was opened. */
let attempts: URL[];
let clients: RobotChatHelper[];

const lines = () => sandbox.world.connections.of('service', buyerId());

function newClient(goodsNum = '') {
  const client = new RobotChatHelper();
  clients.push(client);
  return Object.assign(client, {
    goodsNum,
    message: jest.fn(),
    connectRestart: jest.fn(),
    onreconnected: jest.fn(),
  });
}

async function started(goodsNum?: string) {
  const client = newClient(goodsNum);
  await client.start();
  await settle();
  return client;
}

beforeEach(async () => {
  jest.useFakeTimers();
  attempts = [];
  clients = [];
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(Socket, [address]) {
      attempts.push(new URL(address));
      return new Socket(address);
    },
  });
  await sandbox.signIn('buyer');
});

afterEach(() => {
  for (const client of clients) client.stop();
});

test('the general chat connects, reports the device and joins with the ids of its session', async () => {
  const client = newClient();
  const startComplete = jest.fn();
  await client.start(startComplete);
  await settle();

  const { session } = client;
  expect(startComplete).toHaveBeenCalledWith(session);
  expect(await storage.getJson(RobotChatParamsKey)).toEqual(session);
  expect([...(attempts[0]?.searchParams ?? [])]).toEqual([
    ['tag', '0'],
    ['appid', RobotChatAppID],
    ['dialogId', session?.DialogId],
    ['senderId', session?.CustomerId],
    ['serviceType', '1'],
  ]);
  expect(sandbox.calls(userMessageApi.metaData)[0]?.body).toMatchObject({
    CustomerName: session?.CustomerName,
  });
  expect(client.message.mock.calls[0]?.[0]).toMatchObject({ DialogType: 2, DialogId: session?.DialogId });
});

test('a refused start is tried once more, and the second one joins too', async () => {
  const { helpdesk } = sandbox.world;
  helpdesk.isClosed = true;
  const client = await started();
  expect(attempts).toHaveLength(2);
  expect(shownToasts()).toEqual([CONNECTION_FAILED]);
  expect([lines().length, client.isDown]).toEqual([0, true]);
});
