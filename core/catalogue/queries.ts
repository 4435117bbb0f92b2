import { GameClass, gamesApi, type PropertyType } from '#/core/api/game/games';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { routesApi } from '#/core/api/game/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

// The requests of every picker of games, routes and goods types. A failure has already been toasted.

export const getListDataSearch = (isMobile: boolean) =>
  call(gamesApi.listDataSearch, { GameType: isMobile ? GameClass.Mobile : GameClass.Pc });

/** All levels of a game. `isRouteLevel` picks those that lead to a server. */
export const getRoute = (gameId: string, options?: CallOptions) =>
  call(routesApi.levels, { gameId }, options);

/** The places under a game or under another place, such as the servers of a region. */
export const getGameOther = (ParentId: string) => call(routesApi.nodes, { ParentId, IsRedis: false });

/** The goods types of a game, or the child types of a goods type. */
export const getGameGoodsType = (
  ParentId: string,
  filter?: { isShowLinkType: boolean; propertyType?: PropertyType },
) => call(goodsTypesApi.list, { ParentId, ...filter });
