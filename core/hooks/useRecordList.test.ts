import { countedPage } from './useRecordList';

const rows = (count: number) => Array.from({ length: count }, (_, index) => index);

test.each([
  { before: 0, added: 20, total: 45, ended: false },
  { before: 20, added: 20, total: 40, ended: true },
  { before: 20, added: 5, total: 45, ended: true },
  { before: 20, added: 0, total: 45, ended: false },
  { before: 20, added: 0, total: 20, ended: true },
])('$added rows after $before of $total: ended is $ended', ({ before, added, total, ended }) =>
  expect(countedPage({ PageResult: rows(added), TotalRecord: total }, rows(before)).ended).toBe(ended),
);
