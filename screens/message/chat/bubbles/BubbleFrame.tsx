import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { MessageFrame } from '#/components/chat/MessageFrame';
import { ChatMessageType, READ } from '#/core/api/imservice/chatMessage';
import {
  CommonFF3636,
  CommonLightGrayColor,
  CommonTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { textOf } from '#/core/text/json';
import { senderName } from '#/screens/message/chat/content';
import type { ChatRow } from '#/screens/message/chat/transcript';

export const OWN_COLOR = '#FE7C2C';

export interface BubbleProps {
  row: ChatRow;
  /** The message is the viewer's own. */
  isSender: boolean;
}

function labelOf({ row, isSender }: BubbleProps) {
  if (row.content.Type === ChatMessageType.Notice) return { text: '系统', color: ThemeColor };
  if (isSender) return { text: '我', color: OWN_COLOR };
  const name = senderName(row.message);
  return { text: name.includes('接手客服') ? '接手客服' : name, color: CommonTitleGrayColor };
}

function timeOf(created: string) {
  const time = dayjs(created);
  return time.isSame(dayjs(), 'day') ? time.format('HH:mm:ss') : created;
}

/** What surrounds every message: who sent it, when, and whether an own one has been read. */
export function BubbleFrame({
  row,
  isSender,
  showsReadState = true,
  children,
}: BubbleProps & { showsReadState?: boolean; children?: ReactNode }) {
  const label = labelOf({ row, isSender });
  const isRead = row.message.State === READ;

  return (
    <MessageFrame
      isOwn={isSender}
      name={label.text}
      nameColor={label.color}
      time={timeOf(textOf(row.message.CreateDate))}
    >
      {children}
      {isSender && showsReadState && (
        <Text style={[styles.state, !isRead && styles.unread]}>{isRead ? '已读' : '未读'}</Text>
      )}
    </MessageFrame>
  );
}

const styles = StyleSheet.create({
  state: { fontSize: 11, color: CommonLightGrayColor },
  unread: { color: CommonFF3636 },
});
