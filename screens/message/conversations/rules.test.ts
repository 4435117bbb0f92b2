import { presenceText } from './onlineState';
import { newestFirst, type TradeRow, withLastMessage, withUnread } from './rules';

test.each([
  [{ userType: 2, isOnline: true, liveTime: 500 }, '卖家在线'],
  [{ userType: 1 }, '买家离线'],
  [{ liveTime: 0 }, '离线'],
  [{ liveTime: 0.5 }, '刚刚来过'],
  [{ liveTime: 60 }, '1分钟前来过'],
  [{ liveTime: 3599 }, '59分钟前来过'],
  [{ liveTime: 3600 }, '1小时前来过'],
  [{ liveTime: 86_399 }, '23小时前来过'],
  [{ liveTime: 86_400 * 9, userType: 3 }, '1天前来过'],
])('%j reads %s', (presence, text) => expect(presenceText(presence)).toBe(text));

test('both spellings of a time sort alike, equal times keep their order, and none goes last', () => {
  const times = [undefined, '2025-03-01T09:00:00.900', '2025-03-01 10:00:00', '2025-03-01 09:00:00'];
  expect(
    newestFirst(
      times.map((time) => ({ time })),
      (row) => row.time,
    ).map((row) => times.indexOf(row.time)),
  ).toEqual([2, 1, 3, 0]);
});

test("an order's or a case's row counts what the other side writes, in both of its groups", () => {
  const row: TradeRow = {
    Id: 'A',
    groupIdModels: [
      { GroupId: 'a', GroupType: 1 },
      { GroupId: 'b', GroupType: 2 },
    ],
  };
  const message = { GroupId: 'a', BusinessCode: 'A', Content: '{}', CreateDate: 'now', SendNickname: '买家' };
  expect(withLastMessage(row, message, 1)).toMatchObject({ Msg: '{}', MsgTime: 'now', UnreadNum: 0 });
  expect(withLastMessage(row, message, 2).UnreadNum).toBe(1);
  expect(withLastMessage(row, { ...message, BusinessCode: 'B' }, 2)).toBe(row);

  const counts = ['a', 'b', 'c'].map((GroupId) => ({ GroupId, MsgCount: 2 }));
  expect(withUnread(row, counts).UnreadNum).toBe(4);
});
