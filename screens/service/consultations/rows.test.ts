import { type Consultation, withGoods, withNews, withRead } from './rows';

const row = (RelateId: string, MemberUnReadTotal?: number): Consultation => ({
  RelateId,
  DialogId: `d-${RelateId}`,
  UserId: 'u',
  Appid: 'a',
  MemberUnReadTotal,
});
const ROWS = [row('A', 2), row('B'), row('C', 5)];
const counts = (rows: readonly Consultation[] | undefined) =>
  rows?.map(({ RelateId, MemberUnReadTotal }) => `${RelateId}${MemberUnReadTotal ?? ''}`).join(' ');

test.each([
  ['an agent writes', 'C', false, '', 'C6 A2 B'],
  ['an agent writes in an open consultation', 'C', false, 'C', 'C0 A2 B'],
  ['an agent writes where nothing was counted', 'B', false, 'A', 'B1 A2 C5'],
  ['the user writes', 'C', true, '', 'C5 A2 B'],
  ['it is about goods that are not listed', 'D', false, '', undefined],
])('news: %s', (_case, goodNum, isUser, openGoodsNum, expected) => {
  expect(counts(withNews(ROWS, { goodNum, Content: '在的', isUser }, openGoodsNum))).toBe(expected);
});

test('reading clears one row, and an empty goods number none', () => {
  expect([counts(withRead(ROWS, 'A')), counts(withRead(ROWS, ''))]).toEqual(['A0 B C5', 'A2 B C5']);
});

test('a row takes the marked picture and the title of its goods; without any goods there are no rows', () => {
  const rows = withGoods(ROWS, [{ ShopNo: 'B', GoodImgUrl: '//img.cn/b.jpg', Title: '武器' }]);
  expect(rows.map(({ GoodImgUrl, Title }) => [GoodImgUrl, Title])).toEqual([
    [undefined, undefined],
    ['https://img.cn/b.jpg_watermark', '武器'],
    [undefined, undefined],
  ]);
  expect(withGoods(ROWS, [])).toEqual([]);
});
