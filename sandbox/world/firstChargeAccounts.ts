import { GoodsDealType } from '#/core/api/goods/codes';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import type { Listing } from '#/sandbox/world/goods/record';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { Orders } from '#/sandbox/world/orders/orders';

/** Game accounts that were delivered before the seeded orders. */
export const FIRST_CHARGE_ACCOUNTS = {
  renewable: 'xingyuan01',
  /** In a game where no repeat charge is on sale. */
  notRenewable: 'xingyuan02',
  /** In both of those games. */
  severalGames: 'xingyuan03',
};

/** The goods that delivered a game account of this name. */
export function firstChargesOf(account: string, shelf: GoodsShelf, orders: Orders): Listing[] {
  const renewable = shelf.get(GOODS.firstCharge);
  const notRenewable = shelf
    .all()
    .find(
      ({ dealType, lastId }) => dealType === GoodsDealType.TopUp && gameOf(lastId) !== GAMES.mobileFlagship,
    );
  const seeded = new Map([
    [FIRST_CHARGE_ACCOUNTS.renewable, [renewable]],
    [FIRST_CHARGE_ACCOUNTS.notRenewable, [notRenewable]],
    [FIRST_CHARGE_ACCOUNTS.severalGames, [renewable, notRenewable]],
  ]);

  const ordered = orders
    .all()
    .filter(
      ({ dealType, status }) => dealType === OrderDealType.FirstCharge && status === OrderStatus.Completed,
    )
    .filter(({ forms }) =>
      Object.values(forms).some((form) => form.some((field) => field.FldValue === account)),
    )
    .map(({ lines }) => lines[0]?.listing);

  return [...new Set([...(seeded.get(account) ?? []), ...ordered])].filter((goods) => goods !== undefined);
}
