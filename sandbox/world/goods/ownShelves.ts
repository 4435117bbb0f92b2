import { ShopState } from '#/core/api/goods/shopDetail';
import { GAMES } from '#/sandbox/world/catalogue/games';
import type { Clock } from '#/sandbox/world/clock';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import { GOODS } from '#/sandbox/world/goods/seeds';

const FULL_PAGE = 20;

/** Seeds what only sellers see of their own goods: times that run out, and lists long enough to test paging. */
export function seedOwnShelves({ add, get }: GoodsShelf, clock: Clock) {
  const age = (number: string, days: number) =>
    Object.assign(get(number) ?? {}, { createdAt: clock.ago(days, 'day') });
  age(GOODS.expired, 31);
  age(GOODS.expiredWithDeposit, 45);
  Object.assign(get(GOODS.account) ?? {}, { toppedUntil: clock.ahead(1850, 'minute') });

  const account = { game: GAMES.longName, type: '账号' };
  for (let count = 0; count < FULL_PAGE; count++) add({ ...account, owner: 'unbound' });
  for (const state of [ShopState.Approved, ShopState.Approved, ShopState.Expired])
    add({ ...account, owner: 'frozen-seller', state });
}
