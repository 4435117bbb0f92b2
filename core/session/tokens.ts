import { SERVICES, serviceAt } from '#/core/constants/services';
import { RefreshTokenKey, SignedInUserKey, TokenKey } from '#/core/constants/storageKeys';
import { createQueue } from '#/core/hooks/createQueue';
import { storage } from '#/core/platform/storage';
import { handleLogin, handleLogout } from './owner';
import { confirmTabUser, recordOwnSession, recordRenaming } from './tabHolder';

/** The tokens between one login or sign-out and the next. */
export interface Session {
  /** False once a sign-out or a new login has overtaken it. */
  isCurrent(): boolean;
  read(key: string): Promise<string | null>;
  /** Stores nothing once the session is over. Resolves to true if it is still current. */
  write(tokens: Record<string, string>): Promise<boolean>;
  /** Call when the login service no longer renews it. */
  end(): Promise<void>;
  /** The user is signing out. If a request then finds the session over, that is no reason to ask for a login. */
  isLeaving?: boolean;
  /** The login service has refused to renew it while the user was signing out. */
  hasLapsed?: boolean;
}

// All token reads and writes take turns, so that nobody sees half a login.
const inTurn = createQueue();

async function store(tokens: Record<string, string>) {
  for (const [key, value] of Object.entries(tokens)) await storage.set(key, value);
}

let isOfThisInstallation = false;

/** Whether a token is left over from a deleted app. The iOS keychain keeps the token, while everything else is gone. */
async function isLeftover() {
  isOfThisInstallation ||= (await storage.get(SignedInUserKey)) !== null;
  return !isOfThisInstallation;
}

async function readOwn(key: string) {
  const token = await storage.get(key);
  if (token && (await isLeftover())) return null;
  if (token) await confirmTabUser();
  return token;
}

function createSession(): Session {
  const session: Session = {
    isCurrent: () => current === session,
    read: (key) => inTurn(() => readOwn(key)),
    async write(tokens) {
      if (session.isCurrent()) await inTurn(() => store(tokens));
      return session.isCurrent();
    },
    end: () => endSession(),
  };
  return session;
}

let current = createSession();

export const currentSession = () => current;

/** A login that has been accepted, but has not taken effect yet. Its tokens are only in memory. */
export function createPendingSession(given: Record<string, string>): Session & { tokens: typeof given } {
  const tokens = { ...given };
  let isOver = false;
  return {
    tokens,
    isCurrent: () => !isOver,
    read: async (key) => tokens[key] ?? null,
    async write(more) {
      Object.assign(tokens, more);
      return true;
    },
    async end() {
      isOver = true;
    },
  };
}

/** Drops every token at once, and stores those of the next session. */
function replaceSession(tokens: Record<string, string>, user?: string): Promise<void> {
  current = createSession();
  // Secure storage cannot list its keys, so the child tokens are found through the service table.
  const keys = [RefreshTokenKey, TokenKey, ...SERVICES.map((service) => service.ChildTokenKey)];
  return inTurn(async () => {
    await Promise.all(keys.filter((key) => !(key in tokens)).map(storage.remove));
    recordOwnSession(user);
    // First, so that no other tab takes the new tokens for those of the user before.
    if (user !== undefined) await storage.set(SignedInUserKey, user);
    await store(tokens);
  });
}

export async function beginSession(user: string, tokens: Record<string, string>) {
  await replaceSession(tokens, user);
  handleLogin();
}

/** Stores the name of the user's account, by which the next login and the other tabs recognise them. */
export const storeUserName = (user: string) =>
  inTurn(async () => {
    // If another user has logged in in another tab, this never resolves, and their name stays.
    const isLoggedIn = await readOwn(RefreshTokenKey);
    await recordRenaming(user);
    if (isLoggedIn) recordOwnSession(user);
    await storage.set(SignedInUserKey, user);
  });

export function endSession() {
  handleLogout();
  return replaceSession({});
}

/** Returns `undefined` unless the user is logged in. */
export async function getRefreshToken(session = current): Promise<string | undefined> {
  const token = await session.read(RefreshTokenKey);
  return token?.trim() && token !== 'undefined' ? token : undefined;
}

/** Returns a test of whether somebody has logged in since. */
export function markSession() {
  const session = current;
  return async () => !session.isCurrent() && (await getRefreshToken()) !== undefined;
}

/** The `Authorization` value for an address. "Bearer null" makes a service ask for its child token. */
export async function getDomainToken(address: string, session = current): Promise<string> {
  const service = serviceAt(address);
  return `Bearer ${service ? await session.read(service.ChildTokenKey) : null}`;
}
