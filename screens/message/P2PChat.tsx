import { useHeaderAction } from '#/components/header/useHeaderAction';
import { ChatContentType, ChatMessageType } from '#/core/api/imservice/chatMessage';
import { IMBusinessID } from '#/core/constants/settings';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { readRecord } from '#/core/text/json';
import { ChatPage } from '#/screens/message/chat/ChatPage';
import { isMeantForViewer, readPairGroup } from '#/screens/message/chat/pairGroup';
import type { ChatRow } from '#/screens/message/chat/transcript';
import { type Chat, useChat } from '#/screens/message/chat/useChat';

const CARD_KINDS = [ChatContentType.GoodsCard];

/** Both users see goods cards and notices, even those that the system has sent to only one of them. */
const keepsInHistory = (row: ChatRow, ownMark: string) =>
  isMeantForViewer(row, ownMark) ||
  row.content.ContentType === ChatContentType.GoodsCard ||
  row.content.Type === ChatMessageType.Notice;

/** A chat between two users that belongs to no order and no goods. */
export function P2PChat(props: ScreenProps<'P2PChat'>) {
  // Keyed: a notification can switch an open screen to another group, and no state may carry over.
  return <UserChat key={props.route.params.groupId} {...props} />;
}

function UserChat({ route }: ScreenProps<'P2PChat'>) {
  const { groupId } = route.params;

  const chat: Chat = useChat({
    businessId: IMBusinessID,
    groupId,
    cardKinds: CARD_KINDS,
    closesWithBusiness: true,
    keepsInHistory,
    loadGroup: (options) => readPairGroup(groupId, IMBusinessID, options),
    onBusinessNotice({ BusinessId, Content }) {
      const isNewConversation = BusinessId === IMBusinessID && 'Img' in (readRecord(Content) ?? {});
      if (isNewConversation) chat.setClosed(false);
    },
  });

  useHeaderAction('发布商品', () =>
    NavigationHelper.pushNextComponent('RecycleRouteSelect', '选择游戏区服', {
      groupId,
      currentUserMark: chat.ownMark,
      otherUserMark: chat.partnerMark,
    }),
  );

  return <ChatPage chat={chat} endText="聊天已中断，无法发起会话。如需帮助，" />;
}
