import { type GameRouteLevel, LevelType, type RouteNode } from '#/core/api/game/routes';

const CANDIDATES = 3;

/** A level of this type lists deal types, whose names are in `GameName` and `GameNameSpell`. */
const DEAL_TYPE_LEVEL: number = 99;

const NO_SERVER_LEVELS = [LevelType.Game, LevelType.GoodsType, LevelType.ChildGoodsType];

export interface Spelled {
  Name: string;
  NameSpell?: string;
  GameName?: string;
  GameNameSpell?: string;
}

export type GameRouteOption = RouteNode & Spelled;

export const serverLevels = (levels: readonly GameRouteLevel[]) =>
  levels.filter((level) => !NO_SERVER_LEVELS.includes(level.LevelType));

export const openOptions = (options: readonly GameRouteOption[]) => options.filter(({ IsClose }) => !IsClose);

export const routeText = (choices: readonly GameRouteOption[]) => choices.map(({ Name }) => Name).join('/');

export function searchRoute<Option extends Spelled>(
  options: readonly Option[],
  search: string,
  levelType?: LevelType,
) {
  return options.filter(({ Name, NameSpell, GameName, GameNameSpell }) => {
    const parts = levelType === DEAL_TYPE_LEVEL ? [GameName, GameNameSpell] : [NameSpell, Name];
    return parts.join('').toLowerCase().includes(search.toLowerCase());
  });
}

function randomSortArray<Item>(items: readonly Item[], random = Math.random) {
  const left = [...items];
  return items.flatMap(() => left.splice(Math.floor(random() * left.length), 1));
}

/**
 * Returns up to three options, from which a buyer confirms the goods' server. Returns `undefined` if the level has more
 * options, but none with the expected name. Then call `candidatesAroundGoods`.
 */
export function candidatesByName(options: readonly GameRouteOption[], expectedName: string | undefined) {
  const open = openOptions(options);
  const expected = open.findLast(({ Name }) => Name === expectedName);
  if (!expected) return open.length <= CANDIDATES ? open : undefined;
  return [...open.filter(({ Name }) => Name !== expectedName).slice(0, CANDIDATES - 1), expected];
}

/** Returns the goods' own option at this level and the first few others, in random order. Includes closed servers. */
export function candidatesAroundGoods(
  options: readonly GameRouteOption[],
  levelType: LevelType,
  goodsRoute: readonly RouteNode[],
  random = Math.random,
) {
  if (goodsRoute.length === 0) return [...options];
  const own = options.filter((option) =>
    goodsRoute.some(({ Id, CurrentLevelType }) => Id === option.Id && CurrentLevelType === levelType),
  );
  const others = options.filter((option) => !own.includes(option));
  return randomSortArray([...own, ...others.slice(0, own.length > 0 ? CANDIDATES - 1 : CANDIDATES)], random);
}
