import { useEffect, useEffectEvent, useLayoutEffect, useReducer, useState } from 'react';
import { type GameRouteLevel, isRouteLevel, LevelType, routesApi } from '#/core/api/game/routes';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import {
  confirmedChoice,
  EMPTY_PICKER,
  levelOf,
  type OptionList,
  parentAtOpening,
  reducePicker,
} from './picker';
import type { RouteChoice, ServerChoice } from './serverChoice';

/** Long enough to see the mark on the last choice before the picker leaves. */
const CONFIRM_DELAY_MS = 200;

interface ServerPickerOptions {
  gameId: string;
  show: boolean;
  /** A complete route whose last level has a single option is confirmed again at once. */
  needClose: boolean;
  confimSelectedRoute: readonly RouteChoice[];
  gameServerRouteConfirm: (choice: ServerChoice) => void;
}

async function getGameRoute(gameId: string) {
  const answer = await call(routesApi.levels, { gameId }, { quiet: true });
  if (!answer.ok) return answer;
  return { ok: true as const, data: Array.isArray(answer.data) ? answer.data.filter(isRouteLevel) : [] };
}

export type ServerPicker = ReturnType<typeof useServerPicker>;

/** Nothing that is picked reaches the list before `gameServerRouteConfirm`. */
export function useServerPicker({
  gameId,
  show,
  needClose,
  confimSelectedRoute,
  gameServerRouteConfirm,
}: ServerPickerOptions) {
  const [state, dispatch] = useReducer(reducePicker, EMPTY_PICKER);
  const [isInitWanted, setInitWanted] = useState(false);
  const config = useLoad(() => getGameRoute(gameId));
  const gameRouteConfig = config.data;
  const latestOptions = useLatest();
  const latestLevels = useLatest();
  const confirmation = useTimeout();

  const routeConfirm = useStableCallback(() => {
    latestOptions.cancel();
    confirmation.cancel();
    gameServerRouteConfirm(confirmedChoice(gameId, state));
  });

  /** Offers a parent's children. Gives them back when there is just one, and so nothing to choose. */
  async function getSystemInfo(parentId: string) {
    const isCurrent = latestOptions.begin();
    const answer = await call(routesApi.nodes, { parentId }, { quiet: true });
    if (!isCurrent()) return undefined;
    if (!answer.ok) return void dispatch({ type: 'optionsFailed' });
    const options = answer.data?.LevelType === LevelType.None ? [] : (answer.data?.GameOther ?? []);
    const list: OptionList = { parentId, RouteName: answer.data?.RouteName, options };
    dispatch({ type: 'optionsLoaded', list });
    return options.length === 1 ? list : undefined;
  }

  /** Picks an option, and goes on down for as long as a level has a single one. */
  async function pickDown(levels: readonly GameRouteLevel[], from: OptionList | undefined, index = 0) {
    let list = from;
    let selected = index;
    while (list && levels.length > 0) {
      const option = list.options[selected];
      if (!option) return;
      const level = levelOf(levels, list);
      latestOptions.cancel();
      confirmation.cancel();
      dispatch({ type: 'picked', level, choice: { Id: option.Id, Name: option.Name, selected } });
      if (level === levels.length - 1) return confirmation.start(routeConfirm, CONFIRM_DELAY_MS);
      list = option.Id ? await getSystemInfo(option.Id) : undefined;
      selected = 0;
    }
  }

  async function startFrom(
    levels: readonly GameRouteLevel[],
    route: readonly RouteChoice[],
    autoPick: boolean,
  ) {
    const parentId = parentAtOpening(gameId, levels, route);
    confirmation.cancel();
    dispatch({ type: 'opened', levels, route, parentId });
    const only = await getSystemInfo(parentId);
    if (autoPick) await pickDown(levels, only);
  }

  const filterOption = useEffectEvent(
    (levels: readonly GameRouteLevel[] = [], route: readonly RouteChoice[]) => {
      const isComplete = levels.length > 1 && route.length >= levels.length;
      latestLevels.cancel();
      startFrom(levels, route, needClose || !isComplete);
    },
  );
  useLayoutEffect(() => {
    if (show) filterOption(gameRouteConfig, confimSelectedRoute);
  }, [show, gameRouteConfig, confimSelectedRoute]);

  // It waits for the levels, and never disturbs a buyer who is choosing or has chosen.
  const preload = useEffectEvent((levels: readonly GameRouteLevel[]) => {
    if (!show && confimSelectedRoute.length === 0) startFrom(levels, [], true);
  });
  useEffect(() => {
    if (isInitWanted && gameRouteConfig) preload(gameRouteConfig);
  }, [isInitWanted, gameRouteConfig]);

  function listRoutedSele(level: number) {
    dispatch({ type: 'levelTapped', level });
    getSystemInfo(level === 0 ? gameId : (state.choices[level - 1]?.Id ?? ''));
  }

  async function routeReset() {
    const isCurrent = latestLevels.begin();
    startFrom(state.levels, [], false);
    const levels = await getGameRoute(gameId);
    if (levels.ok && isCurrent()) dispatch({ type: 'levelsLoaded', levels: levels.data });
  }

  return {
    state,
    /** Loads the top level while hidden, and confirms a route that has one option at every level. */
    initGameSelect: () => setInitWanted(true),
    selectOption: (list: OptionList, index: number) => pickDown(state.levels, list, index),
    search: (text: string) => dispatch({ type: 'searched', text }),
    listRoutedSele,
    routeReset,
    routeConfirm,
  };
}
