import { serviceAt } from '#/core/constants/services';
import { appEvents } from '#/core/events/appEvents';
import { renewChildToken } from '#/core/session/renewal';
import { currentSession, getDomainToken, getRefreshToken } from '#/core/session/tokens';
import { withoutQuery } from './address';
import { showFailure } from './failures';
import { hasNoAnswer, needsSession, type Outcome } from './outcome';
import { type ServiceRequest, send } from './send';

const SESSION_PATH = /\/Api\/(Login\/GetChildToken|Login\/RefreshToken|Token\/Save)$/i;

/** Sends a request, and once more if it needed a new child token. Only the last answer comes back. */
export async function sendWithSession<Data>(request: ServiceRequest): Promise<Outcome<Data>> {
  const { address } = request;
  const session = currentSession();
  const { outcome, sentWith } = await send<Data>(request);
  const service = serviceAt(address);
  if (!needsSession(outcome) || !service || SESSION_PATH.test(withoutQuery(address))) return outcome;

  const [refreshToken, authorization] = await Promise.all([getRefreshToken(), getDomainToken(address)]);
  // Never repeat the request of one account in the name of the next.
  if (!session.isCurrent()) return outcome;
  if (!refreshToken) {
    // An automatic retry would open the login again and again, over whatever the visitor is doing.
    if (!request.isSilent) appEvents.emit('LoginRequired');
    return outcome;
  }

  // Another call may have replaced the token while this one was on its way.
  if (authorization === sentWith) {
    const renewal = await renewChildToken(session, service);
    if (!renewal.ok) {
      if (!request.isSilent) showFailure(renewal);
      return hasNoAnswer(renewal) ? { ...renewal, isUndone: true } : outcome;
    }
  }
  return session.isCurrent() ? (await send<Data>(request)).outcome : outcome;
}
