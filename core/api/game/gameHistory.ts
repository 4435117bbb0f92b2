import type { GameListRow } from '#/core/api/game/games';
import { get, service } from '#/core/api/service';

/** The games that a user has opened from the game search. */
export const gameHistoryApi = service('game', {
  list: get<undefined, GameListRow[]>('/Api/GameHistoryQuery/List'),
  add: get<{ gameId: string }>('/Api/GameHistoryQuery/AddModel'),
  clear: get<undefined>('/Api/GameHistoryQuery/RemoveModel'),
});
