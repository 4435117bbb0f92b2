import { type AccountInfo, accountApi } from '#/core/api/login/account';
import { serviceNamed } from '#/core/constants/services';
import { uuid } from '#/core/platform/uuid';
import { requestTo, send } from '#/core/request/send';
import { renewChildToken } from './renewal';
import type { Session } from './tokens';

/** The account name of a session's user. One that cannot be had is like no other, and so a new user's. */
export async function identify(session: Session): Promise<string> {
  const renewal = await renewChildToken(session, serviceNamed('login'));
  if (!renewal.ok) return uuid();
  const { outcome } = await send<AccountInfo | null>(requestTo(accountApi.info), session);
  return (outcome.ok && outcome.data?.UserName) || uuid();
}
