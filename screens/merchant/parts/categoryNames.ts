import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { placeNamesOf } from '#/core/catalogue/placeNames';

/** The icon and the names of a business category. */
export function categoryNamesOf(entry: GameInfoListEntry) {
  const { game, route, types } = placeNamesOf(entry);
  const category = [...route, ...types];
  return {
    icon: entry.GameInfo?.Icon,
    name: [game, ...category].join('/'),
    /** Without the game, which the icon tells. */
    route: category.join('/'),
  };
}
