import { get, service } from '#/core/api/service';

export const SIGNED_TODAY = 1;

export interface SignInfo {
  /** `SIGNED_TODAY`, or anything else. */
  TaskState?: number;
  ContinuousCount?: number;
}

type RewardName =
  'ThirdDayScore' | 'FifthDayAward' | 'SeventhDayScore' | 'TenthDayGrowth' | 'FifteenthDayScore';

/** The extra rewards for days in a row. */
export type SignRewardConfig = { [Name in RewardName]?: { KeyValue?: number | string } | null };

/** What today's check-in has earned. */
export interface SignResult {
  Point?: number;
  Growth?: number;
}

export const signApi = service('mission', {
  info: get<undefined, SignInfo | null>('/Api/Sign/UserCenter/GetSignInfo'),
  rewards: get<{ keyType: 2 }, SignRewardConfig | null>('/Api/Sign/UserCenter/ListMissionConfigByKeyType'),
  sign: get<undefined, SignResult | null>('/Api/Sign/UserCenter/UpdateSignState'),
});
