import { packetsOnOffer } from './campaign';

const RUNNING = {
  IsOpen: true,
  StartDate: '2025-06-01 00:00:00',
  EndDate: '2025-06-03 00:00:00',
  RedPacketIds: [{ FaceValue: 5 }],
};

test.each([
  ['while it runs', {}, 2, 1],
  ['at its very start', {}, 1, 0],
  ['at its very end', {}, 3, 0],
  ['when closed', { IsOpen: false }, 2, 0],
  ['without an end', { EndDate: undefined }, 2, 0],
  ['with a start that is no date', { StartDate: '敬请期待' }, 2, 0],
  ['without packets', { RedPacketIds: undefined }, 2, 0],
])('the campaign %s', (_, change, day, count) => {
  expect(packetsOnOffer({ ...RUNNING, ...change }, new Date(2025, 5, day).getTime())).toHaveLength(count);
});
