/** The conversation row of each chat business: what it shows, and the chat that it opens. */

import { Price } from '#/components/goods/Price';
import { OrderStateView } from '#/components/order/OrderStateView';
import { smallRendition } from '#/components/picture/address';
import type { AfterSaleServiceInfo } from '#/core/api/consult/serviceInfo';
import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { InquiryGoods } from '#/core/api/goods/preSalesChat';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import type { AfterSalesOrderRow } from '#/core/api/order/afterSalesOrders';
import { CurrentRole } from '#/core/api/order/codes';
import type { OrderChatInfo } from '#/core/api/order/orderChat';
import { openAfterSaleChat } from '#/core/chat/openAfterSaleChat';
import { openOrderChat } from '#/core/chat/openOrderChat';
import { WATERMARK } from '#/core/goods/pictures';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { handleImageUrl } from '#/core/text/addresses';
import { ChatRow } from './ChatRow';
import { MessageOnlineState } from './MessageOnlineState';

interface Activity {
  unread: number | undefined;
  lastMessage: string | undefined;
  time: string | undefined;
}

type WithGame<Row> = Partial<Row> & { gameInfo?: GameInfoListEntry };

export const iconOf = ({ gameInfo }: WithGame<object>) => gameInfo?.GameInfo?.Icon;

/** The picture of an inquiry's goods, or else their game's. */
export const inquiryPicture = ({ ShopPicture, gameInfo }: WithGame<InquiryGoods>) =>
  ShopPicture ? `${ShopPicture}${WATERMARK}` : gameInfo?.GameInfo?.ShopImageUrl || iconOf({ gameInfo });

const stateBadge = (state: string | undefined) => (state ? <OrderStateView state={state} /> : null);

interface OrderCellProps extends Activity {
  order: WithGame<OrderChatInfo>;
  /** Runs on a press. The chat opens only when it answers true. */
  mayOpen?: () => boolean;
}

export function OrderItemCell({ order, mayOpen, ...activity }: OrderCellProps) {
  const gameIcon = iconOf(order);

  async function open(isStillThere: IsStillThere) {
    const { Id: orderId = '', LastId: lastId = '', ShopTypeId: shopTypeId = '', DealType } = order;
    const { CurrentRole: currentRole = CurrentRole.Buyer } = order;
    const dealType = Number(DealType);
    if (mayOpen?.() === false) return;
    await openOrderChat(
      { orderId, currentRole, dealType, lastId, shopTypeId, gameIcon },
      { row: order, isStillThere },
    );
  }

  return (
    <ChatRow
      {...activity}
      picture={smallRendition(gameIcon)}
      title={order.ObjectName}
      subtitle={order.AssemblyInfo}
      status={stateBadge(order.State)}
      onPress={open}
    />
  );
}

interface AfterSaleCellProps extends Activity {
  item: WithGame<AfterSaleServiceInfo & AfterSalesOrderRow> & { Id: string };
  picture: string | null | undefined;
}

export function AfterSaleItemCell({ item, ...shown }: AfterSaleCellProps) {
  function open(isStillThere: IsStillThere) {
    const { OrderId: orderId = '', UserType: roleType = CurrentRole.Buyer } = item;
    const isBuyerSeller = item.GroupType === ChatGroupType.BuyerSeller;
    return openAfterSaleChat(
      item,
      {
        orderId,
        roleType,
        goodPrice: item.GoodsPrice,
        goodTitle: item.GoodsTitle,
        dealType: item.OrderType,
        gameIcon: iconOf(item),
        lastId: item.LastId,
      },
      { isStillThere, isBuyerSeller },
    );
  }

  return (
    <ChatRow
      {...shown}
      title={item.GoodsTitle ?? item.Title}
      subtitle={item.OrderId}
      status={stateBadge(item.State)}
      onPress={open}
    />
  );
}

interface InquiryCellProps extends Activity {
  goods: InquiryGoods;
  picture: string | undefined;
  /** Leaves a blank after the currency sign. */
  spaced?: boolean;
  onPress: () => void;
}

export function InquiryItemCell({ goods, picture, spaced, ...shown }: InquiryCellProps) {
  return (
    <ChatRow
      {...shown}
      picture={handleImageUrl(picture)}
      title={goods.Title}
      price={<Price amount={goods.Price ?? 0} size={14} spaced={spaced} />}
      status={
        <MessageOnlineState liveTime={goods.OfflineMsg} isOnline={goods.IsOnline} userType={goods.UserType} />
      }
    />
  );
}
