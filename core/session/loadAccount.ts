import { accountApi } from '#/core/api/login/account';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { storeUserName } from './tokens';

/**
 * Loads the user's account and stores its name. The name may have changed on another device, or by a request whose
 * answer was lost.
 */
export async function loadAccount(options?: CallOptions) {
  const account = await call(accountApi.info, undefined, options);
  if (account.ok && account.data?.UserName) await storeUserName(account.data.UserName);
  return account;
}
