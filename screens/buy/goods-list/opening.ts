// What the list loads before its first query, and how the screen's parameters preset it.

import { type GameGoodsType, GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import { type GameRouteLevel, isRouteLevel } from '#/core/api/game/routes';
import { getRoute } from '#/core/catalogue/queries';
import type { BuyParams } from '#/core/navigation/params/buy';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { parseAdvancedFilter, parseGameRoute, parseShopType } from '#/screens/buy/query/listLink';
import { getUrlGameRouteInfo, identified, loadGoodsTypes } from '#/screens/buy/query/lookups';
import { type Filters, filtersFor } from './filters';
import { type AppliedRoute, appliedRouteOf } from './route/appliedRoute';
import { queryLocalStorage } from './route/savedRoutes';

export type ListParams = BuyParams['GoodsListViewNew'];

export interface Opening {
  levels: GameRouteLevel[];
  goodsTypes: GameGoodsType[];
  filters: Filters;
  route: AppliedRoute;
  /** Nothing was preset and no route is remembered, so the buyer is asked for a route. */
  asksForRoute: boolean;
  /** The game's first goods type has no list, but a screen of its own. */
  leadsToRenewal: boolean;
}

export const isRenewal = (type: GameGoodsType | undefined) => type?.Property === GoodsTypeProperty.Renewal;

const hasProperty = (type: GameGoodsType, property: string) =>
  property === GoodsTypeProperty.Account ? isAccountProperty(type.Property) : type.Property === property;

async function presetFilters(
  goodsTypes: GameGoodsType[],
  { property, shopType, advancedFilter }: ListParams,
  options: CallOptions,
) {
  const { type, child } = parseShopType(shopType);
  const named = identified(goodsTypes, type);
  const ofProperty = property ? goodsTypes.find((each) => hasProperty(each, property)) : undefined;
  const children = named && child ? dataOrNull(await loadGoodsTypes(named.Id, options)) : null;
  const { price, securityCodes, attributes } = parseAdvancedFilter(advancedFilter);

  return {
    ...filtersFor(named ?? ofProperty ?? goodsTypes[0]),
    price,
    chlidGoodsType: identified(children, child),
    securityList: securityCodes.map(Number).filter(Number.isFinite),
    shopAttributeIdentifyList: attributes,
  };
}

export async function loadOpening(
  gameId: string,
  params: ListParams,
  isCurrent: () => boolean,
  options: CallOptions,
): Promise<Outcome<Opening>> {
  const [allLevels, types] = await Promise.all([getRoute(gameId, options), loadGoodsTypes(gameId, options)]);
  if (!allLevels.ok) return allLevels;
  if (!types.ok) return types;
  const levels = Array.isArray(allLevels.data) ? allLevels.data.filter(isRouteLevel) : [];
  const goodsTypes = types.data;
  const isLastLy = Boolean(params.isLastLy) && params.isLastLy !== 'false';

  if (params.property || params.shopType || params.gameRoute || isLastLy) {
    const named = parseGameRoute(params.gameRoute, isLastLy);
    const [filters, { steps }] = await Promise.all([
      presetFilters(goodsTypes, params, options),
      getUrlGameRouteInfo(gameId, named, isCurrent, options),
    ]);
    const nodes = steps.map(({ node }) => node);
    // The server counts as chosen only if every place on the way to it was found.
    const reachesServer = isLastLy && nodes.length > 0 && nodes.length === named.length;
    const route = appliedRouteOf(gameId, nodes, reachesServer);
    return {
      ok: true,
      data: { levels, goodsTypes, filters, route, asksForRoute: false, leadsToRenewal: false },
    };
  }

  const route = (await queryLocalStorage(gameId)) ?? appliedRouteOf(gameId);
  const filters = filtersFor(goodsTypes.find((type) => !isRenewal(type)));
  const leadsToRenewal = isRenewal(goodsTypes[0]);
  const asksForRoute = levels.length > 0 && route.gameServeSelectedRoute.length === 0;
  return { ok: true, data: { levels, goodsTypes, filters, route, asksForRoute, leadsToRenewal } };
}
