/*
 * Makes up a fixed list of characters for some demo users and lets them be removed. Rows are
 * computed from their index on each call of `of`, until the first removal stores what is left for
 * that user.
 */
import type { ReceiveGoodsRole } from '#/core/api/order/receiveRoles';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypesUnder, serversOf } from '#/sandbox/world/catalogue/lookups';
import type { User } from '#/sandbox/world/users';

const COUNTS: Record<string, number> = { buyer: 25, seller: 20, merchant: 1 };
const FAMILIES = ['慕容', '司空', '南宫', '上官', '独孤'];
const GIVEN_NAMES = ['听雪', '逐风', '揽月', '长歌', '无忧'];
const PLAYED = [GAMES.flagship, GAMES.mobileFlagship, GAMES.oneLevel];

const WHOLE_GAME_ROW = 1;
/**
 * Only the buyer, with 25 rows, reaches this index.
 */
const UNKNOWN_GAME_ROW = 24;

/**
 * Shifting the given name by one after every five rows keeps 25 names distinct: rows 0 and 5 share
 * a family name but take given names 0 and 1. With no servers, `LastId` falls back to the game's
 * id.
 */
function role(user: User, index: number): ReceiveGoodsRole {
  const game = PLAYED[index % PLAYED.length] ?? GAMES.flagship;
  const servers = index === WHOLE_GAME_ROW ? [] : serversOf(game);
  const type = goodsTypesUnder(game.Id).find(({ IsAll }) => Boolean(IsAll) === (index === WHOLE_GAME_ROW));
  return {
    Id: `${user.id}-${index + 1}`,
    RoleName: `${FAMILIES[index % 5]}${GIVEN_NAMES[(index + Math.floor(index / 5)) % 5]}`,
    LastId: servers[index % servers.length]?.Id ?? game.Id,
    GoodsType: type?.Id ?? '',
    ...(index === UNKNOWN_GAME_ROW && { LastId: 'retired', GoodsType: 'retired' }),
  };
}

/** The characters to which each user has had goods delivered. */
export function createReceiveRoles() {
  const byUser = new Map<User, ReceiveGoodsRole[]>();
  const of = (user: User) =>
    byUser.get(user) ?? Array.from({ length: COUNTS[user.handle] ?? 0 }, (_, index) => role(user, index));

  return {
    of,
    remove: (user: User, ids: string[]) =>
      void byUser.set(
        user,
        of(user).filter(({ Id }) => !ids.includes(Id)),
      ),
  };
}
