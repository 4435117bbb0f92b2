import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { get, service } from '#/core/api/service';

/** A server that trades together with the one asked about. */
export interface InterworkingServer {
  GameOtherId?: string;
  /** The game's name, then the names of the route. */
  GameOtherName: string[];
}

/** A named group of joined servers, with the route of one of them. */
export interface InterworkingGroup {
  InterworkingId: string;
  InterworkingName: string;
  GameInfo?: GameInfoListEntry;
}

interface ServerParams {
  lastId: string;
  goodsTypeId: string;
}

export const interworkingApi = service('game', {
  servers: get<{ LastId: string; GoodsTypeId: string } | ServerParams, InterworkingServer[]>(
    '/Api/GameInterworking/List',
  ),
  groups: get<{ gameId: string; goodsTypeId: string }, InterworkingGroup[]>(
    '/Api/GameInterworking/ListInterworkingNameAndGameInfo',
  ),
  config: get<ServerParams, { InterName?: string } | null>(
    '/Api/GameInterworking/GetGameInterworkingConfigModel',
  ),
});
