// The options of the legacy list's server picker, and the route that the choices make.
import type { GameRouteLevel, RouteNode } from '#/core/api/game/routes';
import type { ServerList, ServerWalk } from '#/screens/buy/panels/useServerWalk';
import { type RouteChoice, type ServerChoice, serverChoiceOf } from './serverChoice';

export type RouteOption = Pick<RouteNode, 'Id' | 'Name' | 'NameSpell'> &
  Partial<Pick<RouteChoice, 'selected'>>;

type OptionList = ServerList<RouteOption>;

const ANY: RouteOption = { Id: '', Name: '不限' };

export const placeOf = (levels: readonly GameRouteLevel[], { RouteName }: OptionList) =>
  Math.max(
    0,
    levels.findLastIndex((level) => level.RouteName === RouteName),
  );

export const chosenName = ({ choices }: ServerWalk<RouteOption>, place: number) =>
  choices[place]?.Name ?? ANY.Name;

function searchRoute(options: readonly RouteOption[], text: string) {
  const found = options.filter(
    ({ Id, Name, NameSpell }) =>
      Id && (Name?.includes(text) || NameSpell?.toUpperCase().includes(text.toUpperCase())),
  );
  return found[0]?.Name === ANY.Name ? found : [ANY, ...found];
}

/** The options to show: those of `list`, or the matches in `searchable` once the user has typed `text`. */
export const offeredList = (
  list: OptionList | undefined,
  searchable: OptionList | undefined,
  text: string | undefined,
) =>
  searchable && text !== undefined ? { ...searchable, options: searchRoute(searchable.options, text) } : list;

export function confirmedChoice(
  gameId: string,
  levels: readonly GameRouteLevel[],
  { choices, current }: ServerWalk<RouteOption>,
): ServerChoice {
  const route = Object.values(choices)
    .flatMap((choice) => choice ?? [])
    .map(({ Id, Name, selected = 0 }, position) => ({ Id, Name, selected, position }))
    .filter(({ Name }) => Name !== ANY.Name);
  const isLast = route.some(({ Name, position }) => Name && levels[position]?.IsLast);
  return { ...serverChoiceOf(gameId, route, isLast), gameSelectedIndex: current };
}
