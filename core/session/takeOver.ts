import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { SignedInUserKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { dropLastUser } from './owner';
import { endSession, getRefreshToken } from './tokens';

/** Call before a login takes effect. Removes what is left of another user, whose session may still be running. */
export async function endOtherSession(user: string) {
  const former = await storage.get(SignedInUserKey);
  if (former === user) return;
  if (await getRefreshToken()) {
    await endSession();
    appEvents.emit(UserLoginOutSuccessNoti);
  }
  // A visitor who logs in for the first time keeps what they have chosen.
  await dropLastUser(async () => {
    if (former !== null) await storage.forgetUser();
  });
}
