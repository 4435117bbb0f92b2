import { LevelType } from '#/core/api/game/routes';
import { forget, type LevelChoices, levelAfter, take } from '#/core/catalogue/levelWalk';
import { ADDED_SERVICE_LEVEL, type FeeLevel, type FeeOption, parentIdOf, withRoute } from './levels';
import { GAME_CLASSES } from './options';

/** What the sheet is waiting for. Each move replaces it or takes it away, and its answer with it. */
export type Wanted =
  | { kind: 'route'; gameId: string }
  | {
      kind: 'options';
      level: LevelType;
      parentId: string;
      /** The level was opened from the column, and no choice has led to it. */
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
  /** What the options are narrowed by. Opening another level drops it, and leaves the text in the box. */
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

/** The sheet shows again, with what was chosen before. */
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

/** The current level takes the option, every lower one loses its choice, and the next one is wanted. */
export function choose(picker: Picker, option: FeeOption): Picker {
  const chosen = { ...take(forget(typesOf(picker), picker), option), ...NO_SEARCH, highlighted: undefined };
  if (option.LevelType === ADDED_SERVICE_LEVEL) return chosen;
  if (option.LevelType !== LevelType.Game) return wantAfter(chosen, option.LevelType);
  // The levels of the game before must not be opened under this one while its own are on their way.
  return { ...chosen, route: [], isChildless: false, wanted: { kind: 'route', gameId: String(option.Id) } };
}

export const openLevel = (picker: Picker, level: LevelType) => want({ ...picker, filter: '' }, level, true);

/** The game classes are marked from the start, at the first. */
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

/** Nothing came of what was wanted. */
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
