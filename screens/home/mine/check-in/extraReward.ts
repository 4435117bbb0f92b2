import type { SignRewardConfig } from '#/core/api/mission/sign';

interface Milestone {
  usual: string;
  /** The configuration field that holds the amount, and the amount's unit. */
  configured?: [member: keyof SignRewardConfig, unit: string];
}

const MILESTONES: Record<number, Milestone> = {
  3: { usual: '赠送积分+300', configured: ['ThirdDayScore', '积分'] },
  5: { usual: '赠送免费抽奖*2', configured: ['FifthDayAward', '免费抽奖'] },
  7: { usual: '赠送积分+500', configured: ['SeventhDayScore', '积分'] },
  10: { usual: '赠送积分+600', configured: ['TenthDayGrowth', '成长值'] },
  15: { usual: '赠送积分+900', configured: ['FifteenthDayScore', '积分'] },
  30: { usual: '赠送活跃勋章' },
};

/** The extra reward for checking in `days` days in a row, if there is one. */
export function extraReward(days: number, config: SignRewardConfig | null) {
  const milestone = MILESTONES[days];
  if (!milestone?.configured) return milestone?.usual;
  const [member, unit] = milestone.configured;
  const amount = config?.[member]?.KeyValue;
  return amount === undefined ? milestone.usual : `${unit}+${amount}`;
}
