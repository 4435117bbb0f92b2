import type { AfterSaleServiceInfo } from '#/core/api/consult/serviceInfo';
import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { InquiryGoods } from '#/core/api/goods/preSalesChat';
import { ChatGroupType, type ChatMessage, READ } from '#/core/api/imservice/chatMessage';
import type { ChatSession } from '#/core/api/imservice/conversations';
import type { BusinessNotice } from '#/core/api/imservice/hub';
import type { ChatUser } from '#/core/api/newuser/profile';
import type { AfterSalesOrderRow } from '#/core/api/order/afterSalesOrders';
import type { OrderChatInfo } from '#/core/api/order/orderChat';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { readRecord } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';
import { newestFirst, roleWord } from '#/screens/message/conversations/rules';

/** A recent conversation, merged with the records of its business. */
export type Conversation = ChatSession &
  Partial<OrderChatInfo & AfterSaleServiceInfo & AfterSalesOrderRow & InquiryGoods & ChatUser> & {
    gameInfo?: GameInfoListEntry;
  };

export const conversationKey = (row: Conversation) => row.GroupId || `${row.BusinessId} ${row.BusinessCode}`;

/** The groups whose unread messages a row counts: for an order or a case, all of its groups. */
export function groupsOf({ GroupId, groupIdModels }: Conversation) {
  const groupIds = [GroupId ?? '', ...(groupIdModels ?? []).map((group) => group.GroupId)];
  return [...new Set(groupIds.filter(isFilled))];
}

export const byLastMessage = (rows: readonly Conversation[]) => newestFirst(rows, (row) => row.LastDateTime);

export function concerns(row: Conversation, { BusinessId, BusinessCode, GroupId, GroupType }: ChatMessage) {
  if (BusinessId === IMBusinessID) return row.GroupId === GroupId;
  if (BusinessId === BeforeSaleBusinessID) return row.GroupId === GroupId && row.GroupType === GroupType;
  return Boolean(BusinessCode) && row.BusinessCode === BusinessCode;
}

function countsAsUnread(row: Conversation, message: ChatMessage, hasText: boolean) {
  const sender = message.SendNickname;
  switch (message.BusinessId) {
    case IMBusinessID:
      return true;
    case BeforeSaleBusinessID:
      return sender === roleWord(row.UserType);
    case AfterSaleBusinessID:
      return hasText && sender !== roleWord(row.UserType);
    case OrderBusinessID: {
      const isAgentAside = message.GroupType === ChatGroupType.BuyerSeller && String(sender).includes('客服');
      return hasText && sender !== roleWord(row.CurrentRole) && !isAgentAside && message.State !== READ;
    }
    default:
      return false;
  }
}

/** The list after a pushed message, which never adds a row. */
export function handleReceiveMsg(rows: readonly Conversation[], message: ChatMessage) {
  const hasText = Boolean(message.Content && message.CreateDate);
  // Takes the message's group type too: a press opens the group whose message the row shows.
  const taken = (row: Conversation) => ({
    ...row,
    ...(hasText && {
      LastMsg: message.Content,
      LastDateTime: message.CreateDate,
      GroupType: message.GroupType ?? row.GroupType,
    }),
    UnreadNum: (row.UnreadNum ?? 0) + (countsAsUnread(row, message, hasText) ? 1 : 0),
  });
  return byLastMessage(rows.map((row) => (concerns(row, message) ? taken(row) : row)));
}

/** Adds the new conversation that a user-to-user notice announces. Only notices with a picture announce one. */
export function withAnnounced(rows: readonly Conversation[], { Content, UserToken }: BusinessNotice) {
  const content = readRecord<Conversation>(Content);
  if (!content || !('Img' in content)) return rows;
  const added = { ...content, BusinessId: IMBusinessID, OtherUserToken: UserToken, UnreadNum: 0 };
  return [added, ...rows.filter((row) => conversationKey(row) !== conversationKey(added))];
}
