// Everything that decides which goods the list shows, and how each choice changes it.
import { GoodsTypeProperty as Property } from '#/core/api/game/goodsTypes';
import { LevelType } from '#/core/api/game/routes';
import { type GoodsQuery, type ShopSummary, GoodsSortType as Sort } from '#/core/api/goods/goodsQuery';
import { goodsTypesOf } from '#/core/goods/shopSummary';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { COMMON_SORTS, SORT_NAMES } from '#/screens/buy/query/sorts';
import { type AdvancedFilter, NO_ADVANCED_FILTER } from './drawer/advancedFilter';
import type { TypeChoice, TypePath } from './goods-type/typePath';
import type { ServerChoice } from './server/serverChoice';

/** The game whose coins are sorted by unit price at first. */
const UNIT_PRICE_GAME = '永恒之塔2';

/** A way of handing over the goods. The service stores it as an attribute's value. */
export interface ExchangeChoice {
  identify: string;
  value: string;
  label: string;
}

export interface Filters {
  keyword: string;
  /** Missing until a sort order has been set. */
  sortType?: Sort;
  type: TypeChoice;
  server: ServerChoice;
  exchange?: ExchangeChoice;
  advanced: AdvancedFilter;
}

const DISCOUNTED: readonly (string | undefined)[] = [
  Property.MobileTopUp,
  Property.FirstCharge,
  Property.AgentTopUp,
];

export function sortsFor([type]: TypePath) {
  if (type?.Property === Property.Coins)
    return [...COMMON_SORTS, Sort.UnitPriceAscending, Sort.UnitPriceDescending];
  if (DISCOUNTED.includes(type?.Property))
    return [...COMMON_SORTS, Sort.DiscountAscending, Sort.DiscountDescending];
  return COMMON_SORTS;
}

export const ownSortOf = (gameName: string | undefined, [type]: TypePath) =>
  gameName === UNIT_PRICE_GAME && type?.Property === Property.Coins ? Sort.UnitPriceAscending : undefined;

export const sortNameOf = ({ sortType }: Filters) => SORT_NAMES[sortType ?? Sort.Overall];

/** Another goods type clears all but the route and the keyword. */
export const withType = (
  { keyword, server }: Filters,
  type: TypeChoice,
  gameName: string | undefined,
): Filters => ({
  keyword,
  server,
  type,
  sortType: ownSortOf(gameName, type.typeShowName) ?? Sort.Overall,
  advanced: NO_ADVANCED_FILTER,
});

function typePathOf(goods: ShopSummary): TypePath {
  const at = (level: LevelType) => goodsTypesOf(goods).find((each) => each.CurrentLevelType === level);
  const type = at(LevelType.GoodsType);
  const child = at(LevelType.ChildGoodsType);
  if (!type) return [];
  const first = { Id: type.Id, Name: type.Name, ParentId: (child ?? type).ParentId, Property: type.Property };
  return child ? [first, { Name: child.Name }] : [first];
}

/** Takes over the route and goods type of goods that were found by their number. */
export function withPlaceOf(filters: Filters, goods: ShopSummary): Filters {
  const route = (goods.GameInfo?.GameOther ?? []).map(({ Id, Name, CurrentLevelType }) => ({
    Id,
    Name,
    selected: true as const,
    LevelType: CurrentLevelType,
  }));
  const node = route.at(-1);
  const type = goodsTypesOf(goods).at(-1);
  // Drop the filters of the former type, which the buyer could no longer see.
  const isSameType = goods.GoodsType === filters.type.goodsTypeId;
  return {
    ...filters,
    ...(!isSameType && { advanced: NO_ADVANCED_FILTER, exchange: undefined }),
    server: {
      ...filters.server,
      lastId: goods.LastId ?? filters.server.lastId,
      ...(node && { gameServeSelectedRoute: route, gameServeName: node.Name }),
    },
    type: {
      ...filters.type,
      goodsTypeId: goods.GoodsType,
      ...(type && { typeShowName: typePathOf(goods), goodsType: type.Name }),
    },
  };
}

export const exchangeObjOf = (exchange: ExchangeChoice | undefined) =>
  exchange && { [exchange.identify]: [exchange.value] };

export const goodsQueryOf = (
  { keyword, sortType, type, server, exchange, advanced }: Filters,
  PageIndex: number,
): GoodsQuery => ({
  DealType: advanced.dealId,
  GoodsType: type.goodsTypeId,
  LastId: server.lastId,
  MaxPrice: advanced.maxPrice,
  MinPrice: advanced.minPrice,
  SecurityList: advanced.ids,
  SortType: sortType ?? String(Sort.Overall),
  Title: keyword.trim(),
  PageIndex,
  PageSize: PAGE_SIZE,
  ShopAttributeIdentifyList: { ...advanced.prosList, ...exchangeObjOf(exchange) },
});
