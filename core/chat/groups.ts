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

/** The header title of an order's or a case's chat. */
export function chatTitle(isBuyerSeller: boolean, role: CurrentRole) {
  if (!isBuyerSeller) return '与客服聊天中';
  return role === CurrentRole.Buyer ? '与卖家聊天中' : '与买家聊天中';
}
