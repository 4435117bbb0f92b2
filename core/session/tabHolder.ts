/**
 * Whose session this tab works with. Another tab may log out and in meanwhile, and what this one shows and holds would
 * then go out in the name of the new user. So it starts anew; for the same user, whatever their name is by now, and for a
 * renewal it goes on. Where nobody was logged in, a login in another tab counts as one in this tab.
 */
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { RefreshTokenKey, RenamedUserKey, SignedInUserKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { hasOtherTabs, onStoredElsewhere, startAnew } from '#/core/platform/otherTabs';
import { storage } from '#/core/platform/storage';
import { welcomeOwner } from './owner';

let holder: { user: string | null; isLoggedIn: boolean } | undefined;

/** This tab has itself stored a session, or ended one. The screens of an ended one still hold its user's things. */
export function noteOwnSession(user: string | undefined) {
  if (user !== undefined) holder = { user, isLoggedIn: true };
  else if (holder) holder.isLoggedIn = false;
}

/** Ahead of the new name, so that no tab takes the user for another. */
export async function noteRenaming(to: string) {
  const from = await storage.get(SignedInUserKey);
  if (hasOtherTabs && from !== null && from !== to) await storage.setJson(RenamedUserKey, { from, to });
}

async function isReplacedBy(user: string | null) {
  if (!holder || holder.user === user) return false;
  const renaming = await storage.getJson<{ from: string; to: string }>(RenamedUserKey);
  return renaming?.from !== holder.user || renaming.to !== user;
}

/** Stands between a token and its use. Never resolves when the token is another user's. */
export async function confirmHolder() {
  if (!hasOtherTabs) return;
  const user = await storage.get(SignedInUserKey);
  if (await isReplacedBy(user)) await startAnew();
  holder = { user, isLoggedIn: true };
}

onStoredElsewhere(async (key, value) => {
  const isNamed = key === SignedInUserKey;
  const isReplaced = isNamed && (await isReplacedBy(value));
  const isEnded = key === RefreshTokenKey && value === null && holder?.isLoggedIn;
  if (isReplaced || isEnded) return startAnew();
  if (isNamed && holder) holder.user = value;
  if (key !== RefreshTokenKey || value === null || holder?.isLoggedIn) return;
  welcomeOwner();
  appEvents.emit(UserLoginSuccessNoti);
});
