/*
 * Answers batches of game lookups, one result per search and in the same order. `rows` repeats the
 * ids beside the info, while `entries` returns the info alone.
 */
import { type GameInfoSearch, gameInfoApi } from '#/core/api/game/gameInfo';
import { serve } from '#/sandbox/gateway/handlers';
import { inAnyCase } from '#/sandbox/gateway/params';
import { gameInfoOf } from '#/sandbox/world/catalogue/lookups';

function answer(search: GameInfoSearch) {
  const { LastId, GoodsTypeId } = inAnyCase({ ...search });
  return { LastId, GoodsTypeId, GameInfo: gameInfoOf(LastId, GoodsTypeId) };
}

export const gameInfo = serve(gameInfoApi, {
  rows: ({ GetInfoSearches }) => GetInfoSearches.map(answer),
  entries: (searches) => searches.map((search) => answer(search).GameInfo),
});
