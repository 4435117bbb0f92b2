import { useState } from 'react';
import { type GameRouteLevel, LevelType, type RouteNode, routesApi } from '#/core/api/game/routes';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import {
  chosenNodes,
  initialLevels,
  levelsAlong,
  type PanelLevel,
  parentToReopen,
  positionOf,
  withActive,
  withNode,
} from './levels';

/** Long enough to see the mark on the last choice before the panel leaves. */
const CONFIRM_DELAY_MS = 800;

interface RoutePickerOptions {
  gameId: string;
  levels: GameRouteLevel[];
  onConfirm: (nodes: RouteNode[], isSelectedServe: boolean) => void;
}

export type RoutePicker = ReturnType<typeof useRoutePicker>;

/** A route being chosen, level by level. Nothing of it reaches the list before `onConfirm`. */
export function useRoutePicker({ gameId, levels, onConfirm }: RoutePickerOptions) {
  const [gameRouteConfig, setConfig] = useState<PanelLevel[]>([]);
  /** Missing while the first options of an opening are on their way. */
  const [options, setOptions] = useState<RouteNode[]>();
  const latest = useLatest();
  const confirmation = useTimeout();

  /** Drops the options on their way and a confirmation that is waiting. */
  function abandon() {
    latest.cancel();
    confirmation.cancel();
  }

  const routeConfirm = useStableCallback(() => {
    abandon();
    onConfirm(chosenNodes(gameRouteConfig), gameRouteConfig.at(-1)?.selectedInfo !== undefined);
  });

  /** Offers a parent's children, and gives the only one when there is nothing to choose. */
  async function getSystemInfo(parentId: string | undefined) {
    const isCurrent = latest.begin();
    const answer = await call(routesApi.nodes, { parentId });
    if (!isCurrent()) return undefined;
    if (!answer.ok) {
      setOptions((shown) => shown ?? []);
      return undefined;
    }
    const nodes = answer.data?.LevelType === LevelType.None ? [] : (answer.data?.GameOther ?? []);
    setOptions(nodes);
    return nodes.length === 1 ? nodes[0] : undefined;
  }

  /** Chooses a node, and goes on down for as long as a level has a single one. */
  async function seleOption(tapped: RouteNode | undefined) {
    let node = tapped;
    let above = -1;
    while (node && positionOf(levels, node) > above) {
      const chosen = node;
      above = positionOf(levels, chosen);
      abandon();
      setConfig((config) => withNode(config, chosen));
      if (above === levels.length - 1) return confirmation.start(routeConfirm, CONFIRM_DELAY_MS);
      node = await getSystemInfo(chosen.Id);
    }
  }

  async function openRouteName(route: RouteNode[]) {
    abandon();
    setOptions(undefined);
    const config = route.length > 0 ? levelsAlong(levels, route) : initialLevels(levels);
    setConfig(config);
    const only = await getSystemInfo(parentToReopen(config, gameId));
    if (route.length === 0) await seleOption(only);
  }

  function listRoutedSelected(position: number) {
    setConfig((config) => withActive(config, position));
    getSystemInfo(position === 0 ? gameId : gameRouteConfig[position - 1]?.selectedInfo?.Id);
  }

  function routeReset() {
    abandon();
    setConfig(initialLevels(levels));
    getSystemInfo(gameId);
  }

  return {
    gameRouteConfig,
    options,
    openRouteName,
    abandon,
    /** A last choice still counts when the panel is closed on it, but nothing more is chosen unseen. */
    close: latest.cancel,
    seleOption,
    listRoutedSelected,
    routeReset,
    routeConfirm,
  };
}
