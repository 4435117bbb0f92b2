import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import { forgetUnless, moveOn, startAt, take, type Walk } from '#/core/catalogue/levelWalk';

/** The app adds this last level, the deal type, to those that the service lists. */
export const DEAL_TYPE_LEVEL = 99 as LevelType;

export interface ChooserOption {
  Id: string;
  Name: string;
  NameSpell?: string;
  Property?: string;
  /** Set on goods types that are valid on every server. */
  IsAll?: number | boolean;
  IsClose?: boolean;
  /** The fields of a deal type, beside its `Name`. */
  GameName?: string;
  GameNameSpell?: string;
  ReConnamd?: string;
}

export type ChooserLevel = Pick<GameRouteLevel, 'RouteName' | 'LevelType'>;

/** Goods type, child type, servers, deal type. */
export function arrangeLevels(levels: readonly GameRouteLevel[]): ChooserLevel[] {
  const ofType = (type: LevelType) => levels.filter((level) => level.LevelType === type);
  return [
    ...ofType(LevelType.GoodsType),
    ...ofType(LevelType.ChildGoodsType),
    ...levels.filter(isRouteLevel),
    { RouteName: '交易方式', LevelType: DEAL_TYPE_LEVEL },
  ];
}

export interface ChooserState extends Walk<ChooserOption> {
  /** True until the chosen goods type turns out to have no child types. */
  hasChildTypes: boolean;
}

export const START: ChooserState = { ...startAt(LevelType.GoodsType), hasChildTypes: true };

export function shownLevels(levels: readonly ChooserLevel[], { choices, hasChildTypes }: ChooserState) {
  const coversAllServers = choices[LevelType.GoodsType]?.IsAll;
  return levels.filter((level) =>
    level.LevelType === LevelType.ChildGoodsType ? hasChildTypes : !coversAllServers || !isRouteLevel(level),
  );
}

const typesOf = (levels: readonly ChooserLevel[], state: ChooserState) =>
  shownLevels(levels, state).map((level) => level.LevelType);

/** Clears the choice at the current level and all below it, unless `option` is the chosen one. */
export const touchOption = (
  levels: readonly ChooserLevel[],
  state: ChooserState,
  option: ChooserOption,
): ChooserState => ({ ...forgetUnless(typesOf(levels, state), state, option), walksOn: false });

export function chooseOption(levels: readonly ChooserLevel[], state: ChooserState, option: ChooserOption) {
  const hasChildTypes = state.hasChildTypes || state.current === LevelType.GoodsType;
  const chosen = { ...take(touchOption(levels, state, option), option), hasChildTypes };
  return moveOn(typesOf(levels, chosen), chosen);
}

/** For a goods type without child types: hides their level, and moves on to the next. */
export const skipChildTypes = (levels: readonly ChooserLevel[], state: ChooserState) => ({
  ...moveOn(typesOf(levels, state), state),
  hasChildTypes: false,
});

/** The parent id of the current level's options: the choice at the level above, or the game. */
export function parentOf(levels: readonly ChooserLevel[], state: ChooserState, gameId: string) {
  const { choices, current } = state;
  if (current === LevelType.GoodsType) return gameId;
  if (!isRouteLevel({ LevelType: current })) return choices[LevelType.GoodsType]?.Id ?? gameId;
  const servers = levels.filter(isRouteLevel).map((level) => level.LevelType);
  const above = servers[servers.indexOf(current) - 1];
  return (above !== undefined && choices[above]?.Id) || gameId;
}

/** The server on which the goods are published, or the game. */
export function lastIdOf(levels: readonly ChooserLevel[], state: ChooserState, gameId: string) {
  const last = shownLevels(levels, state).findLast(isRouteLevel);
  return (last && state.choices[last.LevelType]?.Id) ?? gameId;
}
