import type { Connection } from '#/sandbox/world/connections';
import type { World } from '#/sandbox/world/world';

/** Whom a connection belongs to: a user, or a visitor where the hub lets them in. */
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
  /** Whose credentials the address carries. Nobody's: the connection is refused. */
  admit(query: Record<string, string | undefined>, world: World): Caller | undefined;
  /** What the client may invoke; each declares its own arguments. What it returns is the answer. */
  methods?: Record<string, (context: HubContext, ...args: never[]) => unknown>;
}
