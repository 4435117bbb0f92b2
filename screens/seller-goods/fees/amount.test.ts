import { deleteLast, NO_AMOUNT, typeDigit, typePoint } from './amount';

const pressed = (before: string, key: string) => {
  if (key === '删除') return deleteLast(before);
  return key === '.' ? typePoint(before) : typeDigit(before, key);
};

test.each([
  [NO_AMOUNT, '0', '0'],
  [NO_AMOUNT, '5', '5'],
  [NO_AMOUNT, '.', '0.'],
  ['0.', '5', '0.5'],
  ['1.2', '.', '1.2'],
  ['1.23', '4', '1.23'],
  ['999999', '9', '9999999'],
  ['1234567', '8', '9999999'],
  ['9999999.', '1', '9999999'],
  ['5', '删除', '0'],
  ['12.', '删除', '12'],
  ['0.0', '删除', '0.0'],
])('%s and the key "%s" give %s', (before, key, after) => expect(pressed(before, key)).toBe(after));
