import type { GameInfoRow } from '#/core/api/game/gameInfo';

const SEPARATOR = ' | ';

/** What the confirmations read of the game, route and goods type; nothing when the row names no game. */
export function gameFactsOf(row: GameInfoRow | undefined) {
  const game = row?.GameInfo?.GameInfo;
  if (!game) return undefined;
  const types = row.GameInfo?.GoodsType ?? [];
  const typeNames = types.map(({ Name }) => Name);
  const routeNames = (row.GameInfo?.GameOther ?? []).map(({ Name }) => Name);
  return {
    id: game.Id,
    name: game.Name,
    icon: game.Icon,
    /** Of the top-level goods type. */
    property: types[0]?.Property,
    typeName: types[0]?.Name ?? '',
    routeAndTypeNames: [...routeNames, ...typeNames],
    typeLine: typeNames.join(SEPARATOR),
    routeLine: routeNames.join(SEPARATOR),
    typeAndRouteLine: [...typeNames, ...routeNames].join(SEPARATOR),
  };
}

export type GameFacts = NonNullable<ReturnType<typeof gameFactsOf>>;
