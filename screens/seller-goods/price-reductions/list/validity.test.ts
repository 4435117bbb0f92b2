/*
 * Checks that validity counts whole days from minute to minute: from 10:00:30 to 10:00:00 three
 * days later is still 3天, while one second less makes 2天.
 */
import { validityOf } from './validity';

test.each([
  ['2024-03-04 09:59:59', '2天'],
  ['2024-03-04 10:00:00', '3天'],
  ['', undefined],
])('a request of 2024-03-01 10:00:30 that lapses at "%s" stands for %s', (ExpireDate, validity) => {
  expect(validityOf({ CreateDate: '2024-03-01 10:00:30', ExpireDate })).toBe(validity);
});
