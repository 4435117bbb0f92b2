import { LevelType } from '#/core/api/game/routes';
import {
  ADDED_SERVICE_LEVEL,
  type FeeLevel,
  type FeeOption,
  LEVELS_WITHOUT_GAME,
  parentIdOf,
  withRoute,
} from './levels';
import { GAME_CLASSES } from './options';

/** What the sheet is waiting for. Each move replaces it or takes it away, and its answer with it. */
export type Wanted =
  | { kind: 'route'; gameId: string }
  | {
      kind: 'options';
      position: number;
      level: LevelType;
      parentId: string;
      /** The level was opened from the column, and no choice has led to it. */
      isOpened: boolean;
    };

export type WantedOptions = Extract<Wanted, { kind: 'options' }>;

export interface Picker {
  levels: FeeLevel[];
  /** The level whose options are shown. */
  position: number;
  options: FeeOption[];
  searchText: string;
  /** What the options are narrowed by. Opening another level drops it, and leaves the text in the box. */
  filter: string;
  highlighted?: FeeOption['Id'];
  wanted?: Wanted;
}

const NO_SEARCH = { searchText: '', filter: '' };

export const NEW_PICKER: Picker = {
  levels: LEVELS_WITHOUT_GAME,
  position: 0,
  options: GAME_CLASSES,
  ...NO_SEARCH,
};

/** The sheet shows again, with what was chosen before. */
export const reopen = ({ levels }: Picker): Picker => ({ ...NEW_PICKER, levels });

export const shownOptions = ({ options, filter }: Picker) =>
  options.filter(({ Name }) => Name.toLowerCase().includes(filter.toLowerCase()));

const want = (picker: Picker, position: number, isOpened = false): Picker => ({
  ...picker,
  wanted: {
    kind: 'options',
    position,
    level: picker.levels[position]?.LevelType ?? LevelType.None,
    parentId: parentIdOf(picker.levels, position),
    isOpened,
  },
});

/** The current level takes the option, every lower one loses its choice, and the next one is wanted. */
export function choose(picker: Picker, option: FeeOption): Picker {
  const { position } = picker;
  const levels = picker.levels.map((level, index) =>
    index < position ? level : { ...level, choice: index === position ? option : undefined },
  );
  const chosen: Picker = { ...picker, ...NO_SEARCH, levels, highlighted: undefined };
  if (option.LevelType === ADDED_SERVICE_LEVEL) return chosen;
  if (option.LevelType !== LevelType.Game) return want(chosen, position + 1);
  // The levels of the game before must not be opened under this one while its own are on their way.
  return {
    ...chosen,
    levels: withRoute(levels, []),
    wanted: { kind: 'route', gameId: String(option.Id) },
  };
}

export const openLevel = (picker: Picker, position: number) =>
  want({ ...picker, filter: '' }, position, true);

/** The game classes are marked from the start, at the first. */
const markOf = (level: FeeLevel | undefined) =>
  level?.choice?.Id ?? (level?.LevelType === LevelType.None ? GAME_CLASSES[0]?.Id : undefined);

export const search = (picker: Picker, searchText: string): Picker => ({
  ...picker,
  searchText,
  filter: searchText,
  highlighted: picker.levels[picker.position]?.choice?.Id,
});

export const clearSearch = (picker: Picker): Picker => ({
  ...picker,
  ...NO_SEARCH,
  highlighted: markOf(picker.levels[picker.position]),
});

/** Nothing came of what was wanted. */
export const giveUp = (picker: Picker): Picker => ({ ...picker, wanted: undefined });

export const takeRoute = (picker: Picker, route: FeeLevel[]) =>
  want({ ...picker, levels: withRoute(picker.levels, route) }, picker.position + 1);

export function takeOptions(
  picker: Picker,
  { position, level, isOpened }: WantedOptions,
  rows: Omit<FeeOption, 'LevelType'>[] | undefined,
): Picker {
  const isChildless = level === LevelType.ChildGoodsType && !rows;
  const levels = picker.levels.map((each, index) =>
    index === position ? { ...each, isHidden: isChildless } : each,
  );
  if (isChildless) return want({ ...picker, levels }, position + 1);
  return {
    ...picker,
    levels,
    position,
    options: (rows ?? []).map(({ Id, Name = '' }) => ({ Id, Name, LevelType: level })),
    highlighted: isOpened ? markOf(levels[position]) : undefined,
    wanted: undefined,
  };
}
