import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { type Conversation, handleReceiveMsg, withAnnounced } from './conversation';

const { Order, AfterSale, PreSale, Direct } = ChatBusiness;
const row: Conversation = {
  GroupId: 'g',
  BusinessCode: 'c',
  GroupType: 1,
  UserType: 1,
  CurrentRole: 1,
  UnreadNum: 0,
  LastMsg: 'old',
};

test.each<[string, Partial<ChatMessage>, number, string]>([
  [Order, { GroupId: 'its other group' }, 1, 'new'],
  [Order, { SendNickname: '买家' }, 0, 'new'],
  [Order, { SendNickname: '接手客服小岚' }, 0, 'new'],
  [Order, { SendNickname: '接手客服小岚', GroupType: 2 }, 1, 'new'],
  [Order, { State: 1 }, 0, 'new'],
  [Order, { CreateDate: '' }, 0, 'old'],
  [AfterSale, { State: 1 }, 1, 'new'],
  [AfterSale, { SendNickname: '买家' }, 0, 'new'],
  [Direct, { Content: '' }, 1, 'old'],
  [Direct, { GroupId: 'another' }, 0, 'old'],
  [PreSale, { SendNickname: '买家' }, 1, 'new'],
  [PreSale, {}, 0, 'new'],
  [PreSale, { SendNickname: '买家', GroupType: 2 }, 0, 'old'],
  ['unknown', {}, 0, 'new'],
])(
  'a message of %s with %j leaves %p unread and the %s preview',
  (BusinessId, change, UnreadNum, LastMsg) => {
    const message = {
      BusinessId,
      GroupId: 'g',
      BusinessCode: 'c',
      GroupType: 1,
      SendNickname: '卖家',
      Content: 'new',
      CreateDate: '2025-03-01 10:00:00',
      ...change,
    };
    expect(handleReceiveMsg([row], message)).toMatchObject([{ UnreadNum, LastMsg }]);
  },
);

test('only a notice with a picture announces a conversation, and a group is listed once', () => {
  const rows = [{ GroupId: 'first' }, row];
  for (const Content of ['not json', '{"GroupId":"g"}']) expect(withAnnounced(rows, { Content })).toBe(rows);
  expect(withAnnounced(rows, { Content: '{"GroupId":"g","Img":""}', UserToken: 't' })).toMatchObject([
    { GroupId: 'g', BusinessId: Direct, OtherUserToken: 't', UnreadNum: 0 },
    { GroupId: 'first' },
  ]);
});
