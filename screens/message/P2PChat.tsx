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

/** Goods cards and notices are for both, whomever the system has addressed. */
const keepsInHistory = (row: ChatRow, ownMark: string) =>
  isMeantForViewer(row, ownMark) ||
  row.content.ContentType === ChatContentType.GoodsCard ||
  row.content.Type === ChatMessageType.Notice;

/** The chat of two users, about no order or goods. */
export function P2PChat(props: ScreenProps<'P2PChat'>) {
  // A notification can hand an open screen another group, of which nothing held here may be kept.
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
