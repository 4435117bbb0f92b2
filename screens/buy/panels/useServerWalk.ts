import { useState } from 'react';
import { type GameRouteLevel, LevelType, type RouteOptionList } from '#/core/api/game/routes';
import { forget, goTo, moveOn, startAt, take, type Walk } from '#/core/catalogue/levelWalk';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { Outcome } from '#/core/request/outcome';

export interface ServerList<Option> {
  parentId: string;
  RouteName?: string;
  options: readonly Option[];
}

/** A level's "place" is its index in `gameRouteConfig`. */
export interface ServerWalk<Option> extends Walk<Option> {
  /** The options that were loaded last, perhaps for another level. Missing until the first answer of an opening. */
  list?: ServerList<Option>;
  /** The options of the current level have failed to load. */
  hasFailed?: boolean;
}

interface ServerWalkOptions<Option> {
  gameId: string;
  gameRouteConfig: readonly GameRouteLevel[];
  loadOptions: (
    parentId: string,
  ) => Promise<Outcome<Omit<RouteOptionList, 'GameOther'> & { GameOther?: Option[] }>>;
  /** The place of the level to which an option belongs, or -1. */
  placeOf: (option: Option, list: ServerList<Option>) => number;
  /** Leaves time to see the last choice marked before the panel closes. */
  confirmDelayMs: number;
  onConfirm: (walk: ServerWalk<Option>) => void;
}

/** The chosen levels and the next. */
export const shownLevels = (gameRouteConfig: readonly GameRouteLevel[], { choices }: Walk<unknown>) =>
  gameRouteConfig.slice(0, gameRouteConfig.findLastIndex((_level, place) => choices[place]) + 2);

/** The choice of a server, level by level, in a panel over a goods list. The list stays as it is until `onConfirm`. */
export function useServerWalk<Option extends { Id: string }>({
  gameId,
  gameRouteConfig,
  loadOptions,
  placeOf,
  confirmDelayMs,
  onConfirm,
}: ServerWalkOptions<Option>) {
  const [walk, setWalk] = useState<ServerWalk<Option>>(() => startAt(0));
  const latest = useLatest();
  const confirmation = useTimeout();
  const places = [...gameRouteConfig.keys()];

  /** Cancels the loading of options and a pending confirmation. */
  function abandon() {
    latest.cancel();
    confirmation.cancel();
  }

  const routeConfirm = useStableCallback(() => {
    abandon();
    onConfirm(walk);
  });

  const parentOf = ({ choices, current }: Walk<Option>) =>
    places
      .slice(0, current)
      .flatMap((place) => choices[place] ?? [])
      .at(-1)?.Id ?? gameId;

  /** Loads the options of a level. If a choice has led there, a single option is chosen at once. */
  async function getSystemInfo(place: ServerWalk<Option>) {
    const isCurrent = latest.begin();
    const parentId = parentOf(place);
    setWalk({ ...place, hasFailed: false });
    const answer = await loadOptions(parentId);
    if (!isCurrent()) return;
    if (!answer.ok) return setWalk({ ...place, hasFailed: true });

    const { LevelType: type, RouteName, GameOther = [] } = answer.data ?? {};
    const list = { parentId, RouteName, options: type === LevelType.None ? [] : GameOther };
    const arrived = { ...place, list, hasFailed: false };
    setWalk(arrived);
    const [lone, other] = list.options;
    if (place.walksOn && lone && !other && placeOf(lone, list) >= place.current)
      selectOption(lone, list, arrived);
  }

  function selectOption(option: Option, among = walk.list, from = walk) {
    const current = among ? placeOf(option, among) : -1;
    if (!places.includes(current)) return;
    abandon();
    const next = moveOn(places, take(forget(places, { ...from, current }), option));
    if (next.walksOn && option.Id) return void getSystemInfo(next);
    setWalk(next);
    if (!next.walksOn) confirmation.start(routeConfirm, confirmDelayMs);
  }

  /** Opens the level after a route, or the last level if the route is complete. */
  function open(route: readonly (Option | undefined)[], walksOn: boolean) {
    abandon();
    const chosen = { ...walk, choices: { ...route }, current: route.findLastIndex(Boolean) };
    const { current } = moveOn(places, chosen);
    const place = { ...chosen, current: Math.max(0, current), walksOn };
    // Options left over from another parent could be chosen under this one.
    const list = walk.list?.parentId === parentOf(place) ? walk.list : undefined;
    void getSystemInfo({ ...place, list });
  }

  return {
    walk,
    open,
    selectOption: (option: Option, among?: ServerList<Option>) => selectOption(option, among),
    listRoutedSele: (place: number) => void getSystemInfo(goTo(walk, place)),
    routeReset: () => open([], false),
    routeConfirm,
    abandon,
    /** Call when the panel closes. Stops automatic choices, but a pending confirmation still takes effect. */
    stop: latest.cancel,
    /** The status of the first options. */
    status: walk.hasFailed ? ('failed' as const) : ('loading' as const),
    retry: () => void getSystemInfo(walk),
  };
}
