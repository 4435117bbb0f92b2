import { postJson, service } from '#/core/api/service';

export interface PublishChoice {
  GameLastId: string;
  GoodsTypeId: string;
  TransactionType: number;
}

export const publishHistoryApi = service('game', {
  add: postJson<PublishChoice>('/Api/GameInfoHistory/AddModel'),
});
