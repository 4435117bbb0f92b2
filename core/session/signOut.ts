import { accountApi } from '#/core/api/login/account';
import { ClientType } from '#/core/constants/build';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { ChatGoodsNumList, RobotChatInfoKey, RobotChatParamsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';

export async function signOut() {
  const RefreshToken = await LoginTool.getRefreshToken();
  if (!RefreshToken || !(await call(accountApi.signOut, { RefreshToken, ClientType })).ok) return;
  await LoginTool.logoutAccount();
  appEvents.emit(UserLoginOutSuccessNoti);
}

/** The next user must not continue the last one's conversations with customer service. */
export async function forgetServiceChats() {
  const listed = await storage.getJson<unknown>(ChatGoodsNumList);
  const keys = [RobotChatParamsKey, RobotChatInfoKey, ...(Array.isArray(listed) ? listed.map(String) : [])];
  await Promise.all(keys.map(storage.remove));
}
