/*
 * Keeps each user's points, growth, check-in streak and ledger in memory. `of` creates the record
 * on first use, from `SEEDS` or from zeros, and the other methods read or change that same object.
 * `grant` moves a total and its ledger together, which `ledgerOf` relies on to work out past
 * totals, so change amounts through it.
 */
import type { Clock } from '#/sandbox/world/clock';
import type { User } from '#/sandbox/world/users';

interface Rewards {
  points: number;
  growth: number;
  /** Newest first. The earliest changes are missing, so the amounts don't add up to the total. */
  ledger: { kind: 'points' | 'growth'; amount: number; reason: string; at: string }[];
  /** The days in a row that ended with `lastCheckIn`. */
  streak: number;
  lastCheckIn: string;
}

const SEEDS: Record<string, Pick<Rewards, 'points' | 'growth' | 'streak'>> = {
  buyer: { points: 1280, growth: 2460, streak: 2 },
  seller: { points: 5620, growth: 8900, streak: 4 },
  merchant: { points: 42600, growth: 52000, streak: 29 },
  'email-only': { points: 860, growth: 1200, streak: 9 },
};

/** The growth at which each level from 1 to 8 begins. */
const LEVELS = [1, 500, 2000, 5000, 8000, 15000, 30000, 50000];

const DAILY = { points: 10, growth: 5 };
export const THIRD_DAY_POINTS = 200;
export const TENTH_DAY_GROWTH = 100;

const HISTORY_DAYS = 45;

/** The entries that recur in the seeded ledgers. */
const HISTORY = [
  { kind: 'points', amount: DAILY.points, reason: '每日签到', everyDays: 1 },
  { kind: 'points', amount: 45, reason: '交易完成奖励', everyDays: 4 },
  { kind: 'points', amount: -50, reason: '积分抽奖', everyDays: 5 },
  { kind: 'growth', amount: DAILY.growth, reason: '每日签到', everyDays: 1 },
  { kind: 'growth', amount: 60, reason: '购买商品', everyDays: 4 },
  { kind: 'growth', amount: -20, reason: '超时未付款', everyDays: 14 },
] as const;

/**
 * Day 20 yields five entries, spaced 2417 seconds apart. That is far less than a day, so the list
 * stays newest first.
 */
const seedLedger = (clock: Clock): Rewards['ledger'] =>
  Array.from({ length: HISTORY_DAYS }, (_, index) => index + 1).flatMap((day) =>
    HISTORY.filter(({ everyDays }) => day % everyDays === 0).map(({ kind, amount, reason }, place) => ({
      kind,
      amount,
      reason,
      at: clock.ago(day * 86_400 + place * 2417 + day * 131, 'second'),
    })),
  );

/** Points, growth and the daily check-in. */
export function createRewards(clock: Clock) {
  const byUser = new Map<User, Rewards>();
  // One day back, so that seeded streaks are still alive: a buyer who checks in on the day of
  // creation goes from 2 to 3 and gets the third-day bonus.
  const seededAt = clock.ago(1, 'day');
  const history = seedLedger(clock);

  function of(user: User): Rewards {
    const seed = SEEDS[user.handle] ?? { points: 0, growth: 0, streak: 0 };
    // The history is copied for each user, since `grant` adds to the ledger in place.
    const own = byUser.get(user) ?? {
      ...seed,
      ledger: user.handle in SEEDS ? [...history] : [],
      lastCheckIn: seededAt,
    };
    byUser.set(user, own);
    return own;
  }

  function grant(user: User, kind: 'points' | 'growth', amount: number, reason: string) {
    of(user)[kind] += amount;
    of(user).ledger.unshift({ kind, amount, reason, at: clock.stamp() });
  }

  // Counting from the end of today gives calendar days: 0 for a check-in today, 1 for yesterday,
  // however late it was.
  const daysSinceCheckIn = (user: User) => clock.now().endOf('day').diff(of(user).lastCheckIn, 'day');
  const streakOf = (user: User) => (daysSinceCheckIn(user) > 1 ? 0 : of(user).streak);

  return {
    of,
    grant,
    streakOf,
    // Counts the thresholds reached: growth 2460 passes 1, 500 and 2000, which is level 3. Growth
    // 0 is level 0.
    levelOf: (user: User) => LEVELS.filter((start) => of(user).growth >= start).length,
    hasCheckedIn: (user: User) => daysSinceCheckIn(user) === 0,

    /** The changes of one kind, each with the total after it. */
    ledgerOf(user: User, kind: 'points' | 'growth') {
      // Walks back from the present total: with 1280 points and a newest entry of +10, that entry
      // shows 1280 and the next one 1270.
      let total = of(user)[kind];
      const entries = of(user).ledger.filter((entry) => entry.kind === kind);
      return entries.map((entry) => {
        const after = total;
        total -= entry.amount;
        return { ...entry, after };
      });
    },

    checkIn(user: User) {
      // Read before `lastCheckIn` is overwritten, or a broken streak would look unbroken. Each
      // call counts as a new day and pays again, so `hasCheckedIn` must be false first.
      const streak = streakOf(user) + 1;
      Object.assign(of(user), { streak, lastCheckIn: clock.stamp() });
      grant(user, 'points', DAILY.points, '每日签到');
      grant(user, 'growth', DAILY.growth, '每日签到');
      if (streak === 3) grant(user, 'points', THIRD_DAY_POINTS, '连续签到3天');
      if (streak === 10) grant(user, 'growth', TENTH_DAY_GROWTH, '连续签到10天');
      // Holds the daily amounts only, without a streak bonus.
      return DAILY;
    },
  };
}
