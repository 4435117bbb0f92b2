import { ChatGroupType, type GroupIdModel } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import type { ChatGroupIds } from '#/core/navigation/params/message';

/** Every type but the buyer-seller group's is customer service. Of several of a kind the last counts. */
export function splitGroupIds(groupIdModels: readonly GroupIdModel[] | null | undefined): ChatGroupIds {
  const isShared = ({ GroupType }: GroupIdModel) => GroupType === ChatGroupType.BuyerSeller;
  return {
    buyerSellerGroupID: groupIdModels?.findLast(isShared)?.GroupId,
    serviceGroupID: groupIdModels?.findLast((group) => !isShared(group))?.GroupId,
  };
}

/** The header of a chat with the other side of a trade. */
export const partnerTitle = (partner: CurrentRole | undefined) =>
  partner === CurrentRole.Buyer ? '与买家聊天中' : '与卖家聊天中';
