import { MineUserInfoKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { newestPosition, positionAfter, readFloorYear } from './years';

test.each([
  ['2025-12-31T15:59:59Z', 2025],
  ['2025-12-31T16:00:00Z', 2026],
])('at %s the newest orders are those of %p', (now, QueryYear) => {
  jest.useFakeTimers({ now: new Date(now) });
  // The phone is in London, unlike whatever runs the tests.
  jest.spyOn(Date.prototype, 'getFullYear').mockReturnValue(2025);
  expect(newestPosition()).toEqual({ QueryYear, PageIndex: 1 });
});

test.each([
  [2025, 20, { QueryYear: 2025, PageIndex: 3 }],
  [2025, 19, { QueryYear: 2024, PageIndex: 1 }],
  [2022, 0, { QueryYear: 2021, PageIndex: 1 }],
  [2021, 20, { QueryYear: 2021, PageIndex: 3 }],
  [2021, 19, null],
  [2020, 0, null],
])('with the floor at 2021, page 2 of %p with %p rows leads to %j', (QueryYear, answered, next) => {
  expect(positionAfter({ QueryYear, PageIndex: 2 }, answered, 2021)).toEqual(next);
});

test.each([
  ['{"RegeditTime":2021}', 2021],
  ['{"RegeditTime":"2022"}', 2022],
  ['{"RegeditTime":2016}', 2019],
  ['{"RegeditTime":"2022-03-01 10:00:00"}', 2019],
  ['{', 2019],
])('the stored record %s puts the floor at %p', async (record, year) => {
  await storage.set(MineUserInfoKey, record);
  expect(await readFloorYear()).toBe(year);
});
