import { LevelType } from '#/core/api/game/routes';
import { forget, type LevelChoices, levelAfter, take } from '#/core/catalogue/levelWalk';
import { ADDED_SERVICE_LEVEL, type FeeLevel, type FeeOption, parentIdOf, withRoute } from './levels';
import { GAME_CLASSES } from './options';

/** What the sheet is loading. Once a move replaces or clears it, its answer is ignored. */
export type Wanted =
  | { kind: 'route'; gameId: string }
  | {
      kind: 'options';
      level: LevelType;
      parentId: string;
      /** The user opened the level from the column, rather than reaching it by a choice. */
      isOpened: boolean;
    };

export type WantedOptions = Extract<Wanted, { kind: 'options' }>;

export interface Picker extends LevelChoices<FeeOption> {
  /** The levels of the chosen game. */
  route: FeeLevel[];
  /** The chosen goods type has no child types. */
  isChildless: boolean;
  options: FeeOption[];
  searchText: string;
  /** Filters the options. Opening another level clears it, but not the text in the search box. */
  filter: string;
  highlighted?: FeeOption['Id'];
  wanted?: Wanted;
}

const NO_SEARCH = { searchText: '', filter: '' };

export const NEW_PICKER: Picker = {
  choices: {},
  current: LevelType.None,
  route: [],
  isChildless: false,
  options: GAME_CLASSES,
  ...NO_SEARCH,
};

/** For a sheet that opens again: keeps the choices, and starts at the first level. */
export const reopen = ({ choices, route, isChildless }: Picker): Picker => ({
  ...NEW_PICKER,
  choices,
  route,
  isChildless,
});

export const shownOptions = ({ options, filter }: Picker) =>
  options.filter(({ Name }) => Name.toLowerCase().includes(filter.toLowerCase()));

const typesOf = ({ route }: Picker) => withRoute(route).map((level) => level.LevelType);

const want = (picker: Picker, level: LevelType, isOpened = false): Picker => ({
  ...picker,
  wanted: { kind: 'options', level, parentId: parentIdOf(picker, typesOf(picker), level), isOpened },
});

const wantAfter = (picker: Picker, level: LevelType) =>
  want(picker, levelAfter(typesOf(picker), level) ?? LevelType.None);

/** Stores the option at the current level, clears all choices below it and asks for the next level. */
export function choose(picker: Picker, option: FeeOption): Picker {
  const chosen = { ...take(forget(typesOf(picker), picker), option), ...NO_SEARCH, highlighted: undefined };
  if (option.LevelType === ADDED_SERVICE_LEVEL) return chosen;
  if (option.LevelType !== LevelType.Game) return wantAfter(chosen, option.LevelType);
  // Clear the former game's levels: they must not be opened while this game's are loading.
  return { ...chosen, route: [], isChildless: false, wanted: { kind: 'route', gameId: String(option.Id) } };
}

export const openLevel = (picker: Picker, level: LevelType) => want({ ...picker, filter: '' }, level, true);

/** The option to highlight: the chosen one, or the first game class if none is chosen yet. */
const markOf = ({ choices, current }: Picker) =>
  choices[current]?.Id ?? (current === LevelType.None ? GAME_CLASSES[0]?.Id : undefined);

export const search = (picker: Picker, searchText: string): Picker => ({
  ...picker,
  searchText,
  filter: searchText,
  highlighted: picker.choices[picker.current]?.Id,
});

export const clearSearch = (picker: Picker): Picker => ({
  ...picker,
  ...NO_SEARCH,
  highlighted: markOf(picker),
});

/** Stops waiting, as the load has failed or found nothing. */
export const giveUp = (picker: Picker): Picker => ({ ...picker, wanted: undefined });

export const takeRoute = (picker: Picker, route: FeeLevel[]) =>
  wantAfter({ ...picker, route }, LevelType.Game);

export function takeOptions(
  picker: Picker,
  { level, isOpened }: WantedOptions,
  rows: Omit<FeeOption, 'LevelType'>[] | undefined,
): Picker {
  const isChildless = level === LevelType.ChildGoodsType ? !rows : picker.isChildless;
  if (level === LevelType.ChildGoodsType && isChildless) return wantAfter({ ...picker, isChildless }, level);
  const arrived = { ...picker, isChildless, current: level, wanted: undefined };
  return {
    ...arrived,
    options: (rows ?? []).map(({ Id, Name = '' }) => ({ Id, Name, LevelType: level })),
    highlighted: isOpened ? markOf(arrived) : undefined,
  };
}
