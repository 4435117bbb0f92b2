import type { ChatGroupType, GroupIdModel } from '#/core/api/imservice/chatMessage';
import type { CurrentRole } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { changeOrder, get, postJson, service } from '#/core/api/service';

/** One after-sale case. */
export interface AfterSaleServiceInfo {
  /** Also the `BusinessCode` of its chat messages. */
  Id: string;
  OrderId: string;
  /** Whether the viewer is the buyer or the seller of the order. */
  UserType: CurrentRole;
  /** The conversation that a list row stands for. */
  GroupType?: ChatGroupType;
  groupIdModels?: GroupIdModel[];
  /** 0 when buyer and seller may not talk to each other. */
  IsChatBuyAndSell?: number;
  /** "等待处理", "处理成功" or "撤销记录". */
  State?: string;
  LastId?: string;
  Title?: string;
}

/** The state of a case that is still open. */
export const CASE_WAITING = '等待处理';
export const CASE_RESOLVED = '处理成功';
export const CASE_WITHDRAWN = '撤销记录';

export interface AfterSaleBrief {
  OrderId: string;
  ServiceInfoId?: string;
  ServiceState?: string;
}

interface AfterSaleApplication {
  OrderId: string;
  Title: string;
  Desc: string;
  Mobile: string;
  ImageList: string[];
}

export const serviceInfoApi = service('consult', {
  /** Returns the new case's id. */
  create: changeOrder.postJson<AfterSaleApplication, string>(
    '/Api/ServiceInfo/UserCenter/UserAddServiceInfo',
  ),
  /** The case of each order that has one. */
  briefs: postJson<{ OrderIds: string[] }, AfterSaleBrief[] | null>(
    '/Api/ServiceInfo/UserCenter/GetServiceInfoByOrderIds',
  ),
  /** Takes the ids of the cases. */
  batch: postJson<string[], AfterSaleServiceInfo[] | null>('/Api/ServiceInfo/UserCenter/GetBatchServiceInfo'),
  /** The user's cases, narrowed to one by `id` or to an order by `Code`. */
  list: get<PageQuery & { id?: string; Code?: string }, Page<AfterSaleServiceInfo> | null>(
    '/Api/ServiceInfo/UserCenter/List',
  ),
});
