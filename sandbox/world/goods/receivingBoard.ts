import { ShopState } from '#/core/api/goods/shopDetail';
import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { OFFERS, type OfferSeed, type Offers } from '#/sandbox/world/goods/offers';
import type { Users } from '#/sandbox/world/users';

/** A server with more receiving offers than fit on a page. No server is joined to it, so no other lists its offers. */
const BUSY_SERVER = nodeNamed(GAMES.flagship, '北国风光');
const SIZE = 27;

/** The first offers are special cases. */
const SPECIAL: Omit<OfferSeed, 'kind'>[] = [
  { least: 100, most: 5000 },
  { stock: 200 },
  { replacedBy: OFFERS.receiving },
  { state: ShopState.OffShelf, lingers: true },
  { unit: '' },
  { least: 300, most: 200 },
];

export function seedReceivingBoard({ add }: Offers, users: Users) {
  const ownerId = users.named('trader').id;
  for (let index = 0; index < SIZE; index++) {
    add({
      kind: OrderDealType.Receiving,
      ownerId,
      lastId: BUSY_SERVER.Id,
      unitsPerYuan: 100 + index * 0.5,
      least: 1000 + index * 100,
      ...SPECIAL[index],
    });
  }
}
