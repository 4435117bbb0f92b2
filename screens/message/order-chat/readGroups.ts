import { ACTIVE, ChatGroupType, ChatUserType } from '#/core/api/imservice/chatMessage';
import type { OrderChatGroup } from '#/core/api/order/orderChat';
import { userMarksOf } from '#/screens/message/chat/content';
import type { GroupReading } from '#/screens/message/chat/setup';

/** The hub's id of the agent in the group of buyer and seller. */
export const agentAmong = (answer: OrderChatGroup | null) =>
  answer?.Group?.filter(({ GroupType }) => GroupType === ChatGroupType.BuyerSeller)
    .flatMap(({ Members }) => Members ?? [])
    .find(({ UserType, State }) => UserType === ChatUserType.Service && State === ACTIVE)?.UserMark;

/** Reads one of an order's two groups for the viewer. Of several members that fit, the last counts. */
export function readGroups(answer: OrderChatGroup | null, isBuyerSeller: boolean): GroupReading {
  const groups = answer?.Group ?? [];
  const members = groups.flatMap(({ Members }) => Members ?? []);
  const shown = groups
    .filter(({ GroupType }) => (GroupType === ChatGroupType.BuyerSeller) === isBuyerSeller)
    .flatMap(({ Members }) => Members ?? []);
  const isViewer = ({ UserType }: { UserType: number }) => UserType === answer?.CurrentRole;

  const own = shown.findLast(isViewer);
  const anywhere = own ?? members.findLast(isViewer);
  const partner = shown.findLast((member) => {
    const isAgent = member.UserType === ChatUserType.Service;
    return isBuyerSeller ? !isAgent && !isViewer(member) : isAgent && member.State === ACTIVE;
  });

  return {
    ownMark: anywhere?.UserMark,
    partnerMark: partner?.UserMark,
    closed: own && own.State !== ACTIVE,
    userMarks: userMarksOf(members),
    mayJoin: anywhere?.State === ACTIVE,
  };
}
