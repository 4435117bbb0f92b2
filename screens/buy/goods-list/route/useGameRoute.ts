import { useState } from 'react';
import type { InterworkingGroup } from '#/core/api/game/interworking';
import type { GameRouteLevel } from '#/core/api/game/routes';
import { useLatest } from '#/core/hooks/useLatest';
import { type AppliedRoute, appliedRouteOf } from './appliedRoute';
import { forgetRoute, queryLocalStorage, saveRoute } from './savedRoutes';
import { useRoutePicker } from './useRoutePicker';

export enum RouteTab {
  Groups = 0,
  Levels = 1,
}

interface GameRouteOptions {
  gameId: string;
  gameName: string | undefined;
  levels: GameRouteLevel[];
  setRoute: (route: AppliedRoute) => void;
  /** The buyer has settled on a route. */
  onChosen: () => void;
}

/** The ways to change the route that filters the list, and its memory from one visit to the next. */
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

  const picker = useRoutePicker({
    gameId,
    levels,
    onConfirm: (nodes, isSelectedServe) => choose(appliedRouteOf(gameId, nodes, isSelectedServe)),
  });

  function crossServerSelected(group: InterworkingGroup) {
    picker.abandon();
    choose(
      appliedRouteOf(group.GameInfo?.GameInfo?.Id ?? gameId, group.GameInfo?.GameOther ?? [], true),
      group,
    );
  }

  /** A route that a link gave or that was remembered. Its buyer thinks in servers, so that tab comes first. */
  function preset(route: AppliedRoute, isLinked: boolean) {
    setRoute(route);
    if (isLinked || route.gameServeSelectedRoute.length > 0) setSelectHtPos(RouteTab.Levels);
  }

  /** With each new goods type, the remembered route takes over from a link's. False when overtaken. */
  async function restore() {
    const isCurrent = restoring.begin();
    setChosenGroup(undefined);
    setSelectHtPos(RouteTab.Levels);
    const saved = await queryLocalStorage(gameId);
    if (saved && isCurrent()) setRoute(saved);
    return isCurrent();
  }

  return { chosenGroup, selectHtPos, picker, crossServerSelected, preset, restore };
}
