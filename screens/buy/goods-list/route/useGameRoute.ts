import { useState } from 'react';
import type { InterworkingGroup } from '#/core/api/game/interworking';
import { type GameRouteLevel, type RouteNode, routesApi } from '#/core/api/game/routes';
import { useLatest } from '#/core/hooks/useLatest';
import { call } from '#/core/request/call';
import { useServerWalk } from '#/screens/buy/panels/useServerWalk';
import { type AppliedRoute, appliedRouteOf } from './appliedRoute';
import { forgetRoute, queryLocalStorage, saveRoute } from './savedRoutes';

/** Leaves time to see the last choice marked before the panel closes. */
const CONFIRM_DELAY_MS = 800;

export enum RouteTab {
  Groups = 0,
  Levels = 1,
}

interface GameRouteOptions {
  gameId: string;
  gameName: string | undefined;
  levels: GameRouteLevel[];
  setRoute: (route: AppliedRoute) => void;
  /** Called when the buyer has chosen a route. */
  onChosen: () => void;
}

export type RoutePicker = ReturnType<typeof useGameRoute>['picker'];

/** The index of the level to which a region or server belongs, or -1. */
export const placeOf = (levels: GameRouteLevel[], node: RouteNode) =>
  levels.findIndex((level) => level.LevelType === node.CurrentLevelType);

/** Changes the route that filters the list, and stores it for the next visit. */
export function useGameRoute({ gameId, gameName, levels, setRoute, onChosen }: GameRouteOptions) {
  const [chosenGroup, setChosenGroup] = useState<InterworkingGroup>();
  const [selectHtPos, setSelectHtPos] = useState(RouteTab.Groups);
  const restoring = useLatest();

  function choose(route: AppliedRoute, group?: InterworkingGroup) {
    restoring.cancel();
    setRoute(route);
    setChosenGroup(group);
    if (route.gameServeSelectedRoute.length > 0) saveRoute(gameId, gameName, route);
    else if (!group) forgetRoute(gameId);
    onChosen();
  }

  const { selectOption: seleOption, ...walking } = useServerWalk<RouteNode>({
    gameId,
    gameRouteConfig: levels,
    loadOptions: (parentId) => call(routesApi.nodes, { parentId }),
    placeOf: (node) => placeOf(levels, node),
    confirmDelayMs: CONFIRM_DELAY_MS,
    onConfirm({ choices }) {
      const nodes = levels.flatMap((_level, place) => choices[place] ?? []);
      choose(appliedRouteOf(gameId, nodes, choices[levels.length - 1] !== undefined));
    },
  });
  const picker = { ...walking, seleOption, gameRouteConfig: levels };

  /** Opens the picker at the route that filters the list. */
  function openRouteName(route: RouteNode[]) {
    const nodes = levels.map((_level, place) => route.find((node) => placeOf(levels, node) === place));
    picker.open(nodes, route.length === 0);
  }

  function crossServerSelected(group: InterworkingGroup) {
    picker.abandon();
    choose(
      appliedRouteOf(group.GameInfo?.GameInfo?.Id ?? gameId, group.GameInfo?.GameOther ?? [], true),
      group,
    );
  }

  /** Applies a linked or saved route. The panel then opens at its server tab, since this buyer chooses by server. */
  function preset(route: AppliedRoute, isLinked: boolean) {
    setRoute(route);
    if (isLinked || route.gameServeSelectedRoute.length > 0) setSelectHtPos(RouteTab.Levels);
  }

  /**
   * Call after a change of goods type. Applies the saved route, not a linked one. False if the buyer chose a route
   * meanwhile.
   */
  async function restore() {
    const isCurrent = restoring.begin();
    setChosenGroup(undefined);
    setSelectHtPos(RouteTab.Levels);
    const saved = await queryLocalStorage(gameId);
    if (saved && isCurrent()) setRoute(saved);
    return isCurrent();
  }

  return { chosenGroup, selectHtPos, picker, openRouteName, crossServerSelected, preset, restore };
}
