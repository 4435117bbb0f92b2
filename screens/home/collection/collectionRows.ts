import type { GameInfoListEntry, GameInfoRow } from '#/core/api/game/gameInfo';
import type { GoodsCollectionRow } from '#/core/api/goods/collection';
import { ALL_SERVERS } from '#/core/goods/shopSummary';

export const COLLECTION_PAGE_SIZE = 10;

export interface Favourite extends GoodsCollectionRow {
  /** Game, route and goods types on one line; empty when the catalogue does not know them. */
  location: string;
}

function locationOf({ GameInfo, GameOther, GoodsType }: GameInfoListEntry) {
  const nodes = GameOther ?? [];
  const types = GoodsType ?? [];
  const isEverywhere = nodes.length === 0 && Boolean(Number(types.at(-1)?.IsAll));
  const GameQuFuName = isEverywhere ? ALL_SERVERS : nodes.map(({ Name }) => Name).join('/');
  return [GameInfo?.Name, GameQuFuName, types[0]?.Name, types[1]?.Name].filter(Boolean).join('/');
}

export function withLocation(row: GoodsCollectionRow, answers: readonly GameInfoRow[]): Favourite {
  const answer = answers.findLast(
    (each) =>
      String(each?.LastId) === String(row.LastId) && String(each?.GoodsTypeId) === String(row.GoodsType),
  );
  return { ...row, location: locationOf(answer?.GameInfo ?? {}) };
}

/** For a page that has rows. An empty one does not end the list. */
export const hasEnded = (held: number, pageLength: number, total: number | undefined) =>
  held + pageLength === total || pageLength < COLLECTION_PAGE_SIZE;
