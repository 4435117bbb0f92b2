import { accountApi } from '#/core/api/login/account';
import { ClientType } from '#/core/constants/build';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { ChatGoodsNumList, RobotChatInfoKey, RobotChatParamsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import type { Outcome } from '#/core/request/outcome';
import { LoginTool } from './LoginTool';
import { renewalSettled } from './renewal';
import { currentSession, getRefreshToken, type Session } from './tokens';

/** Closes a session at the service. Returns the last answer, or `undefined` if there was no session to close. */
async function close(session: Session, equipmentId?: string) {
  let answer: Outcome<unknown> | undefined;
  let closed: string | undefined;
  while (true) {
    await renewalSettled();
    const RefreshToken = await getRefreshToken(session);
    if (!session.isCurrent() || session.hasLapsed || !RefreshToken || RefreshToken === closed) return answer;
    // Repeated if a renewal has meanwhile replaced the token that was just closed.
    answer = await call(accountApi.signOut, { RefreshToken, ClientType, equipmentId }, { quiet: true });
    closed = RefreshToken;
  }
}

/** Resolves to true if it signed the user out. With `equipmentId`, the service forgets the device too. */
export async function signOut(equipmentId?: string): Promise<boolean> {
  const session = currentSession();
  session.isLeaving = true;
  const answer = await close(session, equipmentId);
  // The service refuses to close a session that it has already ended.
  const isClosed = session.hasLapsed || answer?.ok === true;
  session.isLeaving = isClosed;
  if (!isClosed) {
    if (answer && !answer.ok) toastFailure(answer);
    return false;
  }
  // The user may have logged in again before the answer came.
  if (!session.isCurrent()) return true;
  await LoginTool.logoutAccount();
  appEvents.emit(UserLoginOutSuccessNoti);
  return true;
}

/** The next user must not continue the last one's conversations with customer service. */
export async function forgetServiceChats() {
  const listed = await storage.getJson<unknown>(ChatGoodsNumList);
  const keys = [RobotChatParamsKey, RobotChatInfoKey, ...(Array.isArray(listed) ? listed.map(String) : [])];
  await Promise.all(keys.map(storage.remove));
}
