import { promptsApi } from '#/core/api/cms/prompts';
import { ChatUserType } from '#/core/api/imservice/chatMessage';
import { CurrentRole } from '#/core/api/order/codes';
import { orderChatApi } from '#/core/api/order/orderChat';
import { useLoad } from '#/core/hooks/useLoad';
import type { OrderChatParams } from '#/core/navigation/params/message';
import { call } from '#/core/request/call';

const BUYER_PROMPT = 23;
const SELLER_PROMPT = 24;

function spokenTo({ isBuyerSeller, roleType, currentRole = roleType }: OrderChatParams) {
  if (!isBuyerSeller) return ChatUserType.Service;
  return currentRole === CurrentRole.Buyer ? ChatUserType.Seller : ChatUserType.Buyer;
}

/** Prepared texts for this chat, loaded once: the prompt line and the quick replies. */
export function useOrderChatTexts(params: OrderChatParams) {
  const { orderId } = params;
  const replies = useLoad((options) =>
    call(orderChatApi.quickReplies, { orderId, userType: spokenTo(params) }, options),
  );
  const prompt = useLoad((options) =>
    call(
      promptsApi.get,
      {
        LastId: params.lastId,
        GoodsType: params.shopTypeId,
        TradeType: params.dealType,
        InfoType: params.roleType === CurrentRole.Seller ? SELLER_PROMPT : BUYER_PROMPT,
      },
      options,
    ),
  );

  return {
    prompt: prompt.data?.Prompt,
    replies: replies.data ?? [],
    sendAutoReply: (msgId: string) => call(orderChatApi.sendQuickReply, { orderId, msgId }),
  };
}
