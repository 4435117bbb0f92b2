// The left column of the route panel, and what each tap does to it.
import type { GameRouteLevel, RouteNode } from '#/core/api/game/routes';

export interface PanelLevel extends GameRouteLevel {
  /** Has a row in the column. */
  show: boolean;
  /** Its options are the ones on offer. */
  active: boolean;
  /** Its row is drawn as chosen. */
  selected: boolean;
  selectedInfo?: RouteNode;
}

const holds = (level: GameRouteLevel, node: RouteNode | undefined) =>
  level.LevelType === node?.CurrentLevelType;

export const initialLevels = (levels: GameRouteLevel[]): PanelLevel[] =>
  levels.map((level, position) => {
    const isFirst = position === 0;
    return { ...level, show: isFirst, active: isFirst, selected: isFirst, selectedInfo: undefined };
  });

/** The column as it reopens on a route: the level below it is active, or the last one when it is complete. */
export function levelsAlong(levels: GameRouteLevel[], route: RouteNode[]): PanelLevel[] {
  const last = route.at(-1);
  const picks = levels.map((level) => route.find((node) => holds(level, node)));
  const firstOpen = picks.indexOf(undefined);
  return levels.map((level, position) => ({
    ...level,
    selectedInfo: picks[position],
    selected: picks[position] !== undefined,
    show: picks[position] !== undefined || position === firstOpen,
    active: level.LastLevelType === last?.CurrentLevelType || (level.IsLast && holds(level, last)),
  }));
}

/** Whose children such a column offers: those of its last node, or that node's siblings at the last level. */
export function parentToReopen(levels: PanelLevel[], gameId: string) {
  const deepest = levels.findLast((level) => level.selectedInfo);
  return (deepest?.IsLast ? levels.at(-2) : deepest)?.selectedInfo?.Id ?? gameId;
}

export const positionOf = (levels: GameRouteLevel[], node: RouteNode) =>
  levels.findIndex((level) => holds(level, node));

/** Chooses a node, forgets what lay below its level, and moves on to the next. */
export function withNode(levels: PanelLevel[], node: RouteNode): PanelLevel[] {
  const chosenAt = positionOf(levels, node);
  const depth = levels[chosenAt]?.RouteNo;
  if (depth === undefined) return levels;

  return levels.map((level, position) => {
    const active = level.IsLast && level.active;
    if (position === chosenAt) return { ...level, active, show: true, selected: true, selectedInfo: node };
    const kept =
      level.RouteNo > depth ? { ...level, show: false, selected: false, selectedInfo: undefined } : level;
    return position === chosenAt + 1 ? { ...kept, show: true, active: true } : { ...kept, active };
  });
}

export const withActive = (levels: PanelLevel[], tapped: number) =>
  levels.map((level, position) => ({ ...level, active: position === tapped }));

export const chosenNodes = (levels: PanelLevel[]) => levels.flatMap((level) => level.selectedInfo ?? []);

const identityOf = (node: RouteNode) => node.Identify ?? node.Id;

export const isMarked = (levels: PanelLevel[], option: RouteNode) =>
  levels.some(
    (level) =>
      level.selectedInfo && holds(level, option) && identityOf(level.selectedInfo) === identityOf(option),
  );
