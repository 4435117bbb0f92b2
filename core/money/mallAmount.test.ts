/*
 * Checks mall prices: 1000 units at 12.3456 cost 81.0005…, which rounds up to 81.01.
 */
import { amountOfUnits } from './mallAmount';

test.each([
  [57, 100, 0.57],
  [110, 100, 1.1],
  [7, 100, 0.07],
  ['1000', 12.3456, 81.01],
  ['', 100, 0],
  ['.', 100, 0],
  [100, 0, 0],
])('%p units at %p to the yuan cost %p', (units, ratio, amount) =>
  expect(amountOfUnits(units, ratio)).toBe(amount),
);
