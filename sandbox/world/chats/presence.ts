import { IM_HUB } from '#/sandbox/world/chats/im';
import type { Connections } from '#/sandbox/world/connections';
import type { User } from '#/sandbox/world/users';

const DAYS_AGO = 3 * 24 * 3600;

/** Seconds since an account was last seen. */
const LAST_SEEN: Record<string, number> = { buyer: 30, merchant: 12 * 60, 'email-only': 5 * 3600 };

/** A user is online while their app is connected. The demo seller always is. */
export const presenceOf = (connections: Connections, { id, handle }: User) => ({
  isOnline: handle === 'seller' || connections.of(IM_HUB, id).length > 0,
  awaySeconds: LAST_SEEN[handle] ?? DAYS_AGO,
});
