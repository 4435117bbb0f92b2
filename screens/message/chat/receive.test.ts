import dayjs from 'dayjs';
import { NEWEST_PAGE } from '#/core/api/imservice/chat';
import { ChatContentType, type ChatMessage, ChatMessageType, READ } from '#/core/api/imservice/chatMessage';
import { NO_ANSWER } from '#/core/request/outcome';
import { receivePage } from './history';
import { receive, receiveRead } from './receive';
import type { ChatSetup } from './setup';
import { type ChatState, initialChat, withGap, withReading } from './state';

const setup: ChatSetup = {
  businessId: 'orders',
  groupId: 'here',
  otherGroup: { id: 'other' },
  reloadsOnGroupEvents: true,
  loadGroup: async () => NO_ANSWER,
};

const joined = withReading(initialChat, {
  ownMark: 'me',
  partnerMark: 'seller',
  userMarks: ['me', 'seller'],
  mayJoin: true,
});

const saying = (Type: ChatMessageType, change?: Partial<ChatMessage>): ChatMessage => ({
  GroupId: 'here',
  SenderMark: 'seller',
  ReceiveMark: 'me',
  CreateDate: '2025-03-18 10:00:00',
  Content: JSON.stringify({ Type, ContentType: ChatContentType.Text, MsgContent: '在吗' }),
  ...change,
});

const { User, Notice, GroupEvent } = ChatMessageType;
const acknowledge = { kind: 'acknowledge', addressee: 'seller' };
const announce = { kind: 'announce' };

test.each([
  ['a text of the partner', saying(User), 1, [acknowledge]],
  ['an echo', saying(User, { SenderMark: 'me' }), 1, []],
  ['a repetition', saying(User, { IsRepetitionSend: true }), 0, []],
  ['what cannot be read', saying(User, { Content: '{"Ty' }), 0, []],
  ['a notice of the service', saying(Notice, { SenderMark: 'system' }), 1, [announce, acknowledge]],
  ['what a user calls a notice', saying(Notice), 1, [acknowledge]],
  ['an event of the group', saying(GroupEvent), 0, [{ kind: 'readGroup' }]],
  ['a text in the other group', saying(User, { GroupId: 'other' }), 0, [{ kind: 'countOtherUnread' }]],
  ['a text in a group of another chat', saying(User, { GroupId: 'elsewhere' }), 0, []],
])('%s', (_name, message, shown, effects) => {
  const step = receive(joined, message, setup);
  expect(step.state.rows).toHaveLength(shown);
  expect(step.effects).toEqual(effects);
});

test('a text in a chat that could not be opened opens it', () => {
  const { effects } = receive({ ...joined, status: 'failed' }, saying(User), setup);
  expect(effects).toEqual([{ kind: 'openAgain' }, acknowledge]);
});

test('what the partner has read is marked, whichever way the hub tells it', () => {
  const { state } = receive(joined, saying(User, { SenderMark: 'me', ReceiveMark: 'seller' }), setup);
  const marks = ({ rows }: ChatState) => rows.map(({ message }) => message.State === READ);
  const told = (SenderMark: string) => [
    marks(receive(state, { GroupId: 'here', SenderMark }, setup).state),
    marks(receiveRead(state, { GroupId: 'here', SenderMark }, setup)),
  ];
  expect(told('seller')).toEqual([[true], [true]]);
  expect(told('me')).toEqual([[false], [false]]);
});

const now = dayjs().format('YYYY-MM-DD HH:mm:ss');

test.each([
  ['missed', { MsgNum: 2 }, 1, [announce]],
  ['held already', { MsgNum: 1 }, 1, []],
  ['old when the chat opens', { MsgNum: 2 }, 0, []],
  ['written while the chat opened', { MsgNum: 2, CreateDate: now }, 0, [announce]],
])('a notice in the history that was %s', (_name, change, missingAfter, effects) => {
  const messages = [saying(Notice, { SenderMark: 'system', ...change })];
  const step = receivePage({ ...joined, missingAfter }, NEWEST_PAGE, messages, setup);
  expect(step.effects).toEqual([...effects, { kind: 'acknowledgeAll' }]);
});

test.each([
  ['reaches back to the loaded messages leaves the reader in place', [3, 8], [1, 2, 3, 8], 0],
  ['does not reach back that far replaces them', [7, 8], [7, 8], 1],
])('a newest page that %s', (_name, come, shown, endRequests) => {
  const load = (state: ChatState, numbers: number[]) => {
    const messages = numbers.map((MsgNum) => saying(User, { MsgNum }));
    return receivePage(state, NEWEST_PAGE, messages, setup).state;
  };
  const state = load(joined, [1, 2, 3]);
  // A message that arrives before that page does not close the gap.
  const overtaken = receive(withGap(state), saying(User, { MsgNum: 8 }), setup).state;
  const next = load(withGap(overtaken), come);
  expect(next.rows.map(({ message }) => message.MsgNum)).toEqual(shown);
  expect(next.endRequests - state.endRequests).toBe(endRequests);
});
