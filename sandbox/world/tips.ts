/*
 * Offers a fixed list of gifts and settles the giving of one, either from the gifts that a user
 * holds or from reward points. Held counts live here, while points live in the rewards that are
 * passed in. A refusal leaves both as they were.
 */
import type { RewardGift } from '#/core/api/prize/gifts';
import { type Emblem, pictures } from '#/sandbox/art/pictures';
import { refuse } from '#/sandbox/gateway/refusal';
import type { createRewards } from '#/sandbox/world/rewards';
import type { User } from '#/sandbox/world/users';

/** The customer-service agent who has handled every order. */
export const ORDER_AGENT = { name: '客服小薇', praise: '98.56%', avatar: pictures.avatar('agent') };

const gift = (Name: string, emblem: Emblem, Point: number): RewardGift => ({
  Id: `gift-${emblem}`,
  Name,
  Img: pictures.menuIcon(emblem, emblem),
  Point,
});

export const GIFTS = [
  gift('能量药水', 'potion', 50),
  gift('热情之火', 'flame', 100),
  gift('惊喜礼盒', 'gift', 200),
  gift('幸运金币', 'coins', 300),
  gift('守护之盾', 'shield', 520),
  gift('璀璨宝石', 'gem', 888),
  gift('黄金宝箱', 'chest', 1314),
  gift('荣耀王冠', 'crown', 5000),
];

/** The gifts that users hold, and how they give them. The demo buyer starts with two gift boxes. */
export function createTips(rewards: ReturnType<typeof createRewards>) {
  // The keys join a user handle and a gift id. `gift` builds ids from the emblem, so the gift box
  // is `gift-gift`.
  const held = new Map([['buyer gift-gift', 2]]);
  const keyOf = (user: User, giftId: string) => `${user.handle} ${giftId}`;
  const countOf = (user: User, giftId: string) => held.get(keyOf(user, giftId)) ?? 0;

  return {
    countOf,
    give(user: User, giftId: string) {
      const given = GIFTS.find(({ Id }) => Id === giftId);
      if (!given) return refuse('礼物不存在');
      const count = countOf(user, giftId);
      // Held gifts go first, and points are touched only when none is left. The buyer's first two
      // gift boxes bring the count from 2 to 0, and the third costs 200 points. Exactly 200 is
      // enough.
      if (count > 0) held.set(keyOf(user, giftId), count - 1);
      else if (rewards.of(user).points < given.Point) return refuse('积分不足');
      else rewards.grant(user, 'points', -given.Point, '打赏客服');
      return undefined;
    },
  };
}
