/** What the two chats between just two users share: the pre-sale inquiry and the user-to-user chat. */

import { chatApi } from '#/core/api/imservice/chat';
import { ACTIVE } from '#/core/api/imservice/chatMessage';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { senderName, userMarksOf } from './content';
import type { GroupReading } from './setup';
import type { ChatRow } from './transcript';

/** Reads the group. Always sets `closed`, so that a closed chat can open again. */
export async function readPairGroup(
  groupId: string,
  BusinessId: string,
  options?: CallOptions,
): Promise<Outcome<GroupReading>> {
  const answer = await call(chatApi.groupInfos, { GroupId: [groupId], BusinessId }, options);
  if (!answer.ok) return answer;
  const group = answer.data?.[0];
  const own = group?.Members?.findLast(({ IsUser }) => IsUser);
  const data = {
    ownMark: own?.UserMark,
    partnerMark: group?.Members?.findLast(({ IsUser }) => !IsUser)?.UserMark,
    closed: group?.State !== ACTIVE,
    userMarks: userMarksOf(group?.Members ?? []),
    mayJoin: own?.State === ACTIVE,
  };
  return { ok: true, data };
}

/** False for a system message that is meant only for the partner. */
export const isMeantForViewer = ({ message }: ChatRow, ownMark: string) =>
  senderName(message) !== '系统' || message.ReceiveMark === ownMark;
