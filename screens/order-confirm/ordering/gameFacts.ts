import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { placeNamesOf } from '#/core/catalogue/placeNames';

/** Picks the game, route and goods type facts that the screens need. `undefined` if the entry names no game. */
export function gameFactsOf(entry: GameInfoListEntry | undefined) {
  const game = entry?.GameInfo;
  if (!game) return undefined;
  const { servers, types } = placeNamesOf(entry);
  return {
    id: game.Id,
    name: game.Name,
    icon: game.Icon,
    /** The `GoodsTypeProperty` of the top-level goods type, such as equipment. */
    property: entry.GoodsType?.[0]?.Property,
    servers,
    types,
  };
}

export type GameFacts = NonNullable<ReturnType<typeof gameFactsOf>>;
