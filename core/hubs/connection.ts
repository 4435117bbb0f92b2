import type { HubConnection } from '@microsoft/signalr';
import { decodeOnce } from '#/core/links/query';
import { crashReporter } from '#/core/platform/crashReporter';
import { reachable } from '#/core/platform/hosts';
import { buildAddress } from '#/core/request/address';

/** The parts of SignalR's connection that the app uses. */
export interface Connection extends Pick<HubConnection, 'on' | 'onreconnecting' | 'start' | 'stop'> {
  readonly state: string;
  invoke(method: string, ...args: unknown[]): Promise<unknown>;
}

interface HubAddress {
  /** "https://" and the hub's host. */
  origin: string;
  /** Sent in this order. Values that a service has already URL-encoded are not encoded again. */
  query: Record<string, string | number | undefined>;
  /** The ms before each automatic reconnect (`attempt` starts at 0); null gives up. Defaults to SignalR's schedule. */
  waitBefore?: (attempt: number) => number | null;
}

const loadSignalR = () =>
  import('@microsoft/signalr').catch((error) => {
    crashReporter.captureException(error);
    throw error;
  });

/**
 * Builds a connection to one of the platform's hubs, but does not start it. Loads SignalR on first use, so this rejects
 * if the web build is offline. The caller may have been stopped meanwhile.
 */
export async function createHubConnection({ origin, query, waitBefore }: HubAddress): Promise<HubConnection> {
  const { HubConnectionBuilder, HttpTransportType, LogLevel } = await loadSignalR();
  // Pass `WebSocket` explicitly, or SignalR would choose one by guessing the platform.
  const options = { skipNegotiation: true, transport: HttpTransportType.WebSockets, WebSocket };
  const values = Object.entries(query).map(([name, value]) => [
    name,
    typeof value === 'string' ? decodeOnce(value) : value,
  ]);
  const address = buildAddress(`${origin}/corsnew`, Object.fromEntries(values));
  const builder = new HubConnectionBuilder()
    .withUrl(reachable(address), options)
    // SignalR would log the address, which contains the user's tokens.
    .configureLogging(LogLevel.None);
  if (!waitBefore) return builder.withAutomaticReconnect().build();
  return builder
    .withAutomaticReconnect({
      nextRetryDelayInMilliseconds: ({ previousRetryCount }) => waitBefore(previousRetryCount),
    })
    .build();
}

/** Compares the text: importing SignalR's enum would pull SignalR into the start-up bundle. */
export const isConnected = (connection: Connection | undefined) => connection?.state === 'Connected';

/** Stops a connection in whatever state it is, without waiting. */
export function closeConnection(connection: Connection | undefined) {
  connection?.stop().catch(() => undefined);
}
