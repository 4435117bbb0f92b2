import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { CurrentRole, OrderDealType, PriceReductionStatus } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { changeOrder, get, service } from '#/core/api/service';

/** A buyer's request for a lower price, as both parties list it. */
export interface PriceReductionRequest {
  Id: string;
  /** The id of the order that the request becomes. The request's refunds are filed under it too. */
  OrderId: string;
  /** The goods number. */
  ShopNo: string;
  Status: PriceReductionStatus;
  /** What the buyer offers for one piece. */
  DealPrice: number;
  /** The pieces. */
  DealNum: number;
  CreateDate: string;
  ExpireDate: string;
  IsShowRefund?: boolean;
  /** The order still waits for an agent of customer service. */
  IsNotDistributionKf?: boolean;
  /** The order still waits for review. */
  IsWiteRecord?: boolean;
}

export interface PriceReductionQuery extends PageQuery {
  TabStatus: string;
  OrderBy: '1';
  RoleType: CurrentRole;
  /** A goods number, or words of the title. */
  Keyword?: string;
}

export interface PriceReductionOrderDetail {
  CreateTime?: string;
  GoodsNum: string;
  /** In days. */
  Validity?: number;
  ExpireTime?: string;
  /** The goods' stock. */
  Inventory?: number;
  DealType?: OrderDealType;
  Title?: string;
  OriginalPrice?: number;
  DealPrice?: number;
  DealNum?: number;
  /** What all pieces cost at the lower price. */
  TotalPrice?: number;
  /** In words. */
  State?: string;
  /** Why the request has failed. */
  Reson?: string;
}

export const priceReductionsApi = service('order', {
  list: get<PriceReductionQuery, Page<PriceReductionRequest> | null>('/Api/ReducedPrice/UserCenter/List'),
  /** The seller's two answers. */
  accept: changeOrder.get<{ Id: string }>('/Api/ReducedPrice/UserCenter/Accept'),
  reject: changeOrder.get<{ Id: string }>('/Api/ReducedPrice/UserCenter/Reject'),
  /** The buyer takes back a request that has been paid, or gives up one that has not. */
  recall: changeOrder.get<{ Id: string }>('/Api/ReducedPrice/UserCenter/Recall'),
  cancel: changeOrder.get<{ Id: string }>('/Api/ReducedPrice/UserCenter/Cancel'),
  pay: get<{ Ids: string; ReturnUrl: string }, { KeyValues?: PayParameters } | null>(
    '/Api/ReducedPrice/UserCenter/GetPayParamInfo',
  ),
  detail: get<{ Id: string }, PriceReductionOrderDetail | null>(
    '/Api/ReducedPrice/UserCenter/ReducedPriceOrderDetail',
  ),
});
