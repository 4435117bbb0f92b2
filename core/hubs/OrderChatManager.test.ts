import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { STALE_SIGN } from '#/core/api/imservice/hub';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts } from '#/testing/toasts';
import { OrderChatManager } from './OrderChatManager';

type Answers = Record<string, () => unknown>;

/** A client on connections without a socket. `log` holds every start, every invoke and the body of every message. */
function setUp() {
  const log: string[] = [];
  const answers: Answers = { getUserCheckSign: () => 'sign' };
  const connections: { state: string; events: Record<string, (payload: unknown) => void> }[] = [];

  const client = new OrderChatManager(async () => {
    const connection = {
      state: 'Disconnected',
      events: {} as Record<string, (payload: unknown) => void>,
      on(event: string, handle: (payload: unknown) => void) {
        connection.events[event] = handle;
      },
      onreconnecting() {},
      async start() {
        log.push('start');
        answers.start?.();
        connection.state = 'Connected';
      },
      async stop() {
        connection.state = 'Disconnected';
      },
      async invoke(method: string, first: { Content: string }) {
        if (method === 'sendMsg') log.push(JSON.parse(first.Content).MsgContent);
        else if (method !== 'getUserCheckSign') log.push(method);
        return answers[method]?.();
      },
    };
    connections.push(connection);
    return connection;
  });

  /** Tells of each text whether it went out, or why the hub has refused it. */
  const send = (...texts: string[]) =>
    Promise.all(
      texts.map(async (text) => {
        const message = client.generateMessage(ChatContentType.Text, text, 'g', 'me', 'you');
        const { isSent, refusal } = await client.sendMsg(message);
        return refusal ?? isSent;
      }),
    );
  const drop = () => Object.assign(connections.at(-1) ?? {}, { state: 'Disconnected' });
  return { client, log, answers, connections, send, drop };
}

const fault = () => {
  throw new Error('cut');
};

beforeEach(async () => {
  jest.useFakeTimers();
  await sandbox.signIn('buyer');
});

test('a client stays disconnected while its user is logged out, and reconnects when they return', async () => {
  const { client, log, connections } = setUp();
  await client.start(() => log.push('complete'));
  appEvents.emit('UserLoginOutSuccessNoti');
  expect(connections[0]?.state).toBe('Disconnected');
  appState.set('background');
  appState.set('active');
  await settle();
  expect(log).toEqual(['start', 'complete']);

  appEvents.emit('UserLoginSuccessNoti');
  await settle();
  expect(log).toEqual(['start', 'complete', 'start', 'complete']);
  expect(sandbox.calls(userTokenApi.userToken)).toHaveLength(2);
});

test('a lost connection is retried after ten seconds, with new tokens if the hub has refused it', async () => {
  const { client, log, answers, drop } = setUp();
  await client.start(() => log.push('complete'));
  drop();
  answers.start = fault;
  await passTime(10_000);
  answers.start = () => undefined;
  await passTime(10_000);
  expect(log).toEqual(['start', 'complete', 'start', 'start', 'complete']);
  expect(sandbox.calls(userTokenApi.userToken)).toHaveLength(2);
});

test('messages sent during a restart go in order, and only a return of the app calls `startComplete` again', async () => {
  const { client, log, send, drop } = setUp();
  expect(await send('never started')).toEqual([false]);
  await client.start(() => log.push('complete'));
  drop();
  expect(await send('one', 'two')).toEqual([true, true]);
  appState.set('background');
  await send('three');
  appState.set('active');
  await settle();

  expect(log).toEqual(['start', 'complete', 'start', 'one', 'two', 'start', 'three', 'start', 'complete']);
});

test('a message refused for its check sign is sent again before the others, but only three times', async () => {
  const { client, log, answers, send } = setUp();
  await client.start();
  const verdicts = [STALE_SIGN];
  answers.sendMsg = () => ({ ResultMsg: verdicts.shift() });
  await send('one', 'two');
  expect(log).toEqual(['start', 'one', 'start', 'one', 'two']);

  answers.sendMsg = () => ({ ResultMsg: STALE_SIGN });
  expect(await send('three')).toEqual([false]);
  expect(log.filter((entry) => entry === 'three')).toHaveLength(4);
});

test('a message that the hub refuses is reported with its reason, and the connection stays', async () => {
  const { client, log, answers, send } = setUp();
  await client.start();
  answers.sendMsg = () => ({ ResultCode: 1, ResultMsg: '会话已关闭' });
  expect(await send('one')).toEqual(['会话已关闭']);
  answers.sendMsg = () => ({ ResultCode: 0, ResultMsg: '发送成功' });
  expect(await send('two')).toEqual([true]);
  expect(log).toEqual(['start', 'one', 'two']);
});

test.each<[string, Answers, string[]]>([
  ['start', { start: fault }, []],
  ['sign', { getUserCheckSign: () => '' }, []],
  ['invoke', { sendMsg: fault }, ['lost']],
  ['answer', { sendMsg: () => new Promise(() => undefined) }, ['lost']],
])('a message whose %s fails is reported and not repeated', async (_step, faults, tried) => {
  const { client, log, answers, send, drop } = setUp();
  await client.start();
  drop();
  Object.assign(answers, faults);
  const sending = send('lost');
  await passTime(10_000);
  expect(await sending).toEqual([false]);

  Object.assign(answers, { start: undefined, sendMsg: undefined, getUserCheckSign: () => 'sign' });
  await send('next');
  expect(log.filter((entry) => entry !== 'start')).toEqual([...tried, 'next']);
});

test('a message without an answer does not make those behind it fail', async () => {
  const { client, answers, send } = setUp();
  await client.start();
  answers.sendMsg = () => new Promise(() => undefined);
  const sending = send('lost', 'next', 'last');
  await settle();
  answers.sendMsg = () => undefined;
  await passTime(10_000);
  expect(await sending).toEqual([false, true, true]);
});

test.each(['stop', 'stopOnly'] as const)('%s waits for the message that is being sent', async (leave) => {
  const { client, answers, connections, send } = setUp();
  await client.start();
  let answer = (_: object) => {};
  answers.sendMsg = () => new Promise((resolve) => (answer = resolve));
  const sending = send('bye');
  await settle();
  client[leave]();
  expect(connections[0]?.state).toBe('Connected');
  answer({});
  expect(await sending).toEqual([true]);
  expect(connections.map(({ state }) => state)).toEqual(['Disconnected']);
});

describe('a client whose chat has been left', () => {
  test('sends all its messages, over a new connection if needed, and then ends', async () => {
    const { client, log, answers, connections, send, drop } = setUp();
    await client.start(() => log.push('complete'));
    client.message = jest.fn();
    let endUpload = () => {};
    client.keepFor(new Promise<void>((resolve) => (endUpload = resolve)));
    drop();
    answers.start = fault;
    const sending = send('one', 'two');
    client.stop();
    await passTime(2500);
    answers.start = () => undefined;
    await passTime(1000);
    expect(await sending).toEqual([true, true]);

    drop();
    appState.set('background');
    expect(await send('picture')).toEqual([true]);
    connections.at(-1)?.events.message?.({});
    endUpload();
    await settle();
    expect(log.filter((entry) => entry !== 'start')).toEqual(['complete', 'one', 'two', 'picture']);
    expect(client.message).not.toHaveBeenCalled();
    expect(connections.filter(({ state }) => state === 'Connected')).toEqual([]);
    expect(await send('late')).toEqual([false]);
  });

  test('is reused with its pending messages, and drops them at logout', async () => {
    const { client, log, answers, send } = setUp();
    await client.start();
    let answer = (_: object) => {};
    answers.sendMsg = () => new Promise((resolve) => (answer = resolve));
    const left = send('one', 'two');
    client.stop();
    expect(client.isSendingOn).toBe(true);
    void client.start(() => log.push('back'));
    const next = send('three');
    answers.sendMsg = () => undefined;
    await settle();
    answer({});
    expect([...(await left), ...(await next)]).toEqual([true, true, true]);
    expect(log).toEqual(['start', 'one', 'start', 'back', 'two', 'three']);

    answers.sendMsg = () => new Promise(() => undefined);
    const dropped = send('four', 'five');
    client.stop();
    appEvents.emit('UserLoginOutSuccessNoti');
    appEvents.emit('UserLoginSuccessNoti');
    await passTime(10_000);
    expect(await dropped).toEqual([false, false]);
    expect(log.at(-1)).toBe('four');
  });

  test('shows no error for what it tries again', async () => {
    const { client, answers, send, drop } = setUp();
    await client.start();
    drop();
    answers.start = fault;
    sandbox.override(userTokenApi.userToken, { drop: true });
    const sending = send('one');
    client.stop();
    await passTime(3000);
    expect(await awaitedToasts()).toEqual([]);
    await passTime(10_000);
    expect(await sending).toEqual([false]);
  });

  test('does not wait for uploads of a user who has logged out', async () => {
    const { client, log } = setUp();
    await client.start();
    // Never settles, like an upload after another user has logged in.
    const upload = new Promise(() => undefined);
    client.keepFor(upload);
    appEvents.emit('UserLoginOutSuccessNoti');
    client.keepFor(upload);
    client.stop();
    appEvents.emit('UserLoginSuccessNoti');
    appState.set('background');
    appState.set('active');
    await passTime(10_000);
    expect(log).toEqual(['start']);
  });
});

test('a pre-sale client asks for its conversations before it sends', async () => {
  const { client, log, send } = setUp();
  client.isPreSale = true;
  void client.start();
  await send('one');
  expect(log).toEqual(['start', 'getHaveDialogGroupsByBusinessId', 'one']);
});

test('a stopped client never connects, and calls no slot', async () => {
  const waiting = setUp();
  const release = sandbox.hold(userTokenApi.userToken);
  void waiting.client.start();
  await settle();
  waiting.client.stop();
  release();
  expect(await waiting.send('late')).toEqual([false]);
  expect(waiting.log).toEqual([]);

  const { client, connections } = setUp();
  client.message = jest.fn();
  await client.start();
  client.stop();
  connections[0]?.events.message?.({});
  expect(client.message).not.toHaveBeenCalled();
});
