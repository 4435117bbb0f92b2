/*
 * Fills the merchant's own lists with offers that are off the shelf, through the add of the offers
 * store. Each kind first gets twenty plain offers spread over the games that have its goods type,
 * then the special cases of SEEDS follow. Because a merchant's list runs newest first, those cases
 * come out on top.
 */
import { ShopState } from '#/core/api/goods/shopDetail';
import { OrderDealType } from '#/core/api/order/codes';
import { ALL_GAMES, GAMES } from '#/sandbox/world/catalogue/games';
import { OFFERS, type OfferSeed, type Offers } from '#/sandbox/world/goods/offers';

const { Mall, Coupon, Receiving } = OrderDealType;

const FULL_PAGE = 20;

/**
 * An offer priced by yuanPerUnit must set unitsPerYuan to 0, or the default of 80 would decide its
 * unit price.
 */
const SEEDS: OfferSeed[] = [
  { kind: Receiving, game: GAMES.roomNumbers, number: OFFERS.receivingWithoutTerms },
  { kind: Receiving, game: GAMES.noRoute, type: '点券', unitsPerYuan: 0, yuanPerUnit: 0.0095 },
  { kind: Receiving, unitsPerYuan: 98, failRemark: '收货价格与市场价相差过大，请重新发布' },
  { kind: Receiving, number: OFFERS.receivingOffShelf, unitsPerYuan: 96.5, least: 500, most: 20_000 },
  { kind: Mall, unitsPerYuan: 0, yuanPerUnit: 0.0133 },
  { kind: Mall, unitsPerYuan: 12, failRemark: '商品价格异常，已被平台下架' },
  { kind: Mall, number: OFFERS.mallOffShelf, unitsPerYuan: 79, tradeType: '邮寄交易' },
  { kind: Coupon, type: '点券', unitsPerYuan: 0, yuanPerUnit: 0.0098 },
  { kind: Coupon, type: '点券', number: OFFERS.couponsOffShelf, unitsPerYuan: 102 },
];

/** Seeds offers that only their merchant sees: they are off the shelf, over a page of each kind. */
export function seedMerchantShelves({ add }: Offers) {
  const state = ShopState.OffShelf;
  for (const kind of [Receiving, Mall, Coupon] as const) {
    const type = kind === Coupon ? '点券' : '游戏币';
    const games = ALL_GAMES.filter(({ goodsTypes }) => goodsTypes.some(({ Name }) => Name === type));
    for (let count = 0; count < FULL_PAGE; count++) {
      // Prices run from 60 to 88.5 units a yuan. Every other mall offer supports trusteeship, so
      // both cases occur.
      add({
        kind,
        type,
        state,
        game: games[count % games.length],
        unitsPerYuan: 60 + count * 1.5,
        supportsTrusteeship: kind === Mall && count % 2 === 0,
      });
    }
  }
  for (const seed of SEEDS) add({ state, ...seed });
}
