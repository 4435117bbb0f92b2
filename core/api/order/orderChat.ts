import type {
  ChatGroupInfo,
  ChatGroupType,
  ChatUserType,
  GroupIdModel,
} from '#/core/api/imservice/chatMessage';
import type { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** The chat groups of an order that the viewer belongs to. */
export interface OrderChatGroup {
  CurrentRole?: CurrentRole;
  Group?: ChatGroupInfo[];
}

export interface OrderChatInfo {
  Id: string;
  CurrentRole: CurrentRole;
  LastId: string;
  ShopTypeId: string;
  DealType: OrderDealType;
  /** The order's state as a word, such as "交易成功". */
  State?: string;
  /** The type of the group with the latest message. */
  GroupType?: ChatGroupType;
  groupIdModels?: GroupIdModel[];
  /** The title and the second line of a conversation row. */
  ObjectName?: string;
  AssemblyInfo?: string;
  /** No agent has been assigned yet. */
  IsNotDistributionKf?: boolean;
}

/** The `State` that lists order chats in every state. */
export const ANY_STATE = -1;

export interface OrderChatQuickReply {
  Id: string;
  Title: string;
}

export const orderChatApi = service('order', {
  /** Called before the chat opens. The chat itself calls `myGroups`. */
  groups: get<{ id: string; type: 1 }, OrderChatGroup | null>('/Api/OrderChat/GetOrderChatGroupInfo'),
  myGroups: get<{ Type: 1; Id: string }, OrderChatGroup | null>(
    '/Api/OrderChat/UserCenter/GetOrderChatGroupInfo',
  ),
  orderInfo: get<{ orderId: string }, OrderChatInfo | null>(
    '/Api/OrderChat/UserCenter/GetOrderInfoByOrderId',
  ),
  orderInfos: get<{ orderIds: string[] }, OrderChatInfo[] | null>('/Api/OrderChat/GetOrderInfoByOrderIds'),
  list: get<{ State: number; RoleType: CurrentRole } & PageQuery, Page<OrderChatInfo> | null>(
    '/Api/OrderChat/UserCenter/GetList',
  ),
  /** Tells the service that the chat with customer service was opened. */
  reportOpening: get<{ orderId: string }>('/Api/OrderChat/UserCenter/SendOrderChatDispose'),
  /** `userType` is the party that the reply is for. */
  quickReplies: get<{ orderId: string; userType: ChatUserType }, OrderChatQuickReply[] | null>(
    '/Api/OrderChat/UserCenter/GetCustomOrderChatConfig',
  ),
  /** The service posts the reply into the chat. */
  sendQuickReply: get<{ orderId: string; msgId: string }>(
    '/Api/OrderChat/UserCenter/SendCustomOrderChatConfig',
  ),
});
