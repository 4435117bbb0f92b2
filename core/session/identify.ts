import { type AccountInfo, accountApi } from '#/core/api/login/account';
import { serviceNamed } from '#/core/constants/services';
import { uuid } from '#/core/platform/uuid';
import { requestTo, send } from '#/core/request/send';
import { renewChildToken } from './renewal';
import type { Session } from './tokens';

async function askForName(session: Session) {
  const renewal = await renewChildToken(session, serviceNamed('login'));
  if (!renewal.ok) return undefined;
  const { outcome } = await send<AccountInfo | null>(requestTo(accountApi.info), session);
  return outcome.ok ? outcome.data?.UserName : undefined;
}

/**
 * The account name of a session's user. Asks for it twice, since one lost answer would delete the data of a user who
 * has come back. If it can't be loaded, returns a random name, so that the user counts as a new one.
 */
export const identify = async (session: Session): Promise<string> =>
  (await askForName(session)) || (session.isCurrent() && (await askForName(session))) || uuid();
