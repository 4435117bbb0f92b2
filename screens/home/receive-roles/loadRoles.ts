import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { type ReceiveGoodsRole, receiveRolesApi } from '#/core/api/order/receiveRoles';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { isPartPage } from '#/core/hooks/endRules';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

export interface RoleRow extends ReceiveGoodsRole {
  GameTitle?: string;
  Icon?: string;
  GameQuFuName?: string;
}

function withGame(role: ReceiveGoodsRole, entry: GameInfoListEntry): RoleRow {
  if (!entry.GameInfo) return role;
  return {
    ...role,
    GameTitle: entry.GameInfo.Name,
    Icon: entry.GameInfo.Icon,
    GameQuFuName: placeNamesOf(entry).route.join('/'),
  };
}

/** One page of roles with the names of their games. */
export async function loadRoles(PageIndex: number, { options }: { options?: CallOptions } = {}) {
  const page = await call(receiveRolesApi.list, { PageIndex, PageSize: PAGE_SIZE }, options);
  if (!page.ok) return page;
  const roles = page.data?.PageResult ?? [];
  return { ...(await joinGameInfo(roles, withGame, options)), ended: isPartPage(roles, PAGE_SIZE) };
}
