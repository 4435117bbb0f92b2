import { ACTIVE, ChatGroupType, ChatUserType, type GroupIdModel } from '#/core/api/imservice/chatMessage';
import { type CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { type OrderChatGroup, orderChatApi } from '#/core/api/order/orderChat';
import { returnTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { splitGroupIds } from './groups';
import { type ChatOpening, showChat } from './opening';

interface ChatOrder {
  orderId: string;
  currentRole: CurrentRole;
  dealType: OrderDealType;
  lastId: string;
  shopTypeId: string;
  gameIcon?: string;
}

/** What a conversation row knows beyond the order. */
interface ChatRow {
  /** The order's state as a word. */
  State?: string;
  GroupType?: ChatGroupType;
  groupIdModels?: GroupIdModel[];
}

const ENDED_STATES = ['交易取消', '交易成功', '部分完成'];
const STARTS_WITH_PARTNER = [OrderDealType.SellerDelivery, OrderDealType.SellerDirectWithProof];

/**
 * Returns whether buyer and seller can talk to each other, and which agent is in their group. `state` is the order's
 * state as a word.
 */
export function partnerChatOf(groups: OrderChatGroup | null, state = '') {
  const shared = groups?.Group?.find(
    ({ GroupType, State }) => GroupType === ChatGroupType.BuyerSeller && State === ACTIVE,
  );
  const agent = shared?.Members?.find(
    ({ UserType, State }) => UserType === ChatUserType.Service && State === ACTIVE,
  );
  return {
    // The conversation of an ended order can still be read.
    isBuyerSellerCanChat: shared !== undefined || ENDED_STATES.includes(state),
    serviceMemberMark: agent?.UserMark ?? '',
  };
}

function paramsFor(order: ChatOrder, groups: OrderChatGroup | null, row: ChatRow) {
  const partnerChat = partnerChatOf(groups, row.State);
  const groupIds = splitGroupIds(row.groupIdModels);
  const prefersPartner =
    STARTS_WITH_PARTNER.includes(order.dealType) || row.GroupType === ChatGroupType.BuyerSeller;
  // Not every order has both groups.
  const isBuyerSeller =
    partnerChat.isBuyerSellerCanChat &&
    Boolean(groupIds.buyerSellerGroupID) &&
    (prefersPartner || !groupIds.serviceGroupID);

  return {
    ...order,
    roleType: order.currentRole,
    ...groupIds,
    isBuyerSeller,
    ...partnerChat,
  };
}

/**
 * Opens an order's chat. With a conversation `row`, always opens a new screen. Otherwise returns to this order's chat
 * if it is already open. Resolves to true if the chat shows. Shows failures itself.
 */
export async function openOrderChat(
  order: ChatOrder,
  { row, ...opening }: ChatOpening & { row?: ChatRow } = {},
) {
  const { orderId } = order;
  const returnToChat = () => returnTo('OrderServiceChatDetail', (open) => open.orderId === orderId);
  if (!row && returnToChat()) return true;

  const groups = await call(orderChatApi.groups, { id: orderId, type: 1 });
  if (!groups.ok) return false;
  if (row) return showChat('OrderServiceChatDetail', paramsFor(order, groups.data, row), opening);

  const info = await call(orderChatApi.orderInfo, { orderId });
  if (!info.ok || opening.isStillThere?.() === false) return false;
  const { State, groupIdModels } = info.data ?? {};
  const params = paramsFor(order, groups.data, { State, groupIdModels });
  return returnToChat() || showChat('OrderServiceChatDetail', params, opening);
}
