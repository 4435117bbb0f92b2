/*
 * Checks `restsOpen` one unit to either side of its limits: for a width of 100, 30 when closed and
 * 70 when open.
 */
import { restsOpen } from './swipe';

test.each([
  ['opens once it has gone far enough', -31, false, true],
  ['falls back before it', -29, false, false],
  ['closes once it has gone far enough back', -69, true, false],
  ['stays open before it', -71, true, true],
])('a row %s', (_case, offset, wasOpen, expected) => {
  expect(restsOpen(offset, 100, wasOpen)).toBe(expected);
});
