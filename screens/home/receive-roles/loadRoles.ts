import { type GameInfoListEntry, gameInfoApi } from '#/core/api/game/gameInfo';
import { type ReceiveGoodsRole, receiveRolesApi } from '#/core/api/order/receiveRoles';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';

export interface RoleRow extends ReceiveGoodsRole {
  GameTitle?: string;
  Icon?: string;
  GameQuFuName?: string;
}

function routeName({ GameOther, GoodsType }: GameInfoListEntry) {
  if (GameOther?.length) return GameOther.map(({ Name }) => Name).join('/');
  return GoodsType?.[0] && GoodsType[0].IsAll !== 0 ? '全区全服' : '';
}

function withGame(role: ReceiveGoodsRole, entry: GameInfoListEntry | undefined): RoleRow {
  if (!entry?.GameInfo) return role;
  return {
    ...role,
    GameTitle: entry.GameInfo.Name,
    Icon: entry.GameInfo.Icon,
    GameQuFuName: routeName(entry),
  };
}

/** One page of roles with the names of their games. Only a page that is partly filled ends the list. */
export async function loadRoles(PageIndex: number) {
  const page = await call(receiveRolesApi.list, { PageIndex, PageSize: PAGE_SIZE });
  if (!page.ok) return page;
  const roles = page.data?.PageResult ?? [];
  if (roles.length === 0) return { rows: [], ended: false };

  const GetInfoSearches = roles.map(({ LastId, GoodsType }) => ({ LastId, GoodsTypeId: GoodsType }));
  const games = await call(gameInfoApi.rows, { GetInfoSearches });
  if (!games.ok) return games;

  const entryOf = (role: ReceiveGoodsRole) =>
    games.data?.findLast(
      ({ LastId, GoodsTypeId }) => LastId === role.LastId && GoodsTypeId === role.GoodsType,
    );
  return {
    rows: roles.map((role) => withGame(role, entryOf(role)?.GameInfo)),
    ended: roles.length < PAGE_SIZE,
  };
}
