/**
 * The user whose session this tab works with. If another tab logs out, or logs in another user, this tab reloads.
 * Otherwise it would send the old user's data in the name of the new one. It goes on after a renewal, and for the same
 * user, even if renamed. If nobody was logged in here, a login in another tab counts in this one too.
 */
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { RefreshTokenKey, RenamedUserKey, SignedInUserKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { hasOtherTabs, onStoredElsewhere, reloadTab } from '#/core/platform/otherTabs';
import { storage } from '#/core/platform/storage';
import { handleLogin } from './owner';

let holder: { user: string | null; isLoggedIn: boolean } | undefined;

/** Call when this tab starts or ends a session. After the end, the screens still hold the data of its user. */
export function recordOwnSession(user: string | undefined) {
  if (user !== undefined) holder = { user, isLoggedIn: true };
  else if (holder) holder.isLoggedIn = false;
}

/** Call before the new name is stored, so that no other tab takes the user for another. */
export async function recordRenaming(to: string) {
  const from = await storage.get(SignedInUserKey);
  if (hasOtherTabs && from !== null && from !== to) await storage.setJson(RenamedUserKey, { from, to });
}

async function isReplacedBy(user: string | null) {
  if (!holder || holder.user === user) return false;
  const renaming = await storage.getJson<{ from: string; to: string }>(RenamedUserKey);
  return renaming?.from !== holder.user || renaming.to !== user;
}

/** Call before a stored token is used. If the token is another user's, reloads the tab and never resolves. */
export async function confirmTabUser() {
  if (!hasOtherTabs) return;
  const user = await storage.get(SignedInUserKey);
  if (await isReplacedBy(user)) await reloadTab();
  holder = { user, isLoggedIn: true };
}

onStoredElsewhere(async (key, value) => {
  const isNamed = key === SignedInUserKey;
  const isReplaced = isNamed && (await isReplacedBy(value));
  const isEnded = key === RefreshTokenKey && value === null && holder?.isLoggedIn;
  if (isReplaced || isEnded) return reloadTab();
  if (isNamed && holder) holder.user = value;
  if (key !== RefreshTokenKey || value === null || holder?.isLoggedIn) return;
  handleLogin();
  appEvents.emit(UserLoginSuccessNoti);
});
