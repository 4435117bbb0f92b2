/*
 * Shows and records the daily check-in. The streak and today's mark live in world.rewards, while
 * the rewards call returns constants that are the same for each user.
 */
import { SIGNED_TODAY, signApi } from '#/core/api/mission/sign';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { TENTH_DAY_GROWTH, THIRD_DAY_POINTS } from '#/sandbox/world/rewards';

export const sign = serve(signApi, {
  info: signedIn((_, { world, user }) => ({
    TaskState: world.rewards.hasCheckedIn(user) ? SIGNED_TODAY : 0,
    ContinuousCount: world.rewards.streakOf(user),
  })),

  rewards: signedIn(() => ({
    ThirdDayScore: { KeyValue: THIRD_DAY_POINTS },
    TenthDayGrowth: { KeyValue: TENTH_DAY_GROWTH },
  })),

  sign: signedIn((_, { world, user }) => {
    // Has to come before checkIn, so that a second call on one day is refused and not rewarded
    // again.
    if (world.rewards.hasCheckedIn(user)) return refuse('今天已经签到过了');
    const { points, growth } = world.rewards.checkIn(user);
    return { Point: points, Growth: growth };
  }),
});
