import { ServiceSender } from '#/core/api/consult/serviceChat';
import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { ClearChatList, RobotChatNews } from '#/core/constants/events';
import { GoodsDetailServiceAppID, RobotChatAppID } from '#/core/constants/settings';
import { ChatGoodsNumList, RobotChatParamsKey } from '#/core/constants/storageKeys';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { LoginTool } from '#/core/session/LoginTool';
import { listenTo } from '#/testing/events';
import { buyerId } from '#/testing/hub';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts, shownToasts } from '#/testing/toasts';
import { CONNECTION_FAILED, RobotChatHelper, type Say, serviceClients } from './RobotChatHelper';

const GOODS = 'ZH0001';

/** The URL of every socket that was opened, and what each attempt does first. */
let attempts: URL[];
let onAttempt: () => void;
let clients: RobotChatHelper[];

const connections = () => sandbox.world.connections.of('service', buyerId());
const saying =
  (text: string): Say =>
  (hub, toRobot) =>
    hub.sendNormalMessage(text, '', toRobot);
/** What the user has said in the dialog of a session. */
const saidIn = (session: RobotChatHelper['session']) =>
  (sandbox.world.helpdesk.dialogs.get(session?.DialogId)?.messages ?? [])
    .filter(({ SenderType }) => SenderType === ServiceSender.User)
    .map(({ Content }) => Content);
const closeHub = (isClosed: boolean) => Object.assign(sandbox.world.helpdesk, { isClosed });

function newClient(goodsNum = '') {
  const client = Object.assign(new RobotChatHelper(), {
    goodsNum,
    message: jest.fn(),
    connectRestart: jest.fn(),
  });
  clients.push(client);
  return client;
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
  onAttempt = () => {};
  clients = [];
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(Socket, [address]) {
      attempts.push(new URL(address));
      onAttempt();
      return new Socket(address);
    },
  });
  await sandbox.signIn('buyer');
});

afterEach(() => {
  for (const client of clients) client.stop();
});

test('the general chat connects, reports the device and joins by the ids of its session', async () => {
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

test('a chat about goods joins at once, and is stored only once it has been filed under them', async () => {
  await storage.setJson(GOODS, { CustomerId: 'x', CustomerName: 'a#b', DialogId: 'former' });
  const file = sandbox.hold(serviceDialogApi.relateGoods);
  const client = await started(GOODS);
  expect(sandbox.calls(userMessageApi.firstVisit)[0]?.query).toMatchObject({
    appid: GoodsDetailServiceAppID,
    RelatedId: GOODS,
    customerNameold: 'a#b',
  });
  expect([...(attempts[0]?.searchParams ?? [])].at(-1)).toEqual(['relatedid', GOODS]);
  expect(client.message.mock.calls[0]?.[0]).toMatchObject({ DialogId: client.session?.DialogId });
  expect(await storage.getJson(GOODS)).toMatchObject({ DialogId: 'former' });

  client.takeOverDialog('next');
  file();
  await settle();
  expect(await storage.getJson(GOODS)).toMatchObject({ DialogId: 'next' });
  expect(await storage.getJson(ChatGoodsNumList)).toEqual([GOODS]);
});

test('a chat that cannot be filed under its goods works all the same', async () => {
  sandbox.override(serviceDialogApi.relateGoods, { code: 9, message: '稍后再试' });
  const client = await started(GOODS);
  expect(await client.sendNormalMessage('在吗', '', true)).toBe(true);
  expect(await storage.get(GOODS)).toBeNull();
  expect(await storage.get(ChatGoodsNumList)).toBeNull();
});

test('the list of consultations is told what the user writes to an agent, and what has been read', async () => {
  const [news, read] = [listenTo(RobotChatNews), listenTo(ClearChatList)];
  const client = await started(GOODS);
  await client.sendImageMessage('//img/a.png', true);
  await client.sendImageMessage('//img/a.png', false);
  await client.sendNormalMessage('在吗', '', false);
  await client.sendMarkMessageReadMessage('1', 'agent');
  expect(news.mock.calls.map(([{ content }]) => content)).toEqual([
    { goodNum: GOODS, Content: '[图片]', isUser: true },
    { goodNum: GOODS, Content: '在吗', isUser: true },
  ]);
  expect(read).toHaveBeenCalledWith({ goodsNum: GOODS });
});

test('a send resolves to true if the hub accepted the message', async () => {
  const client = newClient();
  expect(await client.sendNormalMessage('too early', '', true)).toBe(false);
  await client.start();
  expect(await client.sendNormalMessage('hi', '', true)).toBe(true);
  client.takeOverDialog('unknown');
  expect(await client.sendNormalMessage('refused', '', true)).toBe(false);
  connections()[0]?.drop();
  await settle();
  expect(await client.sendNormalMessage('no line', '', true)).toBe(false);
});

test('a refused start is tried once more, and joins if that succeeds', async () => {
  closeHub(true);
  const unlucky = await started();
  expect(attempts).toHaveLength(2);
  expect(shownToasts()).toEqual([CONNECTION_FAILED]);
  expect(unlucky.isDown).toBe(true);

  onAttempt = () => closeHub(attempts.length === 3);
  const client = await started();
  expect(attempts).toHaveLength(4);
  expect(client.message).toHaveBeenCalled();
  expect(client.isDown).toBe(false);
});

test('without a session there is no connection', async () => {
  sandbox.override(userMessageApi.firstVisit, { data: {}, times: 1 });
  expect((await started()).isDown).toBe(true);
  await sandbox.signIn('barred');
  expect((await started()).session).toBeUndefined();
  expect(await awaitedToasts()).toEqual(['账户异常，暂无法联系咨询客服']);
  expect(attempts).toEqual([]);
});

describe('when the hub asks for a restart', () => {
  test('it is tried six times, ever more slowly', async () => {
    const client = await started();
    closeHub(true);
    const times: number[] = [];
    connections()[0]?.dismiss('stopClient');
    onAttempt = () => times.push(Date.now());
    await passTime(300_000);
    // The first attempt comes before the connection has closed.
    expect(times.slice(1).map((time, index) => time - (times[index] ?? 0))).toEqual([
      2000, 10_000, 30_000, 60_000,
    ]);
    expect(client.connectRestart).not.toHaveBeenCalled();
    expect(client.isDown).toBe(true);
  });

  test('it reports once the connection is back', async () => {
    const client = await started();
    connections()[0]?.dismiss('stopClient');
    await passTime(500);
    expect(connections()).toHaveLength(1);
    expect(client.connectRestart).not.toHaveBeenCalled();
    await passTime(500);
    expect(client.connectRestart).toHaveBeenCalledTimes(1);
  });

  test('nothing more is tried once the chat has been left', async () => {
    const client = await started();
    closeHub(true);
    connections()[0]?.dismiss('stopClient');
    await passTime(1000);
    const tried = attempts.length;
    client.stop();
    closeHub(false);
    await passTime(300_000);
    expect(attempts).toHaveLength(tried);
  });
});

test.each([
  ['the session', userMessageApi.firstVisit, 0],
  ['the hub', undefined, 1],
] as const)(
  'a client that is stopped while it waits for %s opens nothing more',
  async (_what, held, opened) => {
    const client = newClient();
    const release = held && sandbox.hold(held);
    onAttempt = () => client.stop();
    const startComplete = jest.fn();
    const starting = client.start(startComplete);
    await settle();
    if (held) client.stop();
    release?.();
    await starting;
    await passTime(5000);
    expect(attempts).toHaveLength(opened);
    expect(connections()).toEqual([]);
    expect(startComplete).not.toHaveBeenCalled();
    expect(shownToasts()).toEqual([]);
  },
);

test('a text that waits for a lost connection is sent in the next session', async () => {
  const client = await started();
  closeHub(true);
  connections()[0]?.drop();
  await passTime(3000);
  const delivery = client.deliver(saying('在吗'));
  closeHub(false);
  await client.start();
  expect(await delivery).toBe(true);
});

test('a text behind one that is lost with its connection is sent after the reconnect', async () => {
  const client = await started();
  connections()[0]?.silence();
  const deliveries = Promise.all(['one', 'two'].map((text) => client.deliver(saying(text))));
  await settle();
  closeHub(true);
  connections()[0]?.drop();
  await passTime(3000);
  closeHub(false);
  await passTime(5000);
  expect(await deliveries).toEqual([false, true]);
});

test('a logout ends the chat, for the user to begin anew when they are back', async () => {
  const client = await started();
  appEvents.emit('UserLoginOutSuccessNoti');
  await settle();
  expect([connections(), client.isDown]).toEqual([[], true]);
});

describe('a client whose chat has been left', () => {
  test('sends all its messages, in order and over a new connection if needed, and then ends', async () => {
    const client = serviceClients.take(GOODS);
    await client.start();
    const { session } = client;
    closeHub(true);
    connections()[0]?.dismiss('closeChat');
    await settle();
    const deliveries = [
      client.deliver(saying('one')),
      client.deliver(delay(3000).then(() => saying('three'))),
      client.deliver(saying('two')),
    ];
    serviceClients.leave(GOODS, client);
    closeHub(false);
    await passTime(1000);
    expect(serviceClients.take('')).not.toBe(client);
    expect(serviceClients.take(GOODS)).toBe(client);
    await passTime(3000);
    expect(await Promise.all(deliveries)).toEqual([true, true, true]);
    expect(saidIn(session)).toEqual(['one', 'two', 'three']);
    expect(connections()).toEqual([]);
    expect(serviceClients.take(GOODS)).not.toBe(client);
  });

  test('is reused with its pending messages', async () => {
    const release = sandbox.hold(userMessageApi.firstVisit);
    const client = serviceClients.take('');
    void client.start();
    const first = client.deliver(saying('one'));
    serviceClients.leave('', client);
    const again = serviceClients.take('');
    void again.start();
    const second = again.deliver(saying('two'));
    release();
    await settle();
    expect(await Promise.all([first, second])).toEqual([true, true]);
    expect(saidIn(again.session).slice(-2)).toEqual(['one', 'two']);
    expect(connections()).toHaveLength(1);
    serviceClients.leave('', again);
  });

  test('sends nothing more once the user has logged out, not even for the next user', async () => {
    const client = serviceClients.take('');
    await client.start();
    const upload = client.deliver(delay(3000).then(() => saying('mine')));
    serviceClients.leave('', client);
    await LoginTool.logoutAccount();
    appEvents.emit('UserLoginOutSuccessNoti');
    const visitors = serviceClients.take('');
    await visitors.start();
    await passTime(4000);
    expect(await upload).toBe(false);
    expect(visitors).not.toBe(client);
    expect(saidIn(visitors.session)).toEqual([]);
    serviceClients.leave('', visitors);
  });
});

test('a refused text makes neither the next text nor the next session fail', async () => {
  const client = await started();
  const dialog = sandbox.world.helpdesk.dialogs.get(client.session?.DialogId);
  // The service has ended the dialog without telling the chat.
  if (dialog) dialog.stage = 'ended';
  const deliveries = Promise.all(['one', 'two', 'three'].map((text) => client.deliver(saying(text))));
  await settle();
  expect(await deliveries).toEqual([false, true, true]);
  expect(saidIn(client.session)).toEqual(['two', 'three']);
  expect(sandbox.calls(userMessageApi.firstVisit)).toHaveLength(2);
});
