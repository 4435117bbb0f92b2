import { imHubUrl } from '#/core/constants/settings';
import { createHubConnection } from './connection';

export interface ImTokens {
  userToken: string;
  chatToken: string;
}

const RECONNECT_DELAYS = [10_000, 4000, 10_000, 10_000];

/** Builds a connection to the IM hub, and does not start it. */
export const connectToImHub = (tokens: ImTokens) =>
  createHubConnection({
    origin: imHubUrl,
    query: { ...tokens, source: 'move' },
    waitBefore: (attempt) => RECONNECT_DELAYS[attempt] ?? null,
  });
