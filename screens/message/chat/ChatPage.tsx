import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageList } from '#/components/chat/MessageList';
import { useHtmlPreload } from '#/components/html/HtmlView';
import { Page } from '#/components/layout/Page';
import { CommonBackGroundColor, CommonWhite } from '#/core/constants/colors';
import { useBottomInset } from '#/core/platform/bottomInset';
import { type BubbleInputs, MessageBubble } from './bubbles/MessageBubble';
import { OrderChatInput } from './input/OrderChatInput';
import { OrderChatEnd } from './OrderChatEnd';
import type { ChatRow } from './transcript';
import type { Chat } from './useChat';

interface ChatPageProps {
  /** The result of `useChat`. To replace one of its members, spread it into a new object. */
  chat: Chat;
  /** Stands above the messages: the marquee, the goods strip. */
  header?: ReactNode;
  /** Stands above the input bar while the chat is open. */
  shortcuts?: ReactNode;
  /** Why nothing can be written once the chat is closed. */
  endText: string;
  canChooseImage?: boolean;
  /** Pass the same object at each render, or all visible rows are drawn again. */
  bubbles?: BubbleInputs;
}

const keyOf = (row: ChatRow) => row.key;
const kindOf = (row: ChatRow) => row.content.ContentType;

/** The body of every IM chat. */
export function ChatPage({
  chat,
  header,
  shortcuts,
  endText,
  canChooseImage = true,
  bubbles,
}: ChatPageProps) {
  const paddingBottom = useBottomInset();
  useHtmlPreload();

  const { ownMark } = chat;
  const renderRow = (row: ChatRow) => (
    <MessageBubble row={row} isSender={ownMark !== '' && row.message.SenderMark === ownMark} {...bubbles} />
  );

  function send(text: string) {
    const sending = chat.sendText(text);
    if (!sending && chat.status === 'failed') chat.retry();
    return sending;
  }

  const footer = (
    <View style={[styles.footer, { paddingBottom }]}>
      {!chat.closed && shortcuts}
      <OrderChatInput
        groupId={chat.groupId}
        visiable={!chat.closed}
        isConnecting={chat.status === 'loading' && !chat.ownMark}
        canChooseImage={canChooseImage}
        mentionList={bubbles?.mentionList}
        send={send}
        selectMedia={chat.selectMedia}
      />
      <OrderChatEnd visiable={chat.closed} content={endText} />
    </View>
  );

  return (
    <Page header={header} footer={footer} background={CommonBackGroundColor}>
      <MessageList
        {...chat.list}
        status={chat.status}
        onRetry={chat.retry}
        keyOf={keyOf}
        kindOf={kindOf}
        renderRow={renderRow}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  footer: { backgroundColor: CommonWhite },
});
