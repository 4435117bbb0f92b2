/*
 * Makes the demo buyer's history of exchanged gifts by cycling through two short tables. The list
 * is built once, when the world is created, and other users get an empty one.
 */
import { PresentFilter } from '#/core/api/gift/presents';
import type { Emblem } from '#/sandbox/art/pictures';
import type { Clock } from '#/sandbox/world/clock';
import type { User, Users } from '#/sandbox/world/users';

const GIFTS: { name: string; emblem: Emblem; points: number }[] = [
  { name: '手续费减免券', emblem: 'ticket', points: 1200 },
  { name: '5元通用红包', emblem: 'gift', points: 500 },
  { name: '100钻石', emblem: 'gem', points: 880 },
  { name: '电竞耳机', emblem: 'headset', points: 26800 },
];

const { Failed, Processing, Succeeded } = PresentFilter;

const STATES = [
  { state: '等待发货', tab: Processing, remark: '礼品将在3个工作日内发出' },
  { state: '兑换成功', tab: Succeeded, remark: '' },
  { state: '支付成功', tab: Processing, remark: '' },
  { state: '兑换失败', tab: Failed, remark: '礼品库存不足，积分已退回' },
  { state: '发货完成', tab: Succeeded, remark: '礼品已发出，请注意查收' },
];

const ROUNDS = 9;

/** What users have exchanged points for in the points mall. The app only reads it. */
export function createPresents(clock: Clock, users: Users) {
  // Nine rounds of five states make 45 exchanges, with the states in the same order each round.
  const exchanges = Array.from({ length: ROUNDS }, () => STATES)
    .flat()
    .flatMap((state, index) => {
      // Four gifts against five states, so a pairing of gift and state comes back only after 20
      // exchanges.
      const gift = GIFTS[index % GIFTS.length];
      // The age grows by 83 hours while the id falls by one. Index 2 was 171 hours ago and has id
      // 73898.
      const at = clock.ago(5 + index * 83, 'hour');
      return gift ? [{ ...gift, ...state, id: String(73_900 - index), count: 3 - (index % 3), at }] : [];
    });

  /** Newest first. */
  return { of: (user: User) => (user === users.named('buyer') ? exchanges : []) };
}
