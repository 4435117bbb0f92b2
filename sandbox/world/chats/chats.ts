/*
 * Holds the chat groups of a sandbox world in memory and spreads the news of what happens in them.
 * Opening a group seats its members; posting, reading, notifying and closing then announce events
 * to the listeners. Posting and reading also push fresh unread counts. Those counts are never
 * stored: they follow from how far each member has read, which works because messages are only
 * appended and numbered from 1.
 */
import { ChatGroupType, ChatUserType } from '#/core/api/imservice/chatMessage';
import { AGENT, type ChatBusinessId, type Group, type Message } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import type { createPush } from '#/sandbox/world/push';

/**
 * Events carry the live group, already changed when listeners see it. Opening a group announces
 * nothing.
 */
export type ChatEvent =
  | { kind: 'message'; group: Group; message: Message }
  | { kind: 'read'; group: Group; userId: string }
  | { kind: 'notice'; group: Group; content: object }
  | { kind: 'closed'; group: Group };

interface Parties {
  buyerId?: string;
  sellerId?: string;
  withAgent?: boolean;
}

export const memberOf = (group: Group, userId: string) =>
  group.members.find((member) => member.userId === userId);

/** The other member of a group of two. */
export const partnerIn = (group: Group, userId: string) =>
  group.members.find((member) => member.userId !== userId);

/**
 * `readUpTo` is the number of the last message read and so also the index of the first unread one.
 * With 5 messages and `readUpTo` 3, `slice(3)` leaves 2. Someone outside the group has 0.
 */
export function unreadIn(group: Group, userId: string) {
  const member = memberOf(group, userId);
  return member ? group.messages.slice(member.readUpTo).length : 0;
}

export function createChats(clock: Clock, ids: Ids, push: ReturnType<typeof createPush>) {
  const groups: Group[] = [];
  // Counts posts across all groups, so `lastPost` orders groups by their latest message even when
  // two time stamps are equal.
  let posts = 0;
  const listeners = new Set<(event: ChatEvent) => void>();

  // Includes closed and hidden groups, so `unread` counts their messages too.
  const of = (userId: string, business?: ChatBusinessId) =>
    groups.filter((group) => memberOf(group, userId) && (!business || group.business === business));

  const about = (business: ChatBusinessId, code: string) =>
    groups.filter((group) => group.business === business && group.code === code);

  const unread = (userId: string, business: ChatBusinessId) =>
    of(userId, business).reduce((total, group) => total + unreadIn(group, userId), 0);

  // Listeners run synchronously, before the method that announced the event goes on.
  function announce(event: ChatEvent) {
    for (const listener of listeners) listener(event);
  }

  // Sends the total of the whole business, not of this group: 2 unread here and 3 in another group
  // of the same business make 5.
  const pushCount = (userId: string, { business }: Group) =>
    push.unreadCount(userId, business, unread(userId, business));

  function open(business: ChatBusinessId, code: string, type: ChatGroupType, parties: Parties): Group {
    const seats: [string | undefined, ChatUserType][] = [
      [parties.buyerId, ChatUserType.Buyer],
      [parties.sellerId, ChatUserType.Seller],
      [parties.withAgent ? AGENT : undefined, ChatUserType.Service],
    ];
    const id = `group-${ids.next('chat group')}`;
    // Drops the seats that nobody takes. Each seat occurs once per group, so group id and seat
    // make a distinct mark for each member.
    const members = seats.flatMap(([userId, seat]) =>
      userId ? [{ userId, type: seat, mark: `${id}-${seat}`, readUpTo: 0, hidden: false }] : [],
    );
    // 0 ranks a group without messages below all others, since the first post gets 1.
    const group = { id, business, code, type, open: true, members, messages: [], lastPost: 0 };
    groups.push(group);
    return group;
  }

  return {
    open,
    /** A user's groups, of one business or of all. */
    of,
    /** The groups of one order, case or goods item. */
    about,
    unread,
    get: (id: string | undefined) => groups.find((group) => group.id === id),

    /**
     * Opens the groups of an order or a case. Each party sees two: the shared one, and their own with customer service.
     */
    openTrade(business: ChatBusinessId, code: string, buyerId: string, sellerId: string) {
      const withAgent = true;
      // All three share business and code, so `about` returns them together, and `type` tells them
      // apart.
      return {
        shared: open(business, code, ChatGroupType.BuyerSeller, { buyerId, sellerId, withAgent }),
        buyers: open(business, code, ChatGroupType.BuyerService, { buyerId, withAgent }),
        sellers: open(business, code, ChatGroupType.SellerService, { sellerId, withAgent }),
      };
    },

    /** Stores a message from a member, or from the system when no sender is named. */
    post(
      group: Group,
      senderId: string | undefined,
      content: string,
      { receiverMark = '', at = clock.stamp() } = {},
    ) {
      const sender = senderId === undefined ? undefined : memberOf(group, senderId);
      const message: Message = { number: group.messages.length + 1, sender, receiverMark, content, at };
      group.messages.push(message);
      group.lastPost = ++posts;
      // Has to come before the counts are pushed, or senders would see their own message as
      // unread. It also marks everything earlier as read.
      if (sender) sender.readUpTo = message.number;
      announce({ kind: 'message', group, message });
      for (const member of group.members) {
        // A new message brings the group back for members who had hidden it.
        member.hidden = false;
        if (member.userId !== AGENT) pushCount(member.userId, group);
      }
      return message;
    },

    markRead(group: Group, userId: string) {
      const member = memberOf(group, userId);
      // Reading again without new messages stays silent: no event and no push.
      if (!member || member.readUpTo === group.messages.length) return;
      member.readUpTo = group.messages.length;
      announce({ kind: 'read', group, userId });
      pushCount(userId, group);
    },

    /** Tells the members of a change to the order or case that the group is about. */
    notify: (group: Group, content: object) => announce({ kind: 'notice', group, content }),

    close(group: Group) {
      // Closing twice announces once. The group stays in the list with its messages.
      if (!group.open) return;
      group.open = false;
      announce({ kind: 'closed', group });
    },

    /** Lets the IM hub pass every event on to the members. */
    listen(listener: (event: ChatEvent) => void) {
      listeners.add(listener);
      // The caller gets a function that ends the subscription. The set holds a function once,
      // however often it is added.
      return () => listeners.delete(listener);
    },
  };
}

export type Chats = ReturnType<typeof createChats>;
