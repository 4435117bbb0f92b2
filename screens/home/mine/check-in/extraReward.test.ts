import { extraReward } from './extraReward';

const PARTIAL = { ThirdDayScore: { KeyValue: 200 }, TenthDayGrowth: { KeyValue: '80' } };

test.each([
  [1, PARTIAL, undefined],
  [3, null, '赠送积分+300'],
  [3, PARTIAL, '积分+200'],
  [5, PARTIAL, '赠送免费抽奖*2'],
  [10, null, '赠送积分+600'],
  [10, PARTIAL, '成长值+80'],
  [30, PARTIAL, '赠送活跃勋章'],
  [31, PARTIAL, undefined],
])('day %i with %j earns %s', (days, config, reward) => {
  expect(extraReward(days, config)).toBe(reward);
});
