import { MainTokenCode, sessionApi, tokenApi } from '#/core/api/login/session';
import type { Endpoint } from '#/core/api/service';
import { ClientType } from '#/core/constants/build';
import { UserCancelLoginNoti, UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import type { Service } from '#/core/constants/services';
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { oneTabAtATime } from '#/core/platform/otherTabs';
import { createRefusal, type Failure, hasNoAnswer, NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { requestTo, send } from '#/core/request/send';
import { currentSession, getRefreshToken, type Session } from './tokens';

/** No token was stored, and there is no message to show. */
const NOT_STORED = createRefusal('');

/**
 * Sends one of the session's own requests. A 4001 to it starts no renewal. Shows no failure, since each caller that
 * needs the token shows it by its own options.
 */
async function ask<Params, Data>(session: Session, endpoint: Endpoint<Params, Data>, params: Params) {
  return (await send<Data | null>({ ...requestTo(endpoint, params), isSilent: true }, session)).outcome;
}

/** Runs a request once for all who need the same thing within one session at the same time. */
function shared<Data>() {
  const runsOf = new WeakMap<Session, Map<string, Promise<Outcome<Data>>>>();
  return (session: Session, key: string, run: () => Promise<Outcome<Data>>) => {
    const runs = runsOf.get(session) ?? new Map<string, Promise<Outcome<Data>>>();
    const running = runs.get(key) ?? run().finally(() => runs.delete(key));
    runsOf.set(session, runs.set(key, running));
    return running;
  };
}

const sharedRenewal = shared<string>();
const sharedFetch = shared<unknown>();

let isSignOutAnnounced = false;
for (const event of [UserLoginSuccessNoti, UserCancelLoginNoti] as const) {
  appEvents.on(event, () => {
    isSignOutAnnounced = false;
  });
}

function announceSignOut() {
  if (isSignOutAnnounced) return;
  isSignOutAnnounced = true;
  appEvents.emit(UserLoginOutSuccessNoti);
}

/**
 * Call when the login service has refused to renew a session. If that session is in use, it ends, and the user is asked
 * to log in.
 */
async function giveUp(session: Session, wasLoggedIn: boolean) {
  if (session.isLeaving) {
    session.hasLapsed = true;
    return;
  }
  const isInUse = session === currentSession();
  if (wasLoggedIn) await session.end();
  if (!isInUse) return;
  announceSignOut();
  if (wasLoggedIn) appEvents.emit('LoginRequired', 'sessionEnded');
}

/** Returns a new main token for the refused one. A refresh token works only once, so all callers share one renewal. */
async function refreshToken(session: Session, refused: string): Promise<Outcome<string>> {
  const stored = (await session.read(TokenKey)) ?? '';
  const RefreshToken = (await getRefreshToken(session)) ?? '';
  if (!session.isCurrent()) return NOT_STORED;
  if (stored !== refused) return { ok: true, data: stored };

  const renewed = await ask(session, sessionApi.refreshToken, {
    RefreshToken,
    RefreshTokenType: '1',
    ClientType,
  });
  if (!session.isCurrent()) return NOT_STORED;
  if (!renewed.ok) {
    if (renewed.kind === 'transport') return renewed;
    // Another tab may have used the refresh token first, and stored the new tokens.
    const [now, nowStored] = await Promise.all([getRefreshToken(session), session.read(TokenKey)]);
    if (now && now !== RefreshToken) return { ok: true, data: nowStored ?? '' };
    await giveUp(session, RefreshToken !== '');
    return NOT_STORED;
  }
  if (!renewed.data?.Token || !renewed.data.RefreshToken) return NO_ANSWER;

  const { Token } = renewed.data;
  const isStored = await session.write({ [RefreshTokenKey]: renewed.data.RefreshToken, [TokenKey]: Token });
  return isStored ? { ok: true, data: Token } : NOT_STORED;
}

const RENEWAL = 'renewal';
let lastRenewal: Promise<unknown> = Promise.resolve();

function renewMainToken(session: Session, refused: string) {
  const renewal = sharedRenewal(session, refused, () =>
    oneTabAtATime(RENEWAL, () => refreshToken(session, refused)),
  );
  lastRenewal = renewal;
  return renewal;
}

/** Waits for a renewal of the main token that is running in this tab or in another. */
export async function renewalSettled() {
  await lastRenewal;
  await oneTabAtATime(RENEWAL, async () => {});
}

const isMainTokenRefused = (failure: Failure) => failure.kind === 'refusal' && failure.code in MainTokenCode;

/** Asks the login service for a child token, renewing the main token at most once. */
async function getChildToken(session: Session, { host: ServiceType }: Service) {
  const Token = (await session.read(TokenKey)) ?? '';
  const first = await ask(session, sessionApi.getChildToken, { Token, ServiceType });
  if (first.ok || !isMainTokenRefused(first)) return first;

  const renewed = await renewMainToken(session, Token);
  return renewed.ok ? ask(session, sessionApi.getChildToken, { Token: renewed.data, ServiceType }) : renewed;
}

/** Fetches, registers and stores a service's child token. Succeeds with the registration's data. */
export function renewChildToken(session: Session, service: Service): Promise<Outcome<unknown>> {
  return sharedFetch(session, service.name, async () => {
    const fetched = await getChildToken(session, service);
    if (!fetched.ok) return hasNoAnswer(fetched) ? fetched : NOT_STORED;
    if (!session.isCurrent()) return NOT_STORED;
    const ChildToken = fetched.data?.ChildToken;
    if (!ChildToken) return NO_ANSWER;

    const registered = await ask(session, tokenApi(service.name).save, { ChildToken });
    if (!session.isCurrent()) return NOT_STORED;
    if (!registered.ok) return registered;
    return (await session.write({ [service.ChildTokenKey]: ChildToken })) ? registered : NOT_STORED;
  });
}
