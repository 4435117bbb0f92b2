import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import type { RouterData } from '#/core/navigation/params/sell';

/** The last level, which no game lists: how the goods are traded. */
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

export interface ChooserState {
  routerData: RouterData & { [levelType: number]: ChooserOption | undefined };
  /** The level whose options show. */
  current: LevelType;
  /** Taken for granted until the chosen goods type turns out to have none. */
  hasChildTypes: boolean;
  /** Counts the moves, since each loads the level's options afresh. */
  visit: number;
  /** A choice has led to this level, where a lone option is then chosen by itself. */
  walksOn: boolean;
}

export const START: ChooserState = {
  routerData: {},
  current: LevelType.GoodsType,
  hasChildTypes: true,
  visit: 0,
  walksOn: true,
};

export function shownLevels(levels: readonly ChooserLevel[], { routerData, hasChildTypes }: ChooserState) {
  const coversAllServers = routerData[LevelType.GoodsType]?.IsAll;
  return levels.filter((level) =>
    level.LevelType === LevelType.ChildGoodsType ? hasChildTypes : !coversAllServers || !isRouteLevel(level),
  );
}

const move = (state: ChooserState, current: LevelType, walksOn: boolean): ChooserState => ({
  ...state,
  current,
  walksOn,
  visit: state.visit + 1,
});

function moveOn(levels: readonly ChooserLevel[], state: ChooserState) {
  const shown = shownLevels(levels, state);
  const next = shown[shown.findIndex((level) => level.LevelType === state.current) + 1];
  return next ? move(state, next.LevelType, true) : { ...state, walksOn: false };
}

/** Another option than the one chosen here takes that away, with all that was chosen below it. */
export function touchOption(
  levels: readonly ChooserLevel[],
  state: ChooserState,
  { Id }: ChooserOption,
): ChooserState {
  const { routerData, current } = state;
  const touched = { ...state, walksOn: false };
  if (!routerData[current] || routerData[current].Id === Id) return touched;

  const shown = shownLevels(levels, state).map((level) => level.LevelType);
  const above = shown.slice(0, shown.indexOf(current));
  return { ...touched, routerData: Object.fromEntries(above.map((type) => [type, routerData[type]])) };
}

export function chooseOption(levels: readonly ChooserLevel[], state: ChooserState, option: ChooserOption) {
  const touched = touchOption(levels, state, option);
  const routerData = { ...touched.routerData, [state.current]: option };
  const hasChildTypes =
    state.current === LevelType.GoodsType
      ? levels.some((level) => level.LevelType === LevelType.ChildGoodsType)
      : state.hasChildTypes;
  return moveOn(levels, { ...touched, routerData, hasChildTypes });
}

/** The chosen goods type has no child types: their level goes, and the one after it is next. */
export const skipChildTypes = (levels: readonly ChooserLevel[], state: ChooserState) => ({
  ...moveOn(levels, state),
  hasChildTypes: false,
});

/** Back to a level from the left pane. Nothing is chosen by itself there. */
export const reopenLevel = (state: ChooserState, level: LevelType) => move(state, level, false);

/** What the options of the current level hang under: what was chosen a level higher, or the game. */
export function parentOf(levels: readonly ChooserLevel[], state: ChooserState, gameId: string) {
  const { routerData, current } = state;
  if (current === LevelType.GoodsType) return gameId;
  if (!isRouteLevel({ LevelType: current })) return routerData[LevelType.GoodsType]?.Id ?? gameId;
  const servers = levels.filter(isRouteLevel).map((level) => level.LevelType);
  const above = servers[servers.indexOf(current) - 1];
  return (above !== undefined && routerData[above]?.Id) || gameId;
}

/** The server on which the goods are published, or the game. */
export function lastIdOf(levels: readonly ChooserLevel[], state: ChooserState, gameId: string) {
  const last = shownLevels(levels, state).findLast(isRouteLevel);
  return (last && state.routerData[last.LevelType]?.Id) ?? gameId;
}
