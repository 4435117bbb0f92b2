/*
 * Keeps the last goods search of each user in memory and turns it into the flat record of ids and
 * strings that a browse history consists of. The factory fills the map with a few seeded searches,
 * `record` replaces a user's entry, and `of` converts the stored search anew on each read. Ids of
 * game, route and goods type therefore come from the catalogue at that moment, and the map holds
 * the raw search alone.
 */
import { LevelType } from '#/core/api/game/routes';
import type { HomeBrowseHistory } from '#/core/api/goods/browseHistory';
import { type GoodsQuery, GoodsSortType } from '#/core/api/goods/goodsQuery';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, goodsTypeNamed, goodsTypesOf, nodeNamed, routeOf } from '#/sandbox/world/catalogue/lookups';
import { COIN_ATTRIBUTES, valueIdentify } from '#/sandbox/world/goods/attributes';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { User, Users } from '#/sandbox/world/users';

type Search = Omit<GoodsQuery, 'PageIndex' | 'PageSize'>;

/**
 * Tests the prefix alone: "min100" is a bound, "100min" is not. `toHistory` leaves bounds out of
 * `Property`.
 */
const isBound = (value: string) => /^(min|max)/.test(value);

function toHistory(search: Search): HomeBrowseHistory {
  const route = routeOf(search.LastId);
  // A route can be shorter than five levels, and the missing ones become 0. For "广东1区"
  // (`G103R1R1`), `QuId` is "1031", `FuId` is "10311" and the other three are 0.
  const on = (level: LevelType) => route.find((node) => node.CurrentLevelType === level)?.Identify ?? 0;
  const [type, child] = goodsTypesOf(search.GoodsType ?? undefined);
  // Flattens the lists into `attribute$value` pairs, joined by "_" below. `{ a: ['1', 'min5'], b:
  // ['2'] }` becomes "a$1_b$2".
  const pairs = Object.entries(search.ShopAttributeIdentifyList ?? {}).flatMap(([attribute, values]) =>
    values.filter((value) => !isBound(value)).map((value) => `${attribute}$${value}`),
  );
  return {
    GameId: gameOf(search.LastId)?.Identify ?? 0,
    QuId: on(LevelType.Route1),
    FuId: on(LevelType.Route2),
    ZYId: on(LevelType.Route3),
    OSId: on(LevelType.Route4),
    OperatorId: on(LevelType.Route5),
    TypeId: type?.Identtify ?? 0,
    SubTypeId: child?.Identtify ?? 0,
    LastId: search.LastId,
    GoodsTypeId: search.GoodsType ?? '',
    Order: search.SortType ?? 0,
    AttachProperty: search.SecurityList?.join('_') ?? '',
    DealType: search.DealType ?? 0,
    MinPrice: search.MinPrice,
    MaxPrice: search.MaxPrice,
    KeyWord: search.Title ?? search.KeyWord,
    Property: pairs.join('_'),
  };
}

/** Each user's last goods search. */
export function createBrowseHistories(users: Users, goods: GoodsShelf) {
  // Keyed by the user object itself, so a copy of a user finds nothing.
  const searches = new Map<User, Search>();
  const { flagship, crossServer } = GAMES;

  // The lookup throws on an unknown name, so renaming this type in the catalogue makes the factory
  // fail at once.
  const joinedCoins = goodsTypeNamed(crossServer, '游戏币').Id;
  const { handover } = COIN_ATTRIBUTES;
  // Read once, while the seeds are built: the shelf must already hold this item, and later changes
  // to it don't reach the seller's search.
  const onJoinedServer = goods.get(GOODS.joinedServerCoins);

  const seeds: Record<string, Search> = {
    buyer: {
      LastId: nodeNamed(flagship, '剑啸九天').Id,
      GoodsType: goodsTypeNamed(flagship, '账号').Id,
      MinPrice: '100',
    },
    // Finds coins of a joined server.
    seller: {
      LastId: nodeNamed(crossServer, '广东1区').Id,
      GoodsType: joinedCoins,
      SortType: GoodsSortType.UnitPriceAscending,
      MinPrice: '1',
      MaxPrice: '5000',
      ShopAttributeIdentifyList: {
        [handover.identify]: [valueIdentify(handover, onJoinedServer?.attributes[handover.name] ?? '')],
      },
    },
    // Finds nothing.
    merchant: { LastId: flagship.Id, GoodsType: goodsTypeNamed(flagship, '坐骑').Id },
  };
  // Goes straight to the map, because `record` would drop the seeds that have no sort order.
  for (const [handle, search] of Object.entries(seeds)) searches.set(users.named(handle), search);

  return {
    of(user: User) {
      const search = searches.get(user);
      return search ? toHistory(search) : null;
    },
    /**
     * Records only searches with a sort order, which the goods lists always send. A query without one comes from Home,
     * not from a search by the user.
     */
    record(user: User | undefined, search: Search) {
      // A `SortType` of 0 counts as missing. When a search is skipped, the user's earlier one
      // stays.
      if (user && search.SortType) searches.set(user, search);
    },
  };
}
