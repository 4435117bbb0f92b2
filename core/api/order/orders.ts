import type { CurrentRole, OrderDealType, OrderStatus } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export interface OrderGoodsLine {
  /** The goods number. */
  GoodsId: string;
  Title: string;
  DealType: OrderDealType;
  /** The price of one unit. */
  DealPrice: number;
  /** The price of one unit again, under the name that the order chat reads. */
  Price?: number;
  GoodsCount: number | string;
  /** Stands in for a `GoodsCount` of 0. */
  DealNum?: number;
  /** The last place on the route from the game, usually a server. */
  LastOtherId: string;
  /** The goods type's id. */
  ShopType: string;
  RoleName?: string;
  GameAccount?: string;
  IsJPAccount?: boolean;
}

/** What the seller of an account may do about its screenshots. */
export enum SellerScreenshots {
  None = 0,
  MayUpload = 1,
  MayView = 2,
}

/** The `BuyInsuranceType` of an order without insurance. */
export const NOT_INSURED = -1;

/** An order, as one of its two parties sees it. */
export interface OrderRecord {
  Id: string;
  Status: OrderStatus;
  CurrentRole: CurrentRole;
  /** The first line's `DealType` is the order's. */
  Goods: OrderGoodsLine[];
  /** The goods amount, before the fee and the red packet. */
  Price: number;
  /** Stands in for a `Price` of 0. */
  TotalPrice?: number;
  ServiceFee?: number;
  RedPacketMoney?: number;
  IsRefundRedPacket?: boolean;
  /** The amount traded, if only a part of the order was delivered. */
  DealPrice?: number;
  PayTime?: string;
  StatusRemark?: string;
  IsShowRefund?: boolean;
  /** The viewer has commented. */
  IsComment?: boolean;
  /** The bought account may be extracted. */
  IsAllowSubmit?: boolean;
  /** An account check report exists. */
  IsVerifyAccount?: boolean;
  /** Customer service's screenshots may be shown to the buyer. */
  IsAllowScreenShot?: boolean;
  /** Customer service delivers for the mall's merchant. */
  IsTrusteeship?: boolean;
  AllowSellerUploadScreenshot?: SellerScreenshots;
  /** Seconds until receipt is confirmed automatically. */
  ReceivedGoodsRemainTime?: number;
  IsAgentReceiving?: boolean;
  /** The receiving merchant has filled in the receive form. */
  BuyerCompletedForm?: boolean;
  ExtendInfo?: { RoleName?: string; GoodsNum?: string; DiliveryType?: string; DealAddr?: string };
  /** The quantity is taxed. */
  HanShui?: boolean;
  DeliverDescription?: string;
  AfterTaxDescription?: string;
  NumberDescription?: string;
  IsSupportTransferAccount?: boolean;
  IsTransferAccount?: boolean;
  IsAutoSend?: boolean;
  BuyInsuranceType?: number;
  AllowModifyForm?: boolean;
  /** No customer-service agent has taken the order yet. */
  IsNotDistributionKf?: boolean;
  IsIntervention?: boolean;
  /** The order's after-sale case and its state. */
  ServiceInfoId?: string;
  ServiceState?: string;
}

/** Codes go as texts or numbers, and -1 sets no condition. */
export interface OrderListQuery extends PageQuery {
  /** The index of a tab, which means one thing to the buyer and another to the seller. */
  TabStatus: string | number;
  Status: string | number;
  DealType: string | number;
  OrderBy: string;
  /** A `CurrentRole`. */
  RoleType: string;
  IsRecycle: string;
  QueryYear?: number;
  /** An order number, or part of a title. */
  Keyword?: string;
}

export interface OrderProgressEntry {
  RecordContent: string;
  RecordTime: string;
}

export interface OrderInfoLite {
  /** An `OrderStatus`, mostly as a text. */
  OrderStatus: string | number;
  OrderDealType: OrderDealType;
}

/** The refusal of `infoLite` for an id that is no order's. */
export const NO_SUCH_ORDER = 3002;

export const ordersApi = service('order', {
  detail: get<{ OrderId: string } | { orderId: string; role?: CurrentRole }, OrderRecord>(
    '/Api/Order/UserCenter/Detail',
  ),
  list: get<OrderListQuery, Page<OrderRecord>>('/Api/Order/UserCenter/ListOrders'),
  byIds: get<{ OrderIds: string; Type: 6 }, OrderRecord[] | null>('/Api/Order/UserCenter/ListOrdersByType'),
  progress: get<{ OrderId: string }, OrderProgressEntry[]>('/Api/Order/UserCenter/ListOrderProgressInfo'),
  infoLite: get<{ OrderId: string }, OrderInfoLite>('/Api/Order/UserCenter/GetOrderInfoLite'),
});
