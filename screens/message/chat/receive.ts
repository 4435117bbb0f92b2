import { type ChatMessage, ChatMessageType } from '#/core/api/imservice/chatMessage';
import type { ReadReceipt } from '#/core/api/imservice/hub';
import { readContent } from './content';
import type { ChatSetup } from './setup';
import { type ChatState, type Effect, type Step, withEnd } from './state';
import { getRealMsg, withLive, withRead } from './transcript';

/** Tells which messages come from another user, and not from the service. */
export const isOthersOf =
  ({ ownMark, userMarks }: ChatState) =>
  ({ SenderMark = '' }: ChatMessage) =>
    // Until the group is loaded, the service's ids are unknown, so no message is trusted as the service's.
    userMarks.length === 0 || (SenderMark !== ownMark && userMarks.includes(SenderMark));

/** Marks the messages to one receiver as read, or all when none is named. */
const updateMsgRead = (state: ChatState, receiverMark?: string): ChatState => ({
  ...state,
  rows: withRead(state.rows, receiverMark),
});

/** Applies a message of this group to the chat. A message without content is a read receipt. */
function take(state: ChatState, message: ChatMessage, setup: ChatSetup): Step {
  const { ownMark, partnerMark, status } = state;
  const isOwn = ownMark !== '' && message.SenderMark === ownMark;
  if (!message.Content || !message.CreateDate) {
    const reader = setup.readByReceiver?.onEmptyMessage ? message.SenderMark : undefined;
    return { state: isOwn ? state : updateMsgRead(state, reader), effects: [] };
  }

  const [row] = getRealMsg([message], setup.cardKinds, isOthersOf(state));
  const addressee = setup.receiptAddressee ? setup.receiptAddressee(message, partnerMark) : partnerMark;
  const effects: Effect[] = [];
  // Load the rest too: a single message would replace the retry button.
  if (status === 'failed') effects.push({ kind: 'openAgain' });
  if (!isOwn && addressee !== undefined) effects.push({ kind: 'acknowledge', addressee });
  if (!row) return { state, effects };
  const rows = withLive(state.rows, row);
  // A reader further up keeps their place. At its end, the list follows new messages by itself.
  return { state: isOwn ? withEnd(state, rows) : { ...state, rows }, effects };
}

/** Applies a message from the hub to the chat. The message can belong to any of the viewer's groups. */
export function receive(state: ChatState, message: ChatMessage, setup: ChatSetup): Step {
  const content = readContent(message.Content);
  if (message.IsRepetitionSend || (message.Content && !content)) return { state, effects: [] };

  const isInOther = message.GroupId === setup.otherGroup?.id;
  const isHere = message.GroupId === setup.groupId;
  const isNotice =
    content?.Type === ChatMessageType.Notice && !state.userMarks.includes(message.SenderMark ?? '');
  const effects: Effect[] = [];
  if (isInOther) effects.push({ kind: 'countOtherUnread' });
  if (isNotice && (isInOther || isHere)) effects.push({ kind: 'announce' });
  if (setup.reloadsOnGroupEvents && content?.Type === ChatMessageType.GroupEvent)
    return { state, effects: [...effects, { kind: 'readGroup' }] };
  if (!isHere) return { state, effects };

  const step = take(state, message, setup);
  return { ...step, effects: [...effects, ...step.effects] };
}

/** Applies a read receipt from the hub to the chat. */
export function receiveRead(
  state: ChatState,
  { GroupId, SenderMark }: ReadReceipt,
  { groupId, readByReceiver }: ChatSetup,
): ChatState {
  if ((GroupId && GroupId !== groupId) || SenderMark === state.ownMark) return state;
  return updateMsgRead(state, readByReceiver?.onReceipt ? SenderMark : undefined);
}
