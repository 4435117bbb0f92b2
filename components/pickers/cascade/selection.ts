import { GameClass } from '#/core/api/game/games';
import { type GameRouteLevel, isRouteLevel, LevelType } from '#/core/api/game/routes';
import type { LevelChoices } from '#/core/catalogue/levelWalk';

/** A game class, a game, a place in the game (such as a region or a server) or a goods type. */
export interface CatalogueOption {
  Id: string;
  Name: string;
  NameSpell?: string;
}

export type PickerLevel = Omit<GameRouteLevel, 'RouteId' | 'RouteNo'>;

/** All that a picker shows. Never change it in place: after a failed load, the picker goes back to an earlier one. */
export interface PickerSelection extends LevelChoices<CatalogueOption> {
  levels: PickerLevel[];
  /** The chosen goods type has no child types, so the picker leaves out that level. */
  isChildless: boolean;
  /** The options of the current level, before any search. */
  searchData: CatalogueOption[];
  searchText: string;
  /** Set by typing. Newly loaded options are shown unfiltered, whatever the search box holds. */
  isSearching: boolean;
}

export const GAME_CLASSES: CatalogueOption[] = [
  { Id: GameClass.Mobile, Name: GameClass.Mobile, NameSpell: 'sjyx手机游戏shoujiyouxi' },
  { Id: GameClass.Pc, Name: GameClass.Pc, NameSpell: 'wlyx网络游戏wangluoyouxi' },
];

const ownLevel = (RouteName: string, type: LevelType): PickerLevel => ({
  RouteName,
  LevelType: type,
  LastLevelType: LevelType.None,
  IsLast: false,
});

export const GAME_CLASS_LEVEL = ownLevel('游戏类型', LevelType.None);
/** The level for choosing the game. The chosen game's own levels then replace it. */
export const GAME_LEVEL = ownLevel('游戏名称', LevelType.Game);

export const EMPTY_SELECTION: PickerSelection = {
  levels: [],
  choices: {},
  current: LevelType.None,
  isChildless: false,
  searchData: [],
  searchText: '',
  isSearching: false,
};

/** The groups in which a picker lists a game's levels. Within a group the service's order holds. */
export const LEVEL_GROUPS = {
  game: (level) => level.LevelType === LevelType.Game,
  goodsType: (level) => level.LevelType === LevelType.GoodsType,
  childType: (level) => level.LevelType === LevelType.ChildGoodsType,
  upperRoute: (level) => isRouteLevel(level) && !level.IsLast,
  lastRoute: (level) => isRouteLevel(level) && level.IsLast,
} satisfies Record<string, (level: PickerLevel) => boolean>;

export type LevelGroup = keyof typeof LEVEL_GROUPS;

export const arrangeLevels = (levels: PickerLevel[], groups: LevelGroup[]) =>
  groups.flatMap((group) => levels.filter(LEVEL_GROUPS[group]));

/** The levels that the picker shows, with their choices. */
export const columnOf = ({ levels, choices, isChildless }: PickerSelection) =>
  levels
    .filter((level) => !isChildless || !LEVEL_GROUPS.childType(level))
    .map((level) => ({ ...level, choice: choices[level.LevelType] }));

/** The level whose options the grid shows: the last one, if a goods type without child types was chosen. */
export function gridLevel(selection: PickerSelection) {
  const column = columnOf(selection);
  return column.find((level) => level.LevelType === selection.current) ?? column.at(-1);
}

export const isComplete = (selection: PickerSelection) => columnOf(selection).at(-1)?.choice !== undefined;

export function shownOptions({ searchData, searchText, isSearching }: PickerSelection) {
  if (!isSearching || searchText.trim() === '') return searchData;
  const wanted = searchText.toLowerCase();
  return searchData.filter((option) =>
    (option.NameSpell || option.Name || '').toLowerCase().includes(wanted),
  );
}

export interface PickerResult {
  gameId: string;
  goodsTypeId: string;
  goodsTypeName: string;
  childTypeId: string;
  childTypeName: string;
  /** The last place on the route, usually a server. The game if it has no route. */
  lastQFId: string;
  /** The names of the game and of each place on the route, each followed by "/". */
  quFuName: string;
}

/** Returns the choices at the levels now shown, or "" where nothing is chosen. Ignores old choices at hidden levels. */
export function resultOf(selection: PickerSelection): PickerResult {
  const column = columnOf(selection);
  const choiceAt = (type: LevelType) => column.find((level) => level.LevelType === type)?.choice;
  const goodsType = choiceAt(LevelType.GoodsType);
  const childType = choiceAt(LevelType.ChildGoodsType);
  const route = column
    .filter((level) => LEVEL_GROUPS.game(level) || isRouteLevel(level))
    .flatMap((level) => level.choice ?? []);
  return {
    gameId: choiceAt(LevelType.Game)?.Id ?? '',
    goodsTypeId: goodsType?.Id ?? '',
    goodsTypeName: goodsType?.Name ?? '',
    childTypeId: childType?.Id ?? '',
    childTypeName: childType?.Name ?? '',
    lastQFId: route.at(-1)?.Id ?? '',
    quFuName: route.map((choice) => `${choice.Name}/`).join(''),
  };
}
