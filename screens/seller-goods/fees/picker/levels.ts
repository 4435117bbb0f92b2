import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import type { LevelChoices } from '#/core/catalogue/levelWalk';
import { isFilled } from '#/core/validation/emptiness';

// The app adds these two levels below every game's route.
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
}

const ABOVE_ROUTE: FeeLevel[] = [
  { RouteName: '游戏类型', LevelType: LevelType.None },
  { RouteName: '游戏名称', LevelType: LevelType.Game },
];
const BELOW_ROUTE: FeeLevel[] = [
  { RouteName: '订单类型', LevelType: ORDER_TYPE_LEVEL },
  { RouteName: '增值服务', LevelType: ADDED_SERVICE_LEVEL },
];

const isGoodsType = (type: LevelType) => type === LevelType.GoodsType || type === LevelType.ChildGoodsType;

/** A game's own levels, in the order in which the service lists them. */
export const routeLevelsOf = (levels: GameRouteLevel[]): FeeLevel[] =>
  levels.filter((level) => isRouteLevel(level) || isGoodsType(level.LevelType));

export const withRoute = (route: FeeLevel[]) => [...ABOVE_ROUTE, ...route, ...BELOW_ROUTE];

/** The parent id of a level's options, or "" while that parent has not been chosen. */
export function parentIdOf({ choices }: LevelChoices<FeeOption>, types: LevelType[], level: LevelType) {
  const idAt = (type: LevelType | undefined) => {
    const id = type === undefined ? undefined : choices[type]?.Id;
    return isFilled(id) ? String(id) : '';
  };
  switch (level) {
    case LevelType.ChildGoodsType:
    case ORDER_TYPE_LEVEL:
      return idAt(LevelType.GoodsType);
    case ADDED_SERVICE_LEVEL:
      return idAt(ORDER_TYPE_LEVEL);
    default:
      // The parent of servers and goods types is the nearest server or game above, skipping goods types in between.
      return idAt(types.slice(0, types.indexOf(level)).findLast((type) => !isGoodsType(type)));
  }
}
