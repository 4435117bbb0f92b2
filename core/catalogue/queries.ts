import { GameClass, gamesApi, type PropertyType } from '#/core/api/game/games';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { routesApi } from '#/core/api/game/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

// What every picker of games, routes and goods types asks. A failure has been toasted.

export const getListDataSearch = (isMobile: boolean) =>
  call(gamesApi.listDataSearch, { GameType: isMobile ? GameClass.Mobile : GameClass.Pc });

/** All levels of a game. `isRouteLevel` tells the server route from the game and its goods types. */
export const getRoute = (gameId: string, options?: CallOptions) =>
  call(routesApi.levels, { gameId }, options);

/** The route nodes under a game or under another node. */
export const getGameOther = (ParentId: string) => call(routesApi.nodes, { ParentId, IsRedis: false });

/** The goods types of a game, or the child types of a goods type. */
export const getGameGoodsType = (
  ParentId: string,
  filter?: { isShowLinkType: boolean; propertyType?: PropertyType },
) => call(goodsTypesApi.list, { ParentId, ...filter });
