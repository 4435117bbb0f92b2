import {
  AgentDialogType,
  ControlDialogType,
  RobotDialogType,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { receive } from './receive';
import { type ChatState, initialChat, reloading, startingAnew, withItems } from './state';
import { viewOf } from './viewOf';

type Message = Partial<ServiceChatMessage>;

const { Agent, Robot, Control } = ServiceAppType;

const saying = (Content: string, rest: Message = {}): Message => ({
  AppType: Robot,
  DialogType: RobotDialogType.Message,
  Content,
  ContentType: 1,
  SenderType: ServiceSender.Robot,
  ...rest,
});

/** A record of the dialog "d". */
const numbered = (number: number, rest?: Message) =>
  saying(`message ${number}`, { DialogId: 'd', SerialNumber: String(number), ...rest });

const batch = (...records: unknown[]): Message => ({
  AppType: Agent,
  DialogType: AgentDialogType.History,
  Content: JSON.stringify(records),
});

const control = (DialogType: number, addition?: object, rest?: Message): Message => ({
  AppType: Control,
  DialogType,
  AdditionContent: addition && JSON.stringify(addition),
  ...rest,
});

/** The state and the effects after the last of the messages. */
function after(start: ChatState, ...messages: unknown[]) {
  let step = { state: start, effects: [] } as ReturnType<typeof receive>;
  for (const message of messages) step = receive(step.state, message);
  return { ...step, kinds: step.effects.map(({ kind }) => kind) };
}

const texts = ({ items }: ChatState) => items.map(({ Content }) => Content);

const held = after(initialChat, batch(numbered(3), numbered(4))).state;

test.each<[string, Message, string[]]>([
  ['a text of the robot', saying('hi'), ['hi']],
  ['a text that is JSON', saying('[1,2]'), ['[1,2]']],
  ['a text that lists nothing', saying('[null]'), ['[null]']],
  ['an empty batch', saying('[]'), []],
  ['a notice among agents', saying('busy', { AppType: Agent, DialogType: 9 }), []],
  [
    'a history that is empty',
    saying('{"list":[]}', { AppType: Agent, DialogType: AgentDialogType.History }),
    [],
  ],
  ['a notice', control(ControlDialogType.Notice, undefined, { Content: 'moved', ContentType: 1 }), ['moved']],
  [
    'a notice of no kind',
    control(ControlDialogType.Notice, undefined, { Content: 'moved', ContentType: 0 }),
    [],
  ],
  ['the verdict on an answer', saying('2', { DialogType: RobotDialogType.Unresolved }), []],
  [
    'a control message without a rule',
    control(ControlDialogType.RobotNotice, undefined, { Content: 'x' }),
    [],
  ],
  ['an unknown kind', saying('x', { AppType: 9 as ServiceAppType }), []],
])('%s', (_what, message, shown) => {
  const { state, kinds } = after(initialChat, message);
  expect(texts(state)).toEqual(shown);
  expect(kinds.includes('scrollToEnd')).toBe(shown.length > 0);
});

test('what makes no sense changes nothing', () => {
  for (const payload of [undefined, null, 'text', {}, { AppType: 3, DialogType: 8, AdditionContent: '{' }])
    expect(after(held, payload).state).toEqual(held);
});

test('history goes above the existing rows, new messages below', () => {
  const older = after(held, batch(numbered(1), numbered(2), numbered(3)));
  expect(texts(older.state)).toEqual(['message 1', 'message 2', 'message 3', 'message 4']);
  expect(older.kinds).toEqual([]);
  expect(older.state.items.slice(2)).toEqual(held.items);
  expect(new Set(older.state.items.map(({ key }) => key)).size).toBe(4);

  const news = after(held, batch(saying('one'), saying('two')));
  expect(texts(news.state).slice(2)).toEqual(['one', 'two']);
  expect(news.kinds).toEqual(['scrollToEnd']);
});

test('of the control messages in a history only notices are shown', () => {
  const notice = control(ControlDialogType.Notice, undefined, { Content: 'moved', SerialNumber: '1' });
  const ofRobot = control(ControlDialogType.RobotNotice, undefined, {
    Content: 'robot',
    ServiceType: ServiceType.Robot,
  });
  const over = control(ControlDialogType.Over, undefined, { Content: 'over' });
  expect(texts(after(initialChat, batch(over, { ...notice, Content: '' }, ofRobot, notice)).state)).toEqual([
    'robot',
    'moved',
  ]);
});

test('after a reconnect the latest history adds what was missed, and marks what has been read', () => {
  const offer = { type: 'TurnArtifical', CreateTime: '', Content: '' } as const;
  const live = saying('live', { CreateTime: '10:00' });
  const before = withItems(after(held, live).state, { after: [offer] });
  const { state, kinds } = after(
    reloading(before),
    numbered(7),
    batch(numbered(4, { Readed: 1 }), { ...live, SerialNumber: '5' }, numbered(6), numbered(7)),
  );
  expect(texts(state)).toEqual(['message 3', 'message 4', 'live', '', 'message 6', 'message 7']);
  expect(state.items[1]).toMatchObject({ key: held.items[1]?.key, Readed: 1 });
  expect(kinds).toEqual(['scrollToEnd']);
  expect(after(reloading(state), batch(numbered(6), numbered(7)))).toMatchObject({
    state: { items: state.items },
    kinds: [],
  });
  expect(texts(after(state, batch(numbered(2))).state)[0]).toBe('message 2');

  const first = after(initialChat, numbered(2)).state;
  expect(texts(after(reloading(first), batch(numbered(1), numbered(2), numbered(3))).state)).toEqual([
    'message 1',
    'message 2',
    'message 3',
  ]);
});

test('if more was missed than one history contains, the chat continues from that history', () => {
  const offer = { type: 'TurnArtifical', CreateTime: '', Content: '' } as const;
  const asked = reloading(withItems({ ...held, isComplete: true }, { after: [offer] }));
  const { state } = after(asked, batch(numbered(30)));
  expect(texts(state)).toEqual(['message 30', '']);
  expect(state.isComplete).toBe(false);
  // Messages above the end of a dialog can't be loaded again, so they stay.
  expect(texts(after({ ...asked, canPull: false }, batch(numbered(30))).state)).toHaveLength(4);
});

test('an empty page ends the history, unless it was the latest that was asked for', () => {
  expect(after(held, batch()).state).toEqual({ ...held, isComplete: true });
  expect(after(reloading(held), batch()).state.isComplete).toBe(false);
});

test('a late history keeps what has arrived meanwhile, and shows repeated messages once', () => {
  const [greeting, notice] = [
    saying('welcome', { CreateTime: '10:00' }),
    saying('moved', { CreateTime: '10:01' }),
  ];
  const { state } = after(
    reloading(initialChat),
    greeting,
    notice,
    numbered(2),
    batch(numbered(1), { ...greeting, SerialNumber: '2' }),
  );
  expect(texts(state)).toEqual(['message 1', 'welcome', 'moved', 'message 2']);
});

test('after an empty latest history, an older page keeps the messages that have arrived since', () => {
  const over = control(ControlDialogType.Over, undefined, { SerialNumber: '1' });
  for (const nothing of [batch(), batch(over)]) {
    const { state } = after(reloading(initialChat), nothing, numbered(3), batch(numbered(2)));
    expect(texts(state)).toEqual(['message 2', 'message 3']);
  }
});

test('a new dialog goes on below the old one, also after a reconnect', () => {
  const ended = after(held, control(ControlDialogType.Over)).state;
  const welcome = numbered(1, { DialogId: 'e', Content: 'welcome' });
  // The first attempt to start the new dialog has failed.
  const { state } = after(reloading(startingAnew(ended)), batch(numbered(4), welcome));
  expect(texts(state)).toEqual(['message 3', 'message 4', 'welcome']);
  expect(state).toMatchObject({ isEnded: false, canPull: false });
  expect(texts(after(reloading(state), batch(welcome)).state)).toEqual(texts(state));
});

test('from the robot over the queue to a person, and to the end', () => {
  const card = { ServiceType: ServiceType.Agent, NickName: '小岚' };
  const waiting = after(held, control(ControlDialogType.Queue, { number: 2 })).state;
  expect(waiting.queueNumber).toBe(2);
  expect(after(waiting, control(ControlDialogType.Queue, { number: 0 })).state.queueNumber).toBe(0);

  const served = after(
    waiting,
    control(ControlDialogType.AgentInfo, card, { ServiceType: ServiceType.Agent }),
  );
  expect(served.state).toMatchObject({ queueNumber: 0, isWithAgent: true, agent: card });
  expect(served.effects).toEqual([{ kind: 'rememberAgent', info: JSON.stringify(card) }]);
  // The message's own `ServiceType` ends the wait in the queue. The one in its card says who answers.
  const robot = control(ControlDialogType.AgentInfo, { ServiceType: ServiceType.Robot });
  expect(after({ ...served.state, queueNumber: 1 }, robot).state).toMatchObject({
    queueNumber: 1,
    isWithAgent: false,
  });
  const bare = control(ControlDialogType.AgentInfo, undefined, { ServiceType: ServiceType.Agent });
  expect(after({ ...waiting, agent: card }, bare).state).toMatchObject({
    queueNumber: 0,
    isWithAgent: false,
    agent: card,
  });

  const over = after(
    { ...served.state, queueNumber: 3, smartTips: ['tip'] },
    control(ControlDialogType.Over, undefined, { Content: '再见' }),
  );
  expect(over.state).toMatchObject({
    isEnded: true,
    isWithAgent: false,
    queueNumber: 0,
    smartTips: [],
    canPull: false,
  });
  expect(over.kinds).toEqual(['scrollToEnd', 'closeDialog']);
  expect(texts(over.state).at(-1)).toBe('再见');
});

test("a person's message is marked as read before it shows, and their receipt marks the user's", () => {
  const message = saying('在的', {
    AppType: Agent,
    SenderType: ServiceSender.Agent,
    SenderId: 'a7',
    SerialNumber: '9',
  });
  const { state, effects } = after(held, message);
  expect(effects).toEqual([{ kind: 'markRead', serialNumber: '9', agentId: 'a7' }, { kind: 'scrollToEnd' }]);
  const read = after(state, { AppType: Agent, DialogType: AgentDialogType.Read }).state;
  expect(read.items.every((item) => !item.type && item.Readed === 1)).toBe(true);
  expect(after(held, { ...message, SenderType: ServiceSender.User }).kinds).toEqual(['scrollToEnd']);
});

test('what the hub asks of the screen', () => {
  const tips = {
    AppType: Robot,
    DialogType: RobotDialogType.SmartTips,
    AdditionContent: '{"list":["<p>tip</p>"]}',
  };
  expect(after(held, tips).state.smartTips).toEqual(['<p>tip</p>']);
  expect(after(held, control(ControlDialogType.ProblemTypes)).kinds).toEqual(['chooseProblemType']);
  expect(after(held, control(ControlDialogType.EvaluationRequest)).state.evaluation).toEqual({
    CloseDialog: true,
  });
  const moved = control(ControlDialogType.Notice, undefined, { Content: 'moved', DialogId: 'e' });
  expect(after(held, moved).effects).toContainEqual({ kind: 'takeOverDialog', dialogId: 'e' });
});

test.each<[string, Message]>([
  ['resolve', { AdditionContent: '{"Pid":7,"RelatedQuestion":{}}', ContentType: 4 }],
  ['normal', { AdditionContent: '{"Pid":7,"RelatedQuestion":{"1":"why?"}}' }],
  ['image', { Content: '//img/a.png', ContentType: 2 }],
  ['normal', { Content: 'a.png', ContentType: 2 }],
  ['video', { ContentType: 3 }],
  ['imageAndText', { ContentType: 4 }],
])('the view "%s" draws %j', (view, message) => {
  const [item] = after(initialChat, saying('text', message)).state.items;
  expect(item && viewOf(item)).toBe(view);
});
