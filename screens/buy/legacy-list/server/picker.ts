// A route being chosen, level by level.
import type { GameRouteLevel, RouteNode } from '#/core/api/game/routes';
import { type RouteChoice, type ServerChoice, serverChoiceOf } from './serverChoice';

export type RouteOption = Pick<RouteNode, 'Id' | 'Name' | 'NameSpell'>;

const ANY: RouteOption = { Id: '', Name: '不限' };

export interface OptionList {
  parentId: string;
  /** Ties the options to their level. */
  RouteName?: string;
  options: readonly RouteOption[];
}

export interface PickerState {
  levels: readonly GameRouteLevel[];
  /** One for each level, from the top and without gaps. */
  choices: readonly RouteChoice[];
  activeLevel: number;
  /** Missing until the first answer of an opening. */
  list?: OptionList;
  /** The last list that had options. */
  searchable?: OptionList;
  /** Missing until the box is edited. */
  search?: string;
}

export const EMPTY_PICKER: PickerState = { levels: [], choices: [], activeLevel: 0 };

type PickerAction =
  | { type: 'opened'; levels: readonly GameRouteLevel[]; route: readonly RouteChoice[]; parentId: string }
  | { type: 'levelsLoaded'; levels: readonly GameRouteLevel[] }
  | { type: 'optionsLoaded'; list: OptionList }
  | { type: 'optionsFailed' }
  | { type: 'picked'; level: number; choice: RouteChoice }
  | { type: 'levelTapped'; level: number }
  | { type: 'searched'; text: string };

/** The level below a route, or the last one when the route is complete. */
const levelAfter = (depth: number, levels: readonly GameRouteLevel[]) =>
  Math.max(0, Math.min(depth, levels.length - 1));

/** Whose children the picker offers as it opens on a route. */
export const parentAtOpening = (
  gameId: string,
  levels: readonly GameRouteLevel[],
  route: readonly RouteChoice[],
) => route.slice(0, levelAfter(route.length, levels)).findLast(({ Id }) => Id)?.Id ?? gameId;

export function reducePicker(state: PickerState, action: PickerAction): PickerState {
  switch (action.type) {
    case 'opened': {
      const { levels, route, parentId } = action;
      // Options left over from another parent could be picked under this one.
      const list = state.list?.parentId === parentId ? state.list : undefined;
      const choices = route.map(({ Id, Name, selected }) => ({ Id, Name, selected }));
      return { levels, choices, activeLevel: levelAfter(route.length, levels), list, searchable: list };
    }
    case 'levelsLoaded':
      return { ...state, levels: action.levels };
    case 'optionsLoaded': {
      const { list } = action;
      return {
        ...state,
        list,
        searchable: list.options.length > 0 ? list : state.searchable,
        search: undefined,
      };
    }
    case 'optionsFailed':
      return { ...state, list: state.list ?? { parentId: '', options: [] } };
    case 'picked': {
      const choices = [...state.choices.slice(0, action.level), action.choice];
      return { ...state, choices, activeLevel: levelAfter(choices.length, state.levels) };
    }
    case 'levelTapped':
      return { ...state, activeLevel: action.level };
    case 'searched':
      return { ...state, search: action.text };
  }
}

export const levelOf = (levels: readonly GameRouteLevel[], { RouteName }: OptionList) =>
  Math.max(
    0,
    levels.findLastIndex((level) => level.RouteName === RouteName),
  );

/** The chosen levels and the next. */
export const shownLevels = ({ levels, choices }: PickerState) => levels.slice(0, choices.length + 1);

export const chosenName = ({ choices }: PickerState, level: number) => choices[level]?.Name ?? ANY.Name;

function searchRoute(options: readonly RouteOption[], text: string) {
  const found = options.filter(
    ({ Id, Name, NameSpell }) =>
      Id && (Name?.includes(text) || NameSpell?.toUpperCase().includes(text.toUpperCase())),
  );
  return found[0]?.Name === ANY.Name ? found : [ANY, ...found];
}

export const offeredList = ({ list, searchable, search }: PickerState) =>
  searchable && search !== undefined
    ? { ...searchable, options: searchRoute(searchable.options, search) }
    : list;

export function confirmedChoice(gameId: string, { levels, choices, activeLevel }: PickerState): ServerChoice {
  const route = choices
    .map((choice, position) => ({ ...choice, position }))
    .filter(({ Name }) => Name !== ANY.Name);
  const isLast = route.some(({ Name, position }) => Name && levels[position]?.IsLast);
  return { ...serverChoiceOf(gameId, route, isLast), gameSelectedIndex: activeLevel };
}
