import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { placeNamesOf } from '#/core/catalogue/placeNames';

/** What the confirmations read of the game, route and goods type; nothing when no game is named. */
export function gameFactsOf(entry: GameInfoListEntry | undefined) {
  const game = entry?.GameInfo;
  if (!game) return undefined;
  const { servers, types } = placeNamesOf(entry);
  return {
    id: game.Id,
    name: game.Name,
    icon: game.Icon,
    /** Of the top-level goods type. */
    property: entry.GoodsType?.[0]?.Property,
    servers,
    types,
  };
}

export type GameFacts = NonNullable<ReturnType<typeof gameFactsOf>>;
