import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { type GameListRow, type GameModel, PropertyType } from '#/core/api/game/games';
import { type GameGoodsType, GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import type { RouteNode } from '#/core/api/game/routes';
import type { CatalogueGame, CatalogueGoodsType } from '#/sandbox/world/catalogue/build';
import { ALL_GAMES } from '#/sandbox/world/catalogue/games';

// The catalogue never changes, so all worlds share it, and read it through these functions.

const gamesByAnyId = new Map(
  ALL_GAMES.flatMap((game) => [game, ...game.nodes, ...game.goodsTypes].map(({ Id }) => [Id, game] as const)),
);

/** The game with this id, or the game that a region, server or goods type belongs to. */
export const gameOf = (anyId: string | undefined) => gamesByAnyId.get(anyId ?? '');

function descent<Row extends { Id: string; ParentId?: string }>(rows: Row[], id?: string): Row[] {
  const row = rows.find((each) => each.Id === id);
  return row ? [...descent(rows, row.ParentId), row] : [];
}

/** The regions and servers on the way down to `lastId`, top level first. Empty for a game's id. */
export const routeOf = (lastId: string | undefined) => descent(gameOf(lastId)?.nodes ?? [], lastId);

/** The goods type, followed by the child type when the id is a child's. */
export const goodsTypesOf = (goodsTypeId: string | undefined) =>
  descent(gameOf(goodsTypeId)?.goodsTypes ?? [], goodsTypeId);

export const nodesUnder = (parentId: string | undefined) =>
  gameOf(parentId)?.nodes.filter((node) => node.ParentId === parentId) ?? [];

export const goodsTypesUnder = (parentId: string | undefined) =>
  gameOf(parentId)?.goodsTypes.filter((type) => type.ParentId === parentId) ?? [];

/** Whether a region, server or goods type is `ancestorId` itself or lies under it. */
export const liesUnder = (id: string, ancestorId: string) =>
  [gameOf(id), ...routeOf(id), ...goodsTypesOf(id)].some((row) => row?.Id === ancestorId);

/** The open places at the end of a route, such as servers. Goods are published there. */
export function serversOf(game: CatalogueGame): RouteNode[] {
  const last = game.levels.find((level) => level.IsLast);
  return game.nodes.filter((node) => node.CurrentLevelType === last?.LevelType && !node.IsClose);
}

/** The group of servers that trade together with `lastId`. Accounts never leave their server. */
export function interworkingOf(lastId: string, goodsTypeId?: string) {
  if (!crossesServers(goodsTypeId)) return undefined;
  return gameOf(lastId)?.interworking.find(({ servers }) => servers.some(({ Id }) => Id === lastId));
}

export function crossesServers(goodsTypeId: string | undefined) {
  const property = goodsTypesOf(goodsTypeId)[0]?.Property;
  return !property || [GoodsTypeProperty.Coins, GoodsTypeProperty.Equipment].includes(property);
}

const PROPERTY_TYPES: Record<string, (property: GoodsTypeProperty) => boolean> = {
  [PropertyType.Accounts]: isAccountProperty,
  [PropertyType.Coupons]: (property) => property === GoodsTypeProperty.Coupons,
};

export const isOfPropertyType = (type: CatalogueGoodsType, propertyType: string) =>
  PROPERTY_TYPES[propertyType]?.(type.Property) ?? false;

function named<Row extends { Name: string }>(rows: Row[], name: string): Row {
  const row = rows.find((each) => each.Name === name);
  if (!row) throw new Error(`The catalogue has no "${name}" in that game`);
  return row;
}

/** For seeds and tests: the first region or server with that name, such as "剑啸九天". */
export const nodeNamed = (game: CatalogueGame, name: string) => named(game.nodes, name);

/** For seeds and tests: a goods type or a child type, such as "游戏币" or "武器". */
export const goodsTypeNamed = (game: CatalogueGame, name: string) => named(game.goodsTypes, name);

export function toGameListRow(game: CatalogueGame): GameListRow {
  const { Id, Name, Icon, NameSpell, NameInitials, GameType, IsHot } = game;
  return { Id, Name, Icon, NameSpell, NameInitials, GameType, IsHot };
}

export function toGameModel(game: CatalogueGame): GameModel {
  const { Id, Name, Icon, ShopImageUrl, Type, IsClose, CanTrade } = game;
  return { Id, Name, Icon, ShopImageUrl, Type, IsClose, CanTrade };
}

export function toGameGoodsType(type: CatalogueGoodsType): GameGoodsType {
  const { unit: _unit, sortsByDelivery: _sorts, dealTypes: _deals, merchantsOnly: _merchants, ...row } = type;
  return row;
}

/** Game, route and goods type in the form in which the services hand them out. */
export function gameInfoOf(lastId: string, goodsTypeId?: string): GameInfoListEntry {
  const game = gameOf(lastId) ?? gameOf(goodsTypeId);
  return {
    GameInfo: game && toGameModel(game),
    GameOther: routeOf(lastId),
    GoodsType: goodsTypesOf(goodsTypeId).map(toGameGoodsType),
  };
}
