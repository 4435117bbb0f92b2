/*
 * Checks the date arithmetic behind the picker: reading and writing, leap days, and where the
 * wheels end.
 */
import { readDate, wheelsAt, withinWheels, writeDate, yearsBefore } from './dates';

/**
 * A fixed day early in a year and inside a month, so that both the month and the day wheel are cut
 * short.
 */
const TODAY = { year: 2026, month: 3, day: 12 };
/**
 * The last entry of the year, month and day wheels, in that order.
 */
const ends = (text: string) => wheelsAt(readDate(text), TODAY).map(({ entries }) => entries.at(-1));

test('a date is read padded or not, and written without leading zeros', () => {
  expect(writeDate(readDate('2008-02-09'))).toBe('2008-2-9');
});

test('of 29 February, the day 18 years before is the 28th', () => {
  expect(writeDate(yearsBefore(18, readDate('2028-2-29')))).toBe('2010-2-28');
  expect(writeDate(yearsBefore(20, readDate('2028-2-29')))).toBe('2008-2-29');
});

test('the wheels end with the month, and today', () => {
  expect(ends('2008-2-1')).toEqual(['2026年', '12月', '29日']);
  expect(ends('2026-2-1')).toEqual(['2026年', '3月', '28日']);
  expect(ends('2026-3-1')).toEqual(['2026年', '3月', '12日']);
  expect(writeDate(withinWheels(readDate('2009-2-31'), TODAY))).toBe('2009-2-28');
  expect(writeDate(withinWheels(readDate('2026-12-31'), TODAY))).toBe('2026-3-12');
});
