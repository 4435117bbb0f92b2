// How the screen's parameters preset the list.
import { GoodsSortType } from '#/core/api/goods/goodsQuery';
import type { BuyParams } from '#/core/navigation/params/buy';
import { parseAdvancedFilter, parseGameRoute, parseShopType } from '#/screens/buy/query/listLink';
import { getUrlGameRouteInfo, identified, loadGoodsTypes } from '#/screens/buy/query/lookups';
import type { Filters } from './filters';
import { ALL, NO_TYPE_LABEL, type TypeChoice } from './goods-type/typePath';
import { serverChoiceOf } from './server/serverChoice';

export type ListParams = BuyParams['GoodsList'];

export const NO_TYPE: TypeChoice = { goodsType: NO_TYPE_LABEL, goodsTypeId: undefined, typeShowName: [] };

export const hasPresets = ({
  shopType,
  gameRoute,
  isLastLy,
  searchWord,
  advancedFilter,
  Order,
}: ListParams) => Boolean(shopType || gameRoute || isLastLy || searchWord || advancedFilter || Order);

const reachesLastLevel = ({ isLastLy }: ListParams) => Number(isLastLy) === 1;

/** All that can be preset without asking the catalogue. */
export function firstFilters(gameId: string, params: ListParams): Filters {
  const { deal, price, securityCodes, attributes } = parseAdvancedFilter(params.advancedFilter);
  const order = Number(params.Order);
  return {
    keyword: params.searchWord ?? '',
    sortType: order in GoodsSortType ? order : undefined,
    type: { ...NO_TYPE, goodsTypeId: params.shopType },
    server: serverChoiceOf(gameId, [], reachesLastLevel(params)),
    advanced: {
      dealId: deal,
      ids: securityCodes,
      prosList: attributes ?? {},
      maxPrice: price.MaxPrice,
      minPrice: price.MinPrice,
    },
  };
}

/** Returns the goods type that a link names, `NO_TYPE` if the game has no such type, or null if a request fails. */
export async function shopTypeGoodList(gameId: string, shopType: string): Promise<TypeChoice | null> {
  const named = parseShopType(shopType);
  const types = await loadGoodsTypes(gameId);
  if (!types.ok) return null;
  const type = identified(types.data, named.type);
  if (!type?.Id) return NO_TYPE;
  const children = await loadGoodsTypes(type.Id);
  if (!children.ok) return null;

  const child = identified(children.data, named.child);
  if (child?.Id) {
    const typeShowName = [{ ...type, ParentId: child.ParentId }, child];
    return { goodsType: child.Name, goodsTypeId: child.Id, typeShowName };
  }
  const noChild = named.hasAllChildren ? { Name: ALL, IsAll: type.IsAll, Identtify: '0' } : { Name: '' };
  return { goodsType: type.Name, goodsTypeId: type.Id, typeShowName: [type, noChild] };
}

/** A link's route, as far as the game has it. Null if a request fails. */
export async function linkedServer(gameId: string, params: ListParams, isCurrent: () => boolean) {
  const isLastLy = reachesLastLevel(params);
  const identifies = parseGameRoute(params.gameRoute, isLastLy);
  const { steps, hasFailed } = await getUrlGameRouteInfo(gameId, identifies, isCurrent);
  if (hasFailed) return null;
  const route = steps.map(({ node: { Id, Name, CurrentLevelType, Identify }, position }) => ({
    Id,
    Name,
    selected: position + 1,
    LevelType: CurrentLevelType,
    Identify,
  }));
  return serverChoiceOf(gameId, route, isLastLy && route.length === identifies.length);
}
