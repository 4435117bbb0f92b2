import { countedPage, isPartPage, isShortPage } from './endRules';

const rows = (count: number) => Array.from({ length: count }, (_, index) => index);

test.each([
  { count: 0, part: false, short: true },
  { count: 1, part: true, short: true },
  { count: 9, part: true, short: true },
  { count: 10, part: false, short: false },
])('a page of $count among pages of 10', ({ count, part, short }) => {
  expect([isPartPage(rows(count), 10), isShortPage(rows(count), 10)]).toEqual([part, short]);
});

test.each([
  { before: 0, added: 20, total: 45, ended: false },
  { before: 20, added: 20, total: 40, ended: true },
  { before: 20, added: 5, total: 45, ended: true },
  { before: 20, added: 0, total: 45, ended: false },
  { before: 20, added: 0, total: 20, ended: true },
  // Rows have gone meanwhile.
  { before: 20, added: 0, total: 19, ended: true },
  { before: 0, added: 20, total: undefined, ended: false },
])('$added rows after $before of $total: ended is $ended', ({ before, added, total, ended }) =>
  expect(countedPage({ PageResult: rows(added), TotalRecord: total }, rows(before)).ended).toBe(ended),
);
