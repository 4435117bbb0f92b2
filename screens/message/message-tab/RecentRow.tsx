import { SwipeRow } from '#/components/lists/SwipeRow';
import { partnerTitle } from '#/core/chat/groups';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { handleImageUrl } from '#/core/text/addresses';
import { textOf } from '#/core/text/json';
import { ChatRow } from '#/screens/message/conversations/ChatRow';
import { MessageOnlineState } from '#/screens/message/conversations/MessageOnlineState';
import {
  AfterSaleItemCell,
  InquiryItemCell,
  iconOf,
  inquiryPicture,
  OrderItemCell,
} from '#/screens/message/conversations/rows';
import { type Conversation, conversationKey } from './conversation';

const activityOf = (row: Conversation) => ({
  unread: row.UnreadNum,
  lastMessage: row.LastMsg,
  time: row.LastDateTime,
});

/** A conversation of the Message tab. Those about an order or a case cannot be removed. */
export function RecentRow({ row, onRemove }: { row: Conversation; onRemove: (row: Conversation) => void }) {
  const { BusinessId, BusinessCode = '' } = row;
  if (BusinessId === OrderBusinessID) return <OrderItemCell {...activityOf(row)} order={row} />;
  if (BusinessId === AfterSaleBusinessID) {
    return (
      <AfterSaleItemCell
        {...activityOf(row)}
        item={{ ...row, Id: BusinessCode }}
        picture={handleImageUrl(iconOf(row))}
      />
    );
  }
  if (BusinessId !== BeforeSaleBusinessID && BusinessId !== IMBusinessID) return null;

  return (
    <SwipeRow rowKey={conversationKey(row)} actions={[{ label: '移除', onPress: () => onRemove(row) }]}>
      {BusinessId === IMBusinessID ? <UserRow row={row} /> : <InquiryRow row={row} />}
    </SwipeRow>
  );
}

function InquiryRow({ row }: { row: Conversation }) {
  const { BusinessCode: shopNo = '', GroupId: groupId = '' } = row;
  const shopPicture = inquiryPicture(row);
  const open = () =>
    NavigationHelper.pushNextComponent('ProductInquiryChat', partnerTitle(row.UserType), {
      shopNo,
      groupId,
      shopPicture,
    });
  return <InquiryItemCell {...activityOf(row)} goods={row} picture={shopPicture} spaced onPress={open} />;
}

function UserRow({ row }: { row: Conversation }) {
  const name = textOf(row.UserName);
  return (
    <ChatRow
      {...activityOf(row)}
      picture={handleImageUrl(textOf(row.Img))}
      title={name}
      status={<MessageOnlineState liveTime={row.TimeForNowMinusSignoutTime} isOnline={row.IsLogin} />}
      onPress={() =>
        NavigationHelper.pushNextComponent('P2PChat', `与${name}聊天中`, { groupId: row.GroupId ?? '' })
      }
    />
  );
}
