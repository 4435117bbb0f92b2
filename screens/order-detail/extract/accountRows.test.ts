import { copiedText } from './accountRows';

test.each([
  ['["x","y"]', '1 x\n2 y\n'],
  ['["x"]', '1 x\n'],
  ['', ''],
  ['x, y', '1 x, y\n'],
  ['13800001234', '1 13800001234\n'],
])('the additional accounts %j are copied as %j', (Value, copied) => {
  const rows = [
    { FldName: '游戏账号', Value: 'abc' },
    { FldName: '备注', Value: null },
    { FldName: '追加账号', Value },
  ];
  expect(copiedText(rows)).toBe(`游戏账号:abc\n备注:\n追加账号:${copied}\n`);
});
