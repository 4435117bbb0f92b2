import { useEffect, useRef } from 'react';
import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { ChatContentType, type ChatGoodsCard } from '#/core/api/imservice/chatMessage';
import { OrderDealType } from '#/core/api/order/codes';
import { IMBusinessID } from '#/core/constants/settings';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';
import type { AccountStepRequest, WizardParams } from '#/core/navigation/params/accountPublish';

/** For goods published from a chat: returns a function that shows them there. `undefined` for other goods. */
export function useGoodsCard({ info, params }: WizardParams<AccountStepRequest>) {
  const client = useRef<OrderChatManager>(undefined);
  useEffect(() => () => client.current?.stop(), []);

  const { groupId, gameInfo, currentUserMark = '', otherUserMark = '' } = info;
  const isForChat =
    isAccountProperty(info.goodsTypeProperty) && Number(info.dealType) === OrderDealType.SellerDelivery;
  if (!isForChat || !groupId || info.isEdit) return undefined;

  return (ShopID: string) => {
    const card: ChatGoodsCard = {
      GameIcon: gameInfo?.Icon || gameInfo?.ImgUrl,
      Title: params.Title,
      Price: params.Price,
      ShopID,
    };
    client.current = new OrderChatManager();
    void client.current.start();
    void client.current.sendMsg(
      client.current.generateMessage(
        ChatContentType.GoodsCard,
        JSON.stringify(card),
        groupId,
        currentUserMark,
        otherUserMark,
        IMBusinessID,
      ),
    );
  };
}
