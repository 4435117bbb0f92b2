import { passViewingGate } from './screenshots';

const first = (count: number) => Array.from({ length: count }, (_, position) => position);

test.each([
  [first(2), 3, false],
  [first(3), 3, true],
  [[0, 1, 1, 7], 3, false],
  [first(9), 10, false],
  [first(9), 11, false],
  [first(10), 11, true],
])('having seen %j of %p screenshots lets the buyer buy: %p', (viewed, count, passes) => {
  jest.useFakeTimers();
  expect(passViewingGate(viewed, count)).toBe(passes);
});
