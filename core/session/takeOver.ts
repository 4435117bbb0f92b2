import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { SignedInUserKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { dismissOwner } from './owner';
import { endSession, getRefreshToken } from './tokens';

/** Before a login takes effect: leaves nothing of another user's session, which may still be running. */
export async function makeRoomFor(user: string) {
  const former = await storage.get(SignedInUserKey);
  if (former === user) return;
  if (await getRefreshToken()) {
    await endSession();
    appEvents.emit(UserLoginOutSuccessNoti);
  }
  // A visitor who logs in for the first time keeps what they have chosen.
  await dismissOwner(async () => {
    if (former !== null) await storage.forgetUser();
  });
}
