/*
 * Lists, counts, marks and removes the signed-in user's notices. The list and the unread count
 * share one filter, so they treat a category alike. Marking sets a flag on the notices themselves,
 * and so relies on `world.siteMessages.of` handing out the stored objects.
 */
import { siteMessagesApi } from '#/core/api/thirdbind/siteMessages';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toBoolean, toNumber } from '#/sandbox/gateway/params';
import type { Notice } from '#/sandbox/world/siteMessages';

/**
 * An absent or empty filter lets everything through. "false" is a non-empty string, so it does
 * filter, and leaves the unread notices.
 */
const matching = (notices: Notice[], { IsRead, Category }: { IsRead?: string; Category?: string }) =>
  notices
    .filter(({ isRead }) => !IsRead || isRead === toBoolean(IsRead))
    .filter(({ category }) => !Category || category === toNumber(Category));

const toSiteMessage = ({ id, at, html, isRead }: Notice) => ({
  ID: id,
  CreateTime: at,
  MsgInfo: html,
  IsRead: isRead,
});

/**
 * Marking a notice twice changes nothing more, and an empty list succeeds too.
 */
function markRead(notices: Notice[]) {
  for (const notice of notices) notice.isRead = true;
  return true;
}

/**
 * `markRead` picks from the user's own notices, so an id that is not among them is ignored.
 */
export const siteMessages = serve(siteMessagesApi, {
  list: signedIn((query, { world, user }) => ({
    DataPages: pageOf(matching(world.siteMessages.of(user), query), query, toSiteMessage),
  })),
  unreadCount: signedIn(({ Category }, { world, user }) => ({
    Num: matching(world.siteMessages.of(user), { Category, IsRead: 'false' }).length,
  })),
  markRead: signedIn(({ MarkList }, { world, user }) =>
    markRead(world.siteMessages.of(user).filter(({ id }) => MarkList.some(({ Id }) => Id === id))),
  ),
  markAllRead: signedIn((_body, { world, user }) => markRead(world.siteMessages.of(user))),
  remove: signedIn(({ MarkList }, { world, user }) =>
    world.siteMessages.remove(
      user,
      MarkList.map(({ Id }) => Id),
    ),
  ),
});
