/*
 * Keeps each merchant's receiving terms, one set per game and goods type, and copies saved terms
 * onto the matching offers. The seed merchant's terms are derived once, at creation, from the
 * offers present then, so offers must be seeded first.
 */
import type { ReceiveConfig, ReceiveConfigKey } from '#/core/api/goods/receiveConfig';
import { OrderDealType } from '#/core/api/order/codes';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import { OFFERS, type Offer, type Offers } from '#/sandbox/world/goods/offers';
import type { Users } from '#/sandbox/world/users';

const keyOf = (offer: Offer): ReceiveConfigKey => ({
  GameId: gameOf(offer.lastId)?.Id ?? '',
  GoodsType: offer.goodsTypeId,
});

const isSame = (a: ReceiveConfigKey, b: ReceiveConfigKey) =>
  a.GameId === b.GameId && a.GoodsType === b.GoodsType;

/** How each merchant receives the goods of a game: the terms of all its receiving offers there. */
export function createReceiveConfigs(offers: Offers, users: Users) {
  const configs = new Map<string, ReceiveConfig[]>();
  const of = (merchantId: string) => configs.get(merchantId) ?? [];
  const find = (merchantId: string, key: ReceiveConfigKey) =>
    of(merchantId).find((each) => isSame(each, key));
  const offersOf = (merchantId: string) => offers.ofMerchant(merchantId, OrderDealType.Receiving);

  function store(merchantId: string, config: ReceiveConfig) {
    // Drops the old terms with the same key, so find meets at most one match.
    const others = of(merchantId).filter((each) => !isSame(each, config));
    configs.set(merchantId, [...others, config]);
  }

  const seedMerchant = users.named('merchant').id;
  const seeded = offersOf(seedMerchant);
  const withoutTerms = seeded.filter(({ number }) => number === OFFERS.receivingWithoutTerms).map(keyOf);
  for (const key of seeded.map(keyOf)) {
    // Leaves out the whole key, so other offers of that game and type go without terms too.
    if (withoutTerms.some((each) => isSame(each, key))) continue;
    // Uses store rather than save, so seeded offers keep their own trade ways, such as the one
    // with four.
    store(seedMerchant, {
      ...key,
      Address1: '主城仓库',
      Address2: '新手村驿站',
      DealWays: ['邮寄', '当面'],
      StartTime: 8,
      EndTime: 24,
    });
  }

  return {
    find,
    behind: (offer: Offer) => find(offer.ownerId, keyOf(offer)),

    save(merchantId: string, config: ReceiveConfig) {
      store(merchantId, config);
      // Offers off the shelf are updated as well; offers posted later are not.
      for (const offer of offersOf(merchantId).filter((each) => isSame(keyOf(each), config))) {
        offer.tradeWays = config.DealWays;
        offer.tradePlaces = [config.Address1, config.Address2];
      }
    },
  };
}
