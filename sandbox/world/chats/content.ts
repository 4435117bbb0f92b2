import { ChatContentType, type ChatMessageContent, ChatMessageType } from '#/core/api/imservice/chatMessage';

const content = (Type: ChatMessageType, MsgContent: string, ContentType: ChatContentType) =>
  JSON.stringify({ Type, MsgContent, ContentType } satisfies ChatMessageContent);

/** The `Content` of something that a person sends. */
export const said = (body: string, kind = ChatContentType.Text) => content(ChatMessageType.User, body, kind);

/** The `Content` of something that the system announces. */
export const notice = (body: string, kind = ChatContentType.Text) =>
  content(ChatMessageType.Notice, body, kind);

/** The `Content` of a change in a group, which no chat draws. */
export const groupEvent = (body: string) => content(ChatMessageType.GroupEvent, body, ChatContentType.Text);
