import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { OrderDealType } from '#/core/api/order/codes';
import { get, postJson, service } from '#/core/api/service';

export interface PublishChoice {
  /** The last server chosen, or the game. */
  GameLastId: string;
  /** The child type, when there is one. */
  GoodsTypeId: string;
  TransactionType: OrderDealType;
}

export interface PublishHistoryEntry extends PublishChoice {
  GameInfoByName?: GameInfoListEntry;
}

export const publishHistoryApi = service('game', {
  list: get<undefined, PublishHistoryEntry[]>('/Api/GameInfoHistory/List'),
  add: postJson<PublishChoice>('/Api/GameInfoHistory/AddModel'),
  clear: get('/Api/GameInfoHistory/RemoveModel'),
});
