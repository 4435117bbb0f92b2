import { get, service } from '#/core/api/service';

/** The catalogue's words for its classes of games. */
export enum GameClass {
  All = '全部游戏',
  Pc = '网络游戏',
  Mobile = '手机游戏',
}

/** The numeric form of a goods type's `Property`, where a query asks for one. */
export enum PropertyType {
  Accounts = 4,
  Coupons = 9,
}

/** One game of the game lists. */
export interface GameListRow {
  Id: string;
  Name: string;
  /** An address without a scheme. */
  Icon?: string;
  NameSpell?: string;
  NameInitials?: string;
  /** Contains a `GameClass` word. */
  GameType?: string;
  IsHot?: boolean;
}

export interface GameModel {
  Id: string;
  Name: string;
  /** An address without a scheme. */
  Icon?: string;
  /** Stands in for goods that have no picture of their own. */
  ShopImageUrl?: string;
  /** A `GameClass` word. */
  Type?: string;
  /** The game is under maintenance. */
  IsClose?: boolean;
  CanTrade?: boolean;
}

/** The services read parameter names in any letter case, and each screen sends its own spelling. */
type MobileListParams =
  | { gameType: GameClass; gameNameInitials?: string; keyword?: string }
  | { GameType: GameClass; GameNameInitials: string };

type SellListParams =
  { GameType: GameClass } | { gameType: GameClass; dealType: number; propertyType: PropertyType };

export const gamesApi = service('game', {
  /** The initials "hot" ask for the hot games. */
  mobileList: get<MobileListParams, GameListRow[]>('/Api/Game/MobileList'),
  listDataSearch: get<{ GameType: GameClass }, GameListRow[]>('/Api/Game/GetListDataSearch'),
  sellList: get<SellListParams, GameListRow[]>('/Api/Game/GetSellList'),
  searchList: get<{ GameType: GameClass; Keyword: string }, GameListRow[]>('/Api/Game/GetGameSearchList'),
  listByShopType: get<{ propertyType: PropertyType }, GameListRow[]>('/Api/Game/ListByShopType'),
  model: get<{ id: string }, GameModel>('/Api/Game/GetModel'),
});
