import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** A game character to which goods are delivered. */
export interface ReceiveGoodsRole {
  Id: string;
  RoleName?: string;
  /** The last place on the route, usually a server, or else the game. */
  LastId: string;
  GoodsType: string;
}

export const receiveRolesApi = service('order', {
  list: get<PageQuery, Page<ReceiveGoodsRole> | null>('/Api/Order/UserCenter/ListReceiveGoodsRole'),
  remove: get<{ Ids: string }>('/Api/Order/UserCenter/DeleteReceiveGoodsRole'),
});
