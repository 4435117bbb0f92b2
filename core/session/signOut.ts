import { accountApi } from '#/core/api/login/account';
import { ClientType } from '#/core/constants/build';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { ChatGoodsNumList, RobotChatInfoKey, RobotChatParamsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { currentSession } from '#/core/session/tokens';

/** Resolves with whether it signed the user out. With `equipmentId`, the service forgets the device too. */
export async function signOut(equipmentId?: string): Promise<boolean> {
  const RefreshToken = await LoginTool.getRefreshToken();
  if (!RefreshToken) return false;
  const session = currentSession();
  session.isLeaving = true;
  const answer = await call(accountApi.signOut, { RefreshToken, ClientType, equipmentId });
  session.isLeaving = answer.ok;
  if (!answer.ok) return false;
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
