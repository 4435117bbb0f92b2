/*
 * Answers how servers of a game are linked for trade, given a goods type. `groups` lists a game's
 * server groups, while `servers` and `config` find the one group that a server and goods type
 * belong to.
 */
import { interworkingApi } from '#/core/api/game/interworking';
import { serve } from '#/sandbox/gateway/handlers';
import { toText } from '#/sandbox/gateway/params';
import {
  crossesServers,
  gameInfoOf,
  gameOf,
  interworkingOf,
  routeOf,
} from '#/sandbox/world/catalogue/lookups';

export const interworking = serve(interworkingApi, {
  servers: (params) => {
    const group = interworkingOf(toText(params, 'lastId'), toText(params, 'goodsTypeId'));
    return (group?.servers ?? []).map(({ Id }) => ({
      GameOtherId: Id,
      GameOtherName: [gameOf(Id), ...routeOf(Id)].map((row) => row?.Name ?? ''),
    }));
  },

  groups: ({ gameId, goodsTypeId }) => {
    // A goods type that does not cross servers, or an unknown game, gives an empty list instead of
    // a refusal.
    const groups = crossesServers(goodsTypeId) ? (gameOf(gameId)?.interworking ?? []) : [];
    // Ids are one-based positions: the second group of game G7 becomes G7I2, so reordering the
    // groups changes their ids.
    return groups.map(({ name, servers }, index) => ({
      InterworkingId: `${gameId}I${index + 1}`,
      InterworkingName: name,
      GameInfo: gameInfoOf(servers[0]?.Id ?? gameId, goodsTypeId),
    }));
  },

  config: ({ lastId, goodsTypeId }) => {
    const group = interworkingOf(lastId, goodsTypeId);
    return group ? { InterName: group.name } : null;
  },
});
