import { ConversationRow, type ConversationRowProps, rowStyles } from '#/components/chat/ConversationRow';
import { messageDateFormat } from '#/core/dates/format';
import { MessagePreview } from './MessagePreview';

interface ChatRowProps extends Omit<ConversationRowProps, 'preview'> {
  /** The `Content` of the last message. */
  lastMessage: string | undefined;
}

/** A conversation's row, from the data of the IM service. */
export const ChatRow = ({ lastMessage, time, ...row }: ChatRowProps) => (
  <ConversationRow
    {...row}
    preview={<MessagePreview content={lastMessage} style={rowStyles.note} />}
    time={messageDateFormat(time)}
  />
);
