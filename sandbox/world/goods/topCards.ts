/*
 * Keeps count of each user's top cards, which `buy` adds for points and `use` spends to pin goods
 * for a day. Both run all their checks before they change anything, so a refusal costs neither
 * points nor a card.
 */
import { NO_TOP_CARD, NOT_TOPPABLE } from '#/core/api/goods/publishedGoods';
import { ShopState } from '#/core/api/goods/shopDetail';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Goods } from '#/sandbox/world/goods/record';
import type { createRewards } from '#/sandbox/world/rewards';
import type { User } from '#/sandbox/world/users';

export const TOP_CARD_POINTS = 300;

/** The cards, bought with points, that put goods on top for a day. */
export function createTopCards(clock: Clock, rewards: ReturnType<typeof createRewards>) {
  // Keyed by the user object itself, so a copy of a user would hold no cards.
  const held = new Map<User, number>();
  const countOf = (user: User) => held.get(user) ?? 0;

  return {
    countOf,

    buy(user: User) {
      // Exactly 300 points are enough and leave 0.
      if (rewards.of(user).points < TOP_CARD_POINTS) return refuse('积分不足');
      rewards.grant(user, 'points', -TOP_CARD_POINTS, '兑换商品置顶卡');
      held.set(user, countOf(user) + 1);
      return undefined;
    },

    /** `GOODS.noPictures` is the one that no card can put on top. */
    use(user: User, goods: Goods) {
      // Goods with units, such as game coins, need no pictures.
      if (!goods.units && goods.sellerPictures.length + goods.officialPictures.length === 0)
        return refuse('商品没有截图，暂不能置顶', NOT_TOPPABLE);
      if (goods.state !== ShopState.Approved) return refuse('商品不在架上，暂不能置顶', NOT_TOPPABLE);
      // Goods that were never topped fall back to 0, the epoch, which is long past.
      if (clock.now().isBefore(goods.toppedUntil ?? 0)) return refuse('商品已经置顶');
      if (countOf(user) === 0) return refuse('您没有可用的商品置顶卡', NO_TOP_CARD);
      held.set(user, countOf(user) - 1);
      Object.assign(goods, { pinned: true, toppedUntil: clock.ahead(1, 'day') });
      return undefined;
    },
  };
}
