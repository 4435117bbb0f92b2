import { userAgentHeader } from '#/core/platform/userAgent';
import { getDomainToken, type Session } from '#/core/session/tokens';

/** What every request to a service carries: its child token and, on a phone, the user agent. */
export async function requestHeaders(address: string, session?: Session) {
  return { Authorization: await getDomainToken(address, session), ...userAgentHeader };
}
