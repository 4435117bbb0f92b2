import { strengthOf } from './strength';

test.each([
  ['abc12', 0],
  ['abcdef', 1],
  ['密码密码密码', 1],
  ['abc123', 2],
  ['ab 123', 3],
])('"%s" rates %i', (password, strength) => {
  expect(strengthOf(password)).toBe(strength);
});
