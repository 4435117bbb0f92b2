import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { MessageFrame } from '#/components/chat/MessageFrame';
import { ServiceType } from '#/core/api/consult/serviceChat';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import type { MessageItem } from '#/screens/service/client/items';

const READ = 1;

export interface BubbleProps {
  message: MessageItem;
  /** The message is the user's own. */
  isSender: boolean;
}

/** The frame of every message: its sender and time and, for the user's own, whether a human agent has read it. */
export function BubbleFrame({ message, isSender, children }: BubbleProps & { children: ReactNode }) {
  const { SenderName = '', CreateTime, ServiceType: service, Readed } = message;
  return (
    <MessageFrame isOwn={isSender} name={isSender ? '我' : SenderName} time={CreateTime}>
      {children}
      {isSender && service === ServiceType.Agent && (
        <Text style={styles.state}>{Readed === READ ? '已读' : '未读'}</Text>
      )}
    </MessageFrame>
  );
}

const styles = StyleSheet.create({
  state: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
