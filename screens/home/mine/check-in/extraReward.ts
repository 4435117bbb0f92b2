import type { SignRewardConfig } from '#/core/api/mission/sign';

interface Milestone {
  usual: string;
  /** The member of the configuration that sets the amount, and what it is an amount of. */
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

/** What so many days in a row earn on top, if anything. */
export function extraReward(days: number, config: SignRewardConfig | null) {
  const milestone = MILESTONES[days];
  if (!milestone?.configured) return milestone?.usual;
  const [member, unit] = milestone.configured;
  const amount = config?.[member]?.KeyValue;
  return amount === undefined ? milestone.usual : `${unit}+${amount}`;
}
