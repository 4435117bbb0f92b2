import { randomBytes } from 'node:crypto';
import type { User } from '#/sandbox/world/users';

interface Session {
  user: User;
  mainToken: string;
  mainTokenExpired: boolean;
  refreshToken: string;
  childTokens: Map<string, { service: string; saved: boolean }>;
}

// Random, unlike other ids. A browser may have kept a token from before a reset, which must not fit a new session.
const newToken = (kind: string) => `${kind}-${randomBytes(12).toString('hex')}`;

const tokensOf = (session: Session) => ({ Token: session.mainToken, RefreshToken: session.refreshToken });

export function createSessions() {
  let sessions: Session[] = [];
  const userTokens = new Map<User, string>();

  const of = (user: User) => sessions.filter((session) => session.user === user);
  const byMainToken = (token: string) => sessions.find((session) => session.mainToken === token);
  const byRefreshToken = (token: string) => sessions.find((session) => session.refreshToken === token);
  const byChildToken = (token: string, service: string) =>
    sessions.find((session) => session.childTokens.get(token)?.service === service);

  return {
    /** Logs a user in. A user may have several sessions at once. */
    open(user: User) {
      const session: Session = {
        user,
        mainToken: newToken('main'),
        mainTokenExpired: false,
        refreshToken: newToken('refresh'),
        childTokens: new Map(),
      };
      sessions.push(session);
      return tokensOf(session);
    },

    /** Replaces both tokens; the old refresh token is no longer valid. */
    renew(refreshToken: string) {
      const session = byRefreshToken(refreshToken);
      if (!session) return undefined;
      session.mainToken = newToken('main');
      session.mainTokenExpired = false;
      session.refreshToken = newToken('refresh');
      return tokensOf(session);
    },

    issueChildToken(mainToken: string, service: string) {
      const session = byMainToken(mainToken);
      if (!session) return { problem: 'unknown' } as const;
      if (session.mainTokenExpired) return { problem: 'expired' } as const;
      const token = newToken(service);
      session.childTokens.set(token, { service, saved: false });
      return { token };
    },

    /** Registers a child token with the service it was issued for. Until then it opens nothing. */
    saveChildToken(token: string, service: string): boolean {
      const session = byChildToken(token, service);
      session?.childTokens.set(token, { service, saved: true });
      return session !== undefined;
    },

    /** The user whose child token for this service an `Authorization` header carries. */
    userOf(authorization: string | null | undefined, service: string): User | undefined {
      const token = authorization?.replace(/^Bearer /, '') ?? '';
      const session = byChildToken(token, service);
      return session?.childTokens.get(token)?.saved ? session.user : undefined;
    },

    userOfRefreshToken: (token: string) => byRefreshToken(token)?.user,

    /** The token by which the hubs and the IM service know a user. */
    userToken(user: User) {
      const token = userTokens.get(user) ?? newToken('user');
      userTokens.set(user, token);
      return token;
    },

    userOfUserToken: (token: string | undefined) => [...userTokens].find(([, each]) => each === token)?.[0],

    expireChildTokens(user: User) {
      for (const session of of(user)) session.childTokens.clear();
    },

    /** The child tokens go too, or the app would never notice. */
    expireMainTokens(user: User) {
      for (const session of of(user)) {
        session.mainTokenExpired = true;
        session.childTokens.clear();
      }
    },

    close(refreshToken: string) {
      sessions = sessions.filter((session) => session.refreshToken !== refreshToken);
    },

    closeAll(user: User) {
      sessions = sessions.filter((session) => session.user !== user);
    },
  };
}
