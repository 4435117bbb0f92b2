import type { FormValue } from '#/core/api/form/generalForm';
import { ShopState } from '#/core/api/goods/shopDetail';
import { OrderDealType } from '#/core/api/order/codes';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import {
  gameOf,
  goodsTypeNamed,
  goodsTypesOf,
  liesUnder,
  serversOf,
} from '#/sandbox/world/catalogue/lookups';
import type { Clock } from '#/sandbox/world/clock';
import { formOf, TRUSTEESHIP_FORM_TYPE } from '#/sandbox/world/forms/forms';
import { listingNumber } from '#/sandbox/world/goods/listing';
import type { Listing } from '#/sandbox/world/goods/record';
import { reaches } from '#/sandbox/world/goods/search';
import type { Users } from '#/sandbox/world/users';

type OfferKind = OrderDealType.Mall | OrderDealType.Coupon | OrderDealType.Receiving;

/** A merchant's permanent offer to sell or to buy game currency. Its stock and limits count units. */
export interface Offer extends Listing {
  kind: OfferKind;
  unit: string;
  /** 0 when the price is stated as `yuanPerUnit` instead. */
  unitsPerYuan: number;
  yuanPerUnit?: number;
  least: number;
  most: number;
  /** A quantity must be a multiple of it; 0 sets no rule. */
  step: number;
  /** Whether customer service can deliver for the merchant, and whether it does. */
  supportsTrusteeship: boolean;
  inTrusteeship: boolean;
  /** The form that the merchant has filled in for customer service. */
  trusteeshipValues?: FormValue[];
  /** The one way in which a mall offer is delivered, when it names one. */
  tradeType?: string;
  /** What a shipper can choose from. */
  tradeWays: string[];
  tradePlaces: string[];
  /** The public lists still show it though it has left the shelf. */
  lingers?: boolean;
  /** Why the platform has rejected the offer or taken it down. */
  failRemark?: string;
}

type NewOffer = Partial<Offer> & Pick<Offer, 'kind' | 'lastId' | 'goodsTypeId'>;

export interface OfferSeed extends Partial<Offer> {
  kind: OfferKind;
  game?: CatalogueGame;
  type?: string;
}

const { Mall, Coupon, Receiving } = OrderDealType;

/** The numbers of the offers that tests, journeys and the tour refer to. */
export const OFFERS = {
  mall: listingNumber('SC', 1),
  mallWithStep: listingNumber('SC', 2),
  mallInTrusteeship: listingNumber('SC', 3),
  mallEdited: listingNumber('SC', 4),
  mallWithdrawn: listingNumber('SC', 5),
  coupons: listingNumber('SC', 6),
  receiving: listingNumber('SH', 7),
  receivingFull: listingNumber('SH', 8),
  mallWithFullForm: listingNumber('SC', 9),
  mallPricedByUnit: listingNumber('SC', 10),
  receivingFourWays: listingNumber('SH', 11),
  receivingTenWays: listingNumber('SH', 12),
  // These are off the shelf, where their merchant edits them.
  receivingOffShelf: listingNumber('SH', 13),
  receivingWithoutTerms: listingNumber('SH', 14),
  mallOffShelf: listingNumber('SC', 15),
  couponsOffShelf: listingNumber('SC', 16),
};

const TRADE_WAYS = [
  '当面交易',
  '邮寄交易',
  '拍卖行',
  '摆摊交易',
  '公会仓库',
  '组队分配',
  '寄售行',
  '好友赠送',
  '师徒赠礼',
  '家园信箱',
];

const TRUSTEESHIP_VALUES = formOf(TRUSTEESHIP_FORM_TYPE, GAMES.flagship.Id).map(({ FldGuid }, row) => ({
  FldId: FldGuid,
  FldValue: ['lanyue_shop', 'Qf#2025jian', '上官揽月'][row] ?? '',
}));

/** The flagship has seven mall offers and three receiving ones; other games have one kind, or none. */
const SEEDS: OfferSeed[] = [
  { kind: Mall, number: OFFERS.mall, unitsPerYuan: 80 },
  { kind: Mall, number: OFFERS.mallWithStep, unitsPerYuan: 78.5, step: 100, tradeType: '当面交易' },
  {
    kind: Mall,
    number: OFFERS.mallInTrusteeship,
    unitsPerYuan: 76,
    inTrusteeship: true,
    trusteeshipValues: TRUSTEESHIP_VALUES,
  },
  { kind: Mall, unitsPerYuan: 75.2, least: 2000 },
  { kind: Mall, unitsPerYuan: 74, least: 500 },
  { kind: Mall, number: OFFERS.mallEdited, unitsPerYuan: 73, replacedBy: OFFERS.mall },
  { kind: Mall, number: OFFERS.mallWithdrawn, unitsPerYuan: 72, state: ShopState.OffShelf, lingers: true },
  { kind: Coupon, number: OFFERS.coupons, type: '点券', unitsPerYuan: 105 },
  { kind: Receiving, number: OFFERS.receiving, unitsPerYuan: 100 },
  {
    kind: Receiving,
    number: OFFERS.receivingFourWays,
    unitsPerYuan: 102.5,
    least: 2000,
    tradeWays: TRADE_WAYS.slice(0, 4),
  },
  { kind: Receiving, number: OFFERS.receivingFull, unitsPerYuan: 104, stock: 200 },
  { kind: Mall, number: OFFERS.mallWithFullForm, game: GAMES.crossServer, unitsPerYuan: 62 },
  { kind: Mall, game: GAMES.crossServer, unitsPerYuan: 61.5 },
  {
    kind: Mall,
    number: OFFERS.mallPricedByUnit,
    game: GAMES.crossServer,
    unitsPerYuan: 0,
    yuanPerUnit: 0.0167,
  },
  {
    kind: Receiving,
    number: OFFERS.receivingTenWays,
    game: GAMES.oneLevel,
    unitsPerYuan: 90,
    tradeWays: TRADE_WAYS,
  },
];

const isPublic = ({ state, lingers }: Offer) => state === ShopState.Approved || lingers;

export function createOffers(clock: Clock, users: Users) {
  let offers: Offer[] = [];
  let posted = 0;

  function post(details: NewOffer): Offer {
    const { kind, lastId, goodsTypeId } = details;
    const receives = kind === Receiving;
    const types = goodsTypesOf(goodsTypeId);
    const offer: Offer = {
      number: listingNumber(receives ? 'SH' : 'SC', 100 + posted++),
      ownerId: users.named('merchant').id,
      title: `${gameOf(lastId)?.Name}${types.at(-1)?.Name} ${receives ? '高价收货' : '商城现货'}`,
      state: ShopState.Approved,
      createdAt: clock.ago(1, 'day'),
      unit: types[0]?.unit ?? '',
      unitsPerYuan: 80,
      stock: 500_000,
      least: 1000,
      most: 100_000,
      step: 0,
      supportsTrusteeship: kind === Mall,
      inTrusteeship: false,
      tradeWays: TRADE_WAYS.slice(0, 2),
      tradePlaces: ['主城仓库', '新手村驿站'],
      ...details,
    };
    offers.push(offer);
    return offer;
  }

  function add({ game = GAMES.flagship, type: typeName = '游戏币', ...details }: OfferSeed): Offer {
    const type = goodsTypeNamed(game, typeName);
    const lastId = (type.IsAll ? undefined : serversOf(game)[0]?.Id) ?? game.Id;
    return post({ lastId, goodsTypeId: type.Id, ...details });
  }

  /** The offers of a goods type that buyers and shippers can find, on whichever server. */
  const onShow = (goodsTypeId: string) =>
    offers.filter((offer) => isPublic(offer) && liesUnder(offer.goodsTypeId, goodsTypeId));

  for (const seed of SEEDS) add(seed);

  return {
    post,
    add,
    get: (number: string | undefined) => offers.find((offer) => offer.number === number),

    /** A merchant's own offers, the newest first. */
    ofMerchant: (ownerId: string, kind: OfferKind) =>
      offers.filter((offer) => offer.ownerId === ownerId && offer.kind === kind).reverse(),

    /** Puts an offer on the shelf or takes it off. The public lists show this at once. */
    shelve(offer: Offer, isOnShelf: boolean) {
      offer.state = isOnShelf ? ShopState.Approved : ShopState.OffShelf;
      offer.lingers = false;
    },

    remove(offer: Offer) {
      offers = offers.filter((each) => each !== offer);
    },

    onShow,

    /**
     * The offers that a list shows at a game, region or server. Like a cached list, it can be out of date: only an
     * order reveals that an offer has changed.
     */
    listed: (kind: OfferKind, lastId: string, goodsTypeId: string) =>
      onShow(goodsTypeId).filter(
        (offer) => offer.kind === kind && reaches(offer.lastId, offer.goodsTypeId, lastId),
      ),
  };
}

export type Offers = ReturnType<typeof createOffers>;
