/** What the two chats between just two users share: the pre-sale inquiry and the user-to-user chat. */

import { chatApi } from '#/core/api/imservice/chat';
import { ACTIVE } from '#/core/api/imservice/chatMessage';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { senderName, userMarksOf } from './content';
import type { GroupReading } from './setup';
import type { ChatRow } from './transcript';

/** Every reading says anew whether the chat is closed. */
export async function readPairGroup(
  groupId: string,
  BusinessId: string,
  options?: CallOptions,
): Promise<GroupReading | undefined> {
  const answer = await call(chatApi.groupInfos, { GroupId: [groupId], BusinessId }, options);
  if (!answer.ok) return undefined;
  const group = answer.data?.[0];
  const own = group?.Members?.findLast(({ IsUser }) => IsUser);
  return {
    ownMark: own?.UserMark,
    partnerMark: group?.Members?.findLast(({ IsUser }) => !IsUser)?.UserMark,
    closed: group?.State !== ACTIVE,
    userMarks: userMarksOf(group?.Members ?? []),
    mayJoin: own?.State === ACTIVE,
  };
}

/** False for what the system has told only the partner. */
export const isMeantForViewer = ({ message }: ChatRow, ownMark: string) =>
  senderName(message) !== '系统' || message.ReceiveMark === ownMark;
