import { buildAddress } from './address';

test.each<[string, string, object | undefined, string]>([
  ['no parameters', '/a?x=1+2', undefined, '/a?x=1+2'],
  ['an empty record', '/a', {}, '/a?'],
  ['an empty record after a query', '/a?x=1', {}, '/a?x=1&'],
  ['values that would add fields', '/a', { pwd: 'a&b=1#c#+%41' }, '/a?pwd=a%26b%3D1%23c%23%2B%2541'],
  ['literal keys, in order', '/a', { z: 0, 'payScene[0]': false, a: '' }, '/a?z=0&payScene[0]=false&a='],
  ['a list', '/a', { id: [1, '二'], none: [] }, '/a?id=1&id=%E4%BA%8C'],
  ['absent values', '/a', { a: undefined, b: null, c: 1 }, '/a?c=1'],
  ['a query that is already encoded', '/a?&id=%E4&id=2', { t: 'x' }, '/a?&id=%E4&id=2&t=x'],
  ['a plus in the path', '/a+b', { t: 1 }, '/a%2Bb?t=1'],
  ['half an emoji', '/a', { q: '😀😀'.slice(0, 3) }, '/a?q=%F0%9F%98%80%EF%BF%BD'],
])('builds an address with %s', (_, address, params, expected) => {
  expect(buildAddress(address, params)).toBe(expected);
});
