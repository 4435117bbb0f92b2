/*
 * Checks the order rules that need no screen: whether goods were edited since the buyer saw them,
 * who is offered insurance, the rate line of game coins, and the complaints about a room number.
 */
import { FieldType } from '#/core/api/form/codes';
import { GoodsDealType } from '#/core/api/goods/codes';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import { hasChanged, isInsurable, rateLine, roomComplaint } from '#/screens/order-confirm/ordinary/rules';

/**
 * `details` is spread last, so a case names only what it changes. Goods are no account unless a
 * case says so.
 */
const goods = (details: Partial<GoodsEasyDetail>): GoodsEasyDetail => ({
  ShopNumber: 'JS1',
  LastId: '1',
  GoodsType: '2',
  DealType: GoodsDealType.ServiceDelivery,
  PromotionPrice: 10,
  Count: 1,
  ...details,
});

// A missing version acts like 0, so edit 3 counts as changed and edit 0 does not. Goods without an
// edit number never count as changed.
test.each([
  [3, undefined, true],
  [0, undefined, false],
  [3, 3, false],
  [0, 2, true],
  [undefined, 2, false],
])('edit %s against the version %s counts as changed: %s', (EditNo, version, changed) => {
  expect(hasChanged(goods({ EditNo }), version)).toBe(changed);
});

test('covered goods and accounts of merchants are offered no insurance', () => {
  const cases = [
    { Security: 1 },
    { IsMerchant: true, DealType: GoodsDealType.Account },
    { IsMerchant: true },
  ];
  expect(cases.map(goods).map(isInsurable)).toEqual([false, false, true]);
});

// 1000 units for 12.5 yuan make 80 units per yuan. A price of 0 would divide by zero, so that half
// of the line is left out.
test('the rate of game coins is never infinite', () => {
  const coins = { Num: 1000, SinglePrice: 0.0125, Unit: '金' };
  expect(rateLine(goods({ ...coins, OriginalPrice: 12.5 }))).toBe('1元 =80.0000金，1金=0.0125元');
  expect(rateLine(goods({ ...coins, OriginalPrice: 0 }))).toBe('1金=0.0125元');
});

// 'a+' is also too short, which shows that special characters are reported first. Repeats ignore
// case, and six equal characters pass where five do not.
test.each([
  ['房，间', '房间号不能包含特殊字符'],
  ['a+', '房间号不能包含特殊字符'],
  ['ab', '房间号不得低于三个字，请重新输入'],
  ['aAa', '房间号过于简单，请重新输入'],
  ['11111', '房间号过于简单，请重新输入'],
  ['111111', undefined],
  ['abc', undefined],
])('the room "%s" gives %s, in one game and not for accounts', (Value, complaint) => {
  const records = [{ FldName: '房间号', FldType: FieldType.Text, Value }];
  expect(roomComplaint(records, '暗黑2：重制版国服', GoodsDealType.SellerDelivery)).toBe(complaint);
  expect(roomComplaint(records, '暗黑2：重制版国服', GoodsDealType.Account)).toBeUndefined();
  expect(roomComplaint(records, '苍穹剑歌', GoodsDealType.SellerDelivery)).toBeUndefined();
});
