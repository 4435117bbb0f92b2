import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import { isFilled } from '#/core/validation/emptiness';

// No game lists these two: they stand below every route.
export const ORDER_TYPE_LEVEL = 10 as LevelType;
export const ADDED_SERVICE_LEVEL = 11 as LevelType;

export interface FeeOption {
  Id: string | number;
  Name: string;
  LevelType: LevelType;
}

export interface FeeLevel extends Pick<GameRouteLevel, 'RouteName' | 'LevelType'> {
  /** The choice here completes the route. */
  IsLast?: boolean;
  choice?: FeeOption;
  /** The chosen goods type has no child types. */
  isHidden?: boolean;
}

const ABOVE_ROUTE: FeeLevel[] = [
  { RouteName: '游戏类型', LevelType: LevelType.None },
  { RouteName: '游戏名称', LevelType: LevelType.Game },
];
const BELOW_ROUTE: FeeLevel[] = [
  { RouteName: '订单类型', LevelType: ORDER_TYPE_LEVEL },
  { RouteName: '增值服务', LevelType: ADDED_SERVICE_LEVEL },
];

export const LEVELS_WITHOUT_GAME = [...ABOVE_ROUTE, ...BELOW_ROUTE];

const isGoodsLevel = ({ LevelType: type }: { LevelType: LevelType }) =>
  type === LevelType.GoodsType || type === LevelType.ChildGoodsType;

/** A game's own levels, in the order in which the service lists them. */
export const routeLevelsOf = (levels: GameRouteLevel[]): FeeLevel[] =>
  levels
    .filter((level) => isRouteLevel(level) || isGoodsLevel(level))
    .map(({ RouteName, LevelType, IsLast }) => ({ RouteName, LevelType, IsLast }));

export const withRoute = (levels: FeeLevel[], route: FeeLevel[]) => [
  ...levels.slice(0, ABOVE_ROUTE.length),
  ...route,
  ...BELOW_ROUTE,
];

const idOf = (choice: FeeOption | undefined) => (isFilled(choice?.Id) ? String(choice.Id) : '');

/** What the options of a level hang under, or "" when that has not been chosen. */
export function parentIdOf(levels: FeeLevel[], position: number) {
  const choiceAt = (type: LevelType) => levels.find((level) => level.LevelType === type)?.choice;
  switch (levels[position]?.LevelType) {
    case LevelType.ChildGoodsType:
    case ORDER_TYPE_LEVEL:
      return idOf(choiceAt(LevelType.GoodsType));
    case ADDED_SERVICE_LEVEL:
      return idOf(choiceAt(ORDER_TYPE_LEVEL));
    default:
      // Servers and goods types hang under the server or the game above them, whatever goods type lies between.
      return idOf(levels.slice(0, position).findLast((level) => !isGoodsLevel(level))?.choice);
  }
}
