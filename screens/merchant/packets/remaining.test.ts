import { remainingTime, shareLeft } from './remaining';

test.each([
  ['3天', { isExpired: false, figure: '3', unit: '天' }],
  ['12小时', { isExpired: false, figure: '12', unit: '小时' }],
  ['即将过期', { isExpired: false, figure: '即将过期' }],
  ['已经过期', { isExpired: true, figure: '0', unit: '小时' }],
])('reads %s', (wording, remaining) => expect(remainingTime(wording)).toEqual(remaining));

test.each([
  [100, 25, 0.25],
  [0, 0, 0],
  [100, 130, 1],
  [100, -5, 0],
])('of %d yuan, %d fill %d of the bar', (FlowPacket, RemainFlowPacket, share) =>
  expect(shareLeft({ Id: '1', FlowPacket, RemainFlowPacket })).toBe(share),
);
