import { ChatGroupType, type GroupIdModel } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import type { ChatGroupIds } from '#/core/navigation/params/message';

/**
 * Finds the buyer-seller group and the customer-service group. Every other type is customer service too. If there are
 * several groups of one kind, the last one counts.
 */
export function splitGroupIds(groupIdModels: readonly GroupIdModel[] | null | undefined): ChatGroupIds {
  const isShared = ({ GroupType }: GroupIdModel) => GroupType === ChatGroupType.BuyerSeller;
  return {
    buyerSellerGroupID: groupIdModels?.findLast(isShared)?.GroupId,
    serviceGroupID: groupIdModels?.findLast((group) => !isShared(group))?.GroupId,
  };
}

/** The header of a chat with the other party of a trade. */
export const partnerTitle = (partner: CurrentRole | undefined) =>
  partner === CurrentRole.Buyer ? '与买家聊天中' : '与卖家聊天中';
