import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { isRouteLevel, routesApi } from '#/core/api/game/routes';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { useServerWalk } from '#/screens/buy/panels/useServerWalk';
import { confirmedChoice, offeredList, placeOf, type RouteOption } from './picker';
import type { RouteChoice, ServerChoice } from './serverChoice';

/** Leaves time to see the last choice marked before the picker closes. */
const CONFIRM_DELAY_MS = 200;

interface ServerPickerOptions {
  gameId: string;
  show: boolean;
  /** If true, a complete route whose last level has a single option is confirmed again at once. */
  needClose: boolean;
  confimSelectedRoute: readonly RouteChoice[];
  gameServerRouteConfirm: (choice: ServerChoice) => void;
}

async function getGameRoute(gameId: string, options: CallOptions) {
  const answer = await call(routesApi.levels, { gameId }, { ...options, quiet: true });
  if (!answer.ok) return answer;
  return { ok: true as const, data: Array.isArray(answer.data) ? answer.data.filter(isRouteLevel) : [] };
}

export type ServerPicker = ReturnType<typeof useServerPicker>;

/** The state of the server picker. The goods list changes only when `gameServerRouteConfirm` is called. */
export function useServerPicker({
  gameId,
  show,
  needClose,
  confimSelectedRoute,
  gameServerRouteConfirm,
}: ServerPickerOptions) {
  const [isInitWanted, setInitWanted] = useState(false);
  const config = useLoad((options) => getGameRoute(gameId, options));
  const gameRouteConfig = config.data ?? [];
  const { walk, open, ...picker } = useServerWalk<RouteOption>({
    gameId,
    gameRouteConfig,
    loadOptions: (parentId) => call(routesApi.nodes, { parentId }, { quiet: true }),
    placeOf: (_option, list) => placeOf(gameRouteConfig, list),
    confirmDelayMs: CONFIRM_DELAY_MS,
    onConfirm: (confirmed) => gameServerRouteConfirm(confirmedChoice(gameId, gameRouteConfig, confirmed)),
  });
  const { list } = walk;

  /** The typed search text. Dropped when other options arrive. */
  const [search, setSearch] = useState<{ text: string; among: typeof list }>();
  const text = search?.among === list ? search?.text : undefined;
  /** The last list that had options. */
  const [searchable, setSearchable] = useState(list);
  if (searchable !== list && list?.options.length !== 0) setSearchable(list);

  // Only the number of levels: reloading the same levels must not disturb a buyer who is choosing.
  const depth = config.data?.length;

  const filterOption = useEffectEvent((route: readonly RouteChoice[], lastPlace: number) => {
    open(route, needClose || lastPlace < 1 || route.length <= lastPlace);
  });
  useLayoutEffect(() => {
    if (show) filterOption(confimSelectedRoute, (depth ?? 0) - 1);
  }, [show, depth, confimSelectedRoute]);

  // Preloads once the levels are there, unless the buyer is choosing or has chosen.
  const preload = useEffectEvent(() => {
    if (!show && confimSelectedRoute.length === 0) open([], true);
  });
  useEffect(() => {
    if (isInitWanted && depth !== undefined) preload();
  }, [isInitWanted, depth]);

  return {
    ...picker,
    gameRouteConfig,
    walk,
    list: offeredList(list, searchable, text),
    searchText: text ?? '',
    search: (typed: string) => setSearch({ text: typed, among: list }),
    /** Loads the top level while hidden, and confirms a route that has one option at every level. */
    initGameSelect: () => setInitWanted(true),
    routeReset() {
      picker.routeReset();
      config.reload();
    },
  };
}
