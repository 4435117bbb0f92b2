import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { type Chats, memberOf } from '#/sandbox/world/chats/chats';
import type { ChatBusinessId, Group } from '#/sandbox/world/chats/record';

/** The two groups of an order or a case that one party belongs to. */
export const groupsSeenBy = (chats: Chats, business: ChatBusinessId, code: string, userId: string) =>
  chats.about(business, code).filter((group) => memberOf(group, userId));

const lastAt = (group: Group) => group.messages.at(-1)?.at ?? '';

export const latestFirst = (groups: Group[]) =>
  [...groups].sort((a, b) => lastAt(b).localeCompare(lastAt(a)) || b.lastPost - a.lastPost);

/**
 * The fields that name the groups of an order or a case. `GroupType` is the type of the group with the latest message.
 */
export function groupFields(groups: Group[]) {
  const [latest] = latestFirst(groups);
  return {
    GroupType: latest?.type ?? ChatGroupType.BuyerSeller,
    groupIdModels: groups.map(({ id, type }) => ({ GroupId: id, GroupType: type })),
  };
}
