import { accountApi } from '#/core/api/login/account';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { noteName } from './tokens';

/** The user's account, which may have got another name: on another device, or in an answer that was lost. */
export async function loadAccount(options?: CallOptions) {
  const account = await call(accountApi.info, undefined, options);
  if (account.ok && account.data?.UserName) await noteName(account.data.UserName);
  return account;
}
