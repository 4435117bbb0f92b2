import { SERVICES, serviceAt } from '#/core/constants/services';
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { createQueue } from '#/core/hooks/createQueue';
import { storage } from '#/core/platform/storage';

/** The tokens between one login or sign-out and the next. */
export interface Session {
  /** False once a sign-out or a new login has overtaken it. */
  isCurrent(): boolean;
  read(key: string): Promise<string | null>;
  /** Stores nothing once the session is over. Resolves with whether it is still current. */
  write(tokens: Record<string, string>): Promise<boolean>;
}

// All token reads and writes take turns, so that nobody sees half a login.
const inTurn = createQueue();

async function store(tokens: Record<string, string>) {
  for (const [key, value] of Object.entries(tokens)) await storage.set(key, value);
}

function createSession(): Session {
  const session: Session = {
    isCurrent: () => current === session,
    read: (key) => inTurn(() => storage.get(key)),
    async write(tokens) {
      if (session.isCurrent()) await inTurn(() => store(tokens));
      return session.isCurrent();
    },
  };
  return session;
}

let current = createSession();

export const currentSession = () => current;

/** Ends the current session at once, drops every token, and stores those of the next. */
export function replaceSession(tokens: Record<string, string> = {}): Promise<void> {
  current = createSession();
  // Secure storage cannot list its keys, so the child tokens are found through the service table.
  const keys = [RefreshTokenKey, TokenKey, ...SERVICES.map((service) => service.ChildTokenKey)];
  return inTurn(async () => {
    await Promise.all(keys.filter((key) => !(key in tokens)).map(storage.remove));
    await store(tokens);
  });
}

/** Gives nothing unless the user is logged in. */
export async function getRefreshToken(): Promise<string | undefined> {
  const token = await current.read(RefreshTokenKey);
  return token?.trim() && token !== 'undefined' ? token : undefined;
}

/** The `Authorization` value for an address. "Bearer null" makes a service ask for its child token. */
export async function getDomainToken(address: string): Promise<string> {
  const service = serviceAt(address);
  return `Bearer ${service ? await current.read(service.ChildTokenKey) : null}`;
}
