import type { GameClass, GameListRow, GameModel } from '#/core/api/game/games';
import { type GameGoodsType, GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { type GameRouteLevel, LevelType, type RouteNode } from '#/core/api/game/routes';
import { OrderDealType } from '#/core/api/order/codes';
import { pictures } from '#/sandbox/art/pictures';
import type { NodeSeed, RouteShape, Spelled } from '#/sandbox/world/catalogue/routeShapes';
import type { TypeSeed } from '#/sandbox/world/catalogue/typeSets';

export interface GameSeed {
  name: Spelled;
  gameClass: GameClass;
  route: RouteShape;
  types: TypeSeed[];
  hot?: boolean;
  /** Under maintenance and closed for trading. */
  closed?: boolean;
  initials?: string;
  /** Changes the level list that the service returns. */
  levels?: (inOrder: GameRouteLevel[]) => GameRouteLevel[];
  /** Servers that trade together, by the name of their group. */
  interworking?: Record<string, string[]>;
}

export interface CatalogueGoodsType extends GameGoodsType {
  ParentId: string;
  Property: GoodsTypeProperty;
  Identtify: string;
  unit?: string;
  sortsByDelivery: boolean;
  /** How users can sell it; empty if only the platform's suppliers sell it. */
  dealTypes: OrderDealType[];
  merchantsOnly: boolean;
}

export interface CatalogueGame extends GameListRow, GameModel {
  Icon: string;
  ShopImageUrl: string;
  /** The game's id in links. */
  Identify: string;
  levels: GameRouteLevel[];
  /** The places on every level, such as regions and servers, each before its children. */
  nodes: RouteNode[];
  /** Goods types and child types, each type before its children. */
  goodsTypes: CatalogueGoodsType[];
  interworking: { name: string; servers: RouteNode[] }[];
}

/** Sellers see both `Mall` and `SellerDelivery` as "卖家发货", so no goods type has both. */
const IN_PERSON = [OrderDealType.ServiceDelivery, OrderDealType.Mall];

const DEAL_TYPES: Partial<Record<GoodsTypeProperty, OrderDealType[]>> = {
  [GoodsTypeProperty.Coins]: IN_PERSON,
  [GoodsTypeProperty.Equipment]: IN_PERSON,
  [GoodsTypeProperty.AddedService]: IN_PERSON,
  [GoodsTypeProperty.Account]: [OrderDealType.Account],
  [GoodsTypeProperty.AccountVariant]: [OrderDealType.Account, OrderDealType.Mall],
};

function spell(spelled: Spelled) {
  const [Name = '', ...syllables] = spelled.split(' ');
  const initials = syllables.map((syllable) => syllable[0]).join('');
  const NameSpell = syllables.length > 0 ? initials + Name + syllables.join('') : '';
  return { names: { Name, NameSpell }, initials };
}

/** An id begins with its parent's (`G101`, `G101R1`, `G101R1R2`). An `Identify` is the digits of the id. */
const identifyOf = (id: string) => id.replace(/\D/g, '');

function buildNodes(seeds: NodeSeed[], ParentId: string, level: LevelType): RouteNode[] {
  return seeds.flatMap((seed, index) => {
    const Id = `${ParentId}R${index + 1}`;
    const node: RouteNode = {
      Id,
      ParentId,
      ...spell(seed.name).names,
      Identify: identifyOf(Id),
      CurrentLevelType: level,
      IsClose: seed.closed ?? false,
    };
    return [node, ...buildNodes(seed.children ?? [], Id, level + 1)];
  });
}

function buildTypes(seeds: TypeSeed[], ParentId: string, level: LevelType): CatalogueGoodsType[] {
  return seeds.flatMap((seed, index) => {
    const Id = `${ParentId}T${index + 1}`;
    const children = (seed.children ?? []).map((name) => ({ ...seed, name, children: [] }));
    const type: CatalogueGoodsType = {
      Id,
      ParentId,
      ...spell(seed.name).names,
      Property: seed.property,
      Identtify: identifyOf(Id),
      CurrentLevelType: level,
      IsSubType: children.length > 0 ? 1 : 0,
      IsAll: seed.allServers ? 1 : 0,
      IsClose: false,
      unit: seed.unit,
      sortsByDelivery: seed.sortsByDelivery ?? false,
      dealTypes: seed.dealTypes ?? DEAL_TYPES[seed.property] ?? [],
      merchantsOnly: seed.merchantsOnly ?? false,
    };
    return [type, ...buildTypes(children, Id, LevelType.ChildGoodsType)];
  });
}

function buildLevels(gameId: string, { route, types }: GameSeed): GameRouteLevel[] {
  const rows: [name: string, level: LevelType, parent: LevelType][] = [
    ['游戏名称', LevelType.Game, LevelType.None],
  ];
  for (const [depth, name] of route.levelNames.entries()) {
    rows.push([name, LevelType.Route1 + depth, LevelType.Game + depth]);
  }
  // Every route has a last level to choose on: without servers, it is the goods type.
  const lastOfRoute =
    route.levelNames.length > 0 ? LevelType.Game + route.levelNames.length : LevelType.GoodsType;
  if (types.length > 0) rows.push(['商品类型', LevelType.GoodsType, LevelType.Game]);
  if (types.some((type) => type.children)) {
    rows.push(['商品子类', LevelType.ChildGoodsType, LevelType.GoodsType]);
  }
  return rows.map(([RouteName, level, LastLevelType], index) => ({
    RouteId: `${gameId}L${level}`,
    RouteNo: index + 1,
    RouteName,
    LevelType: level,
    LastLevelType,
    IsLast: level === lastOfRoute,
  }));
}

export function buildGame(number: number, seed: GameSeed): CatalogueGame {
  const Id = `G${number}`;
  const { names, initials } = spell(seed.name);
  const levels = buildLevels(Id, seed);
  const nodes = buildNodes(seed.route.nodes, Id, LevelType.Route1);
  return {
    Id,
    ...names,
    NameInitials: seed.initials ?? initials.toUpperCase(),
    Identify: identifyOf(Id),
    Icon: pictures.gameIcon(Id, names.Name),
    ShopImageUrl: pictures.item(Id, 'chest'),
    GameType: seed.gameClass,
    Type: seed.gameClass,
    IsHot: seed.hot ?? false,
    IsClose: seed.closed ?? false,
    CanTrade: !seed.closed,
    levels: seed.levels?.(levels) ?? levels,
    nodes,
    goodsTypes: buildTypes(seed.types, Id, LevelType.GoodsType),
    interworking: Object.entries(seed.interworking ?? {}).map(([name, servers]) => ({
      name,
      servers: nodes.filter((node) => servers.includes(node.Name)),
    })),
  };
}
