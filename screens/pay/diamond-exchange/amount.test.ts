import { cleanAmount } from './amount';

test.each([
  ['', ''],
  ['0', '1'],
  ['00', '0'],
  ['012', '012'],
  ['12.9', '12'],
  ['999999', '999999'],
  ['1000000', '999999'],
  ['1,000,000', '999999'],
  ['abc', ''],
])('typing "%s" leaves "%s"', (typed, left) => expect(cleanAmount(typed)).toBe(left));
