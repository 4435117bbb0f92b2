import { MainTokenCode, sessionApi, tokenApi } from '#/core/api/login/session';
import type { Endpoint } from '#/core/api/service';
import { ClientType } from '#/core/constants/build';
import { UserCancelLoginNoti, UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import type { Service } from '#/core/constants/services';
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { oneTabAtATime } from '#/core/platform/otherTabs';
import { toastFailure } from '#/core/request/failures';
import { type Failure, NO_ANSWER } from '#/core/request/outcome';
import { requestTo, send } from '#/core/request/send';
import { currentSession, getRefreshToken, type Session } from './tokens';

/** `overtaken`: a sign-out or a new login came first, and nothing was stored. */
type Setback = { ok: false; kind: Failure['kind'] | 'overtaken' };
type Renewal<Data = unknown> = { ok: true; data: Data } | Setback;

const OVERTAKEN: Setback = { ok: false, kind: 'overtaken' };

/**
 * The session's own requests go out once: a 4001 to one of them starts no renewal. Of a missing answer only those can tell
 * the user for whom the token is fetched.
 */
async function ask<Params, Data>(session: Session, endpoint: Endpoint<Params, Data>, params: Params) {
  return (await send<Data | null>({ ...requestTo(endpoint, params), isSilent: true }, session)).outcome;
}

/** Lets everyone who asks for the same thing within one session wait on a single run. */
function shared<Data>() {
  const runsOf = new WeakMap<Session, Map<string, Promise<Renewal<Data>>>>();
  return (session: Session, key: string, run: () => Promise<Renewal<Data>>) => {
    const runs = runsOf.get(session) ?? new Map<string, Promise<Renewal<Data>>>();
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

/** The login service has refused to renew a session. The one in use is over, and the user is asked to log in. */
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

/** Gives a main token in place of the refused one. A refresh token works only once, hence the sharing. */
async function refreshToken(session: Session, refused: string): Promise<Renewal<string>> {
  const stored = (await session.read(TokenKey)) ?? '';
  const RefreshToken = (await getRefreshToken(session)) ?? '';
  if (!session.isCurrent()) return OVERTAKEN;
  if (stored !== refused) return { ok: true, data: stored };

  const renewed = await ask(session, sessionApi.refreshToken, {
    RefreshToken,
    RefreshTokenType: '1',
    ClientType,
  });
  if (!session.isCurrent()) return OVERTAKEN;
  if (!renewed.ok) {
    if (renewed.kind === 'transport') return renewed;
    // Another tab may have spent the token first, and stored what it got for it.
    const [now, nowStored] = await Promise.all([getRefreshToken(session), session.read(TokenKey)]);
    if (now && now !== RefreshToken) return { ok: true, data: nowStored ?? '' };
    await giveUp(session, RefreshToken !== '');
    return renewed;
  }
  if (!renewed.data?.Token || !renewed.data.RefreshToken) return NO_ANSWER;

  const { Token } = renewed.data;
  const isStored = await session.write({ [RefreshTokenKey]: renewed.data.RefreshToken, [TokenKey]: Token });
  return isStored ? { ok: true, data: Token } : OVERTAKEN;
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

/** Waits out a renewal of the main token, should one be running in this tab or in another. */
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
export function renewChildToken(session: Session, service: Service): Promise<Renewal> {
  return sharedFetch(session, service.name, async () => {
    const fetched = await getChildToken(session, service);
    if (!fetched.ok) return fetched;
    if (!session.isCurrent()) return OVERTAKEN;
    const ChildToken = fetched.data?.ChildToken;
    if (!ChildToken) return NO_ANSWER;

    const registered = await ask(session, tokenApi(service.name).save, { ChildToken });
    if (!session.isCurrent()) return OVERTAKEN;
    if (!registered.ok) {
      toastFailure(registered);
      return registered;
    }
    return (await session.write({ [service.ChildTokenKey]: ChildToken })) ? registered : OVERTAKEN;
  });
}
