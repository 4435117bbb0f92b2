import { accountApi } from '#/core/api/login/account';
import { call } from '#/core/request/call';
import { noteName } from './tokens';

/** The user's account, which may have got another name: on another device, or in an answer that was lost. */
export async function loadAccount() {
  const account = await call(accountApi.info);
  if (account.ok && account.data?.UserName) await noteName(account.data.UserName);
  return account;
}
