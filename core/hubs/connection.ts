import type { HubConnection } from '@microsoft/signalr';
import { decodeOnce } from '#/core/links/query';
import { crashReporter } from '#/core/platform/crashReporter';
import { reachable } from '#/core/platform/hosts';
import { buildAddress } from '#/core/request/address';

/** What the app uses of the client's connection. */
export interface Connection extends Pick<HubConnection, 'on' | 'onreconnecting' | 'start' | 'stop'> {
  readonly state: string;
  invoke(method: string, ...args: unknown[]): Promise<unknown>;
}

interface HubAddress {
  /** "https://" and the hub's host. */
  origin: string;
  /** In the order they are sent. A service may have encoded them already. */
  query: Record<string, string | number | undefined>;
  /** The wait before each automatic reconnect, from 0; null gives up. Without it the client's own schedule applies. */
  waitBefore?: (attempt: number) => number | null;
}

const loadClient = () =>
  import('@microsoft/signalr').catch((error) => {
    crashReporter.captureException(error);
    throw error;
  });

/**
 * Builds a connection to one of the platform's hubs and does not start it. The client is fetched on first
 * use, so this rejects when the web build is offline; and the caller may have been stopped meanwhile.
 */
export async function createHubConnection({ origin, query, waitBefore }: HubAddress): Promise<HubConnection> {
  const { HubConnectionBuilder, HttpTransportType, LogLevel } = await loadClient();
  // Named outright, or the client would pick a socket by guessing at where it runs.
  const options = { skipNegotiation: true, transport: HttpTransportType.WebSockets, WebSocket };
  const values = Object.entries(query).map(([name, value]) => [
    name,
    typeof value === 'string' ? decodeOnce(value) : value,
  ]);
  const address = buildAddress(`${origin}/corsnew`, Object.fromEntries(values));
  const builder = new HubConnectionBuilder()
    .withUrl(reachable(address), options)
    // The client would log its address, which holds the user's tokens.
    .configureLogging(LogLevel.None);
  if (!waitBefore) return builder.withAutomaticReconnect().build();
  return builder
    .withAutomaticReconnect({
      nextRetryDelayInMilliseconds: ({ previousRetryCount }) => waitBefore(previousRetryCount),
    })
    .build();
}

/** Compares the text: importing the client's enum would pull the client into the start-up bundle. */
export const isConnected = (connection: Connection | undefined) => connection?.state === 'Connected';

/** Stops a connection in whatever state it is, without waiting. */
export function closeConnection(connection: Connection | undefined) {
  connection?.stop().catch(() => undefined);
}
