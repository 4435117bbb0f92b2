import { PreSalesChatType, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { businessGroupsApi } from '#/core/api/imservice/businessGroups';
import type { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passConsultationGates } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';

const getChatGroupInfosByBusinessCode = (businessCode: string, groupType: ChatGroupType) =>
  call(businessGroupsApi.list, { businessId: BeforeSaleBusinessID, businessCode, groupType });

/** The buyer's chat group with the seller, opened if there is none yet. */
async function sellerGroupOf(shopNo: string) {
  const contact = await call(preSalesChatApi.contactSeller, { ShopNo: shopNo });
  if (!contact.ok || !contact.data) return undefined;
  const groups = await getChatGroupInfosByBusinessCode(shopNo, contact.data.GroupType);
  return groups.ok ? groups.data?.[0]?.GroupId : undefined;
}

/** Opens the chat about the goods for a verified user: with the seller, or else with customer service. */
export function useConsultation(shopNo: string, chatType: PreSalesChatType | undefined) {
  async function chatClick(isStillThere: IsStillThere) {
    const groupId = await sellerGroupOf(shopNo);
    if (!groupId || !isStillThere()) return;
    NavigationHelper.pushNextComponent('ProductInquiryChat', '与卖家聊天中', { shopNo, groupId });
  }

  return useSubmitLock(async (isStillThere) => {
    if (!(await passConsultationGates(isStillThere))) return;
    if (chatType === PreSalesChatType.Seller) await chatClick(isStillThere);
    else await NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum: shopNo }, isStillThere);
  });
}
