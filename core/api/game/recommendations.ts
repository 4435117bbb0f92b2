import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { get, service } from '#/core/api/service';

/** A game that Home recommends, with one of its goods types. */
export interface HomeRecommendGame {
  GameId: string;
  GameName: string;
  GameGoodsTypeId?: string;
  GameGoodsTypeIdentify?: string;
}

export interface IdentityQuery {
  GameIdentity: string;
  GoosdtypeIdentity: string[];
  GameotherIdentity: string[];
}

export const recommendationsApi = service('game', {
  games: get<{ recommendType: '1' }, HomeRecommendGame[]>('/Api/Game/GetHomeGameRecommendList'),
  /** Finds the game, the servers and the goods types by the `Identify` values in a browse history. */
  byIdentity: get<IdentityQuery, GameInfoListEntry>('/Api/Game/GetGameInfoDatasByIdentity'),
});
