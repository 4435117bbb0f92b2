/** When the chat of a case is closed, and what it says then. */

import { CASE_RESOLVED, CASE_WITHDRAWN } from '#/core/api/consult/serviceInfo';
import { ACTIVE, type ChatGroupInfo, ChatUserType } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import type { AfterSaleChatParams } from '#/core/navigation/params/message';
import { userMarksOf } from '#/screens/message/chat/content';
import { NO_PARTNERS } from '#/screens/message/chat/OrderChatEnd';
import type { GroupReading } from '#/screens/message/chat/setup';

export const END_TEXTS = {
  noPartners: NO_PARTNERS,
  caseEnded: '售后处理完毕，无法发起会话。如需帮助，',
  interrupted: '会话已中断，如需帮助，',
  unavailable: '目前暂时无法发起会话，如需帮助，',
};

export const hasEnded = (state: string | undefined) => state === CASE_RESOLVED || state === CASE_WITHDRAWN;

export const openGroupOf = (params: AfterSaleChatParams) =>
  params.isBuyerSeller ? params.buyerSellerGroupID : params.serviceGroupID;

/** The end text if the case itself closes the chat, whatever the state of its group. */
export function closedByCase(params: AfterSaleChatParams) {
  if (!params.buyerSellerGroupID && !params.serviceGroupID) return END_TEXTS.noPartners;
  if (params.isBuyerSeller && params.isChatBuyAndSell === 0) return END_TEXTS.noPartners;
  if (!params.isBuyerSeller && hasEnded(params.orderState)) return END_TEXTS.caseEnded;
  return openGroupOf(params) ? undefined : END_TEXTS.unavailable;
}

/** Each reading decides again whether the chat is closed, since an agent may take over the case later. */
export function readCaseGroup(group: ChatGroupInfo | undefined, params: AfterSaleChatParams): GroupReading {
  const otherSide = params.roleType === CurrentRole.Buyer ? ChatUserType.Seller : ChatUserType.Buyer;
  const partnerType = params.isBuyerSeller ? otherSide : ChatUserType.Service;
  const members = group?.Members ?? [];
  const partners = members.filter(({ UserType }) => UserType === partnerType);
  const partner = partners.find(({ State }) => State === ACTIVE);
  // A buyer-seller group that lists no partner at all leaves `closed` as it was.
  const isDeserted = params.isBuyerSeller && partners.length === 0 ? undefined : !partner;

  return {
    ownMark: members.find(({ IsUser }) => IsUser)?.UserMark,
    partnerMark: partner?.UserMark,
    closed: group?.State === ACTIVE ? isDeserted : true,
    userMarks: userMarksOf(members),
    mayJoin: closedByCase(params) === undefined,
  };
}
