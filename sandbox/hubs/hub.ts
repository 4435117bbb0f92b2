import type { Connection } from '#/sandbox/world/connections';
import type { World } from '#/sandbox/world/world';

/** The user behind a connection, or a visitor if the hub admits visitors. */
export interface Caller {
  id: string;
}

export interface HubContext {
  world: World;
  user: Caller;
  /** The caller's own connection. Reach others through `world.connections`. */
  connection: Connection;
}

/** A SignalR hub, reached over WebSockets without negotiation. */
export interface Hub {
  /** Its name in `world.connections` and on the desk. */
  name: string;
  /** The first label of its host. */
  host: string;
  path: string;
  /** Returns the caller whose credentials the address carries, or `undefined` to refuse the connection. */
  admit(query: Record<string, string | undefined>, world: World): Caller | undefined;
  /** The methods that the client can invoke, each with its own arguments. What a method returns is sent back. */
  methods?: Record<string, (context: HubContext, ...args: never[]) => unknown>;
}
