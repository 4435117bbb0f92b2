import { get, service } from '#/core/api/service';

/** The kinds of level that lead from a game down to a server and a goods type. */
export enum LevelType {
  None = 0,
  Game = 1,
  Route1 = 2,
  Route2 = 3,
  Route3 = 4,
  Route4 = 5,
  Route5 = 6,
  GoodsType = 7,
  ChildGoodsType = 8,
}

/** A level of the server route: a platform, a region, a server or the like. */
export const isRouteLevel = (level: { LevelType: LevelType }) =>
  level.LevelType >= LevelType.Route1 && level.LevelType <= LevelType.Route5;

export interface GameRouteLevel {
  RouteId: string;
  RouteNo: number;
  RouteName: string;
  LevelType: LevelType;
  /** The level whose chosen option is the parent of this level's options. */
  LastLevelType: LevelType;
  /** This level completes a server route. */
  IsLast: boolean;
}

/** One place on the route from a game to a server: a region, a server or the like. */
export interface RouteNode {
  Id: string;
  Name: string;
  NameSpell?: string;
  ParentId?: string;
  /** The place's id in links. */
  Identify?: string;
  CurrentLevelType: LevelType;
  IsClose?: boolean;
}

/** The nodes under one parent. Below the last level `LevelType` is `None`. */
export interface RouteOptionList {
  LevelType: LevelType;
  RouteName?: string;
  GameOther?: RouteNode[];
}

export const routesApi = service('game', {
  levels: get<{ gameId: string } | { GameId: string }, GameRouteLevel[]>('/Api/GameRoute/List'),
  nodes: get<{ ParentId: string; IsRedis?: boolean } | { parentId?: string }, RouteOptionList>(
    '/Api/GameOther/List',
  ),
});
