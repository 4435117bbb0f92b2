import type { GameModel } from '#/core/api/game/games';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import type { RouteNode } from '#/core/api/game/routes';
import { postJson, service } from '#/core/api/service';

export interface GameInfoSearch {
  /** The last place on the route, usually a server, or else the game. */
  LastId: string;
  GoodsTypeId?: string;
  /** The same, as publish forms spell it. */
  goodsTypeId?: string;
}

/** The game, route and goods type that a goods item or an order belongs to. */
export interface GameInfoListEntry {
  GameInfo?: GameModel;
  /** Top level first. */
  GameOther?: RouteNode[];
  /** The goods type, then its child type. */
  GoodsType?: GameGoodsType[];
}

/** One search of the batch, with its answer. */
export interface GameInfoRow extends GameInfoSearch {
  GameInfo?: GameInfoListEntry;
}

export const gameInfoApi = service('game', {
  rows: postJson<{ GetInfoSearches: GameInfoSearch[]; IsRedis?: boolean }, GameInfoRow[]>(
    '/Api/Game/GetGameInfoAndGoodsTypeInfoListByIdsNew',
  ),
  /** Answers in the order of the searches. */
  entries: postJson<GameInfoSearch[], GameInfoListEntry[]>('/Api/Game/GetGameInfoListByIds'),
});
