import { readLinkParams } from './linkParams';

test.each([
  [undefined, { returnsHome: false, property: '' }],
  [{ fromType: '0' }, { returnsHome: false, property: '' }],
  [{ fromType: '1' }, { returnsHome: true, property: '' }],
  [{ fromType: 1 }, { returnsHome: true, property: '' }],
  [{ property: '游戏币' }, { returnsHome: false, property: '游戏币' }],
])('reads the parameters %j', (params, expected) => {
  expect(readLinkParams(params)).toEqual(expected);
});
