export interface Connection {
  hub: string;
  userId: string;
  /** What the address said, under names in any letter case. */
  query: Record<string, string | undefined>;
  /** Fires a hub event at the client. */
  send(event: string, ...args: unknown[]): void;
  /** Fires an event and says goodbye in one breath, as a hub does that wants its clients to come anew. */
  dismiss(event: string): void;
  /** Cuts the line without a goodbye, as a lost network would. */
  drop(): void;
  /** Lets nothing more through either way, of which neither side is told. */
  silence(): void;
}

/** Who is connected to which hub. It lies in the world so that anything that happens can be announced. */
export function createConnections() {
  const open = new Set<Connection>();

  const of = (hub: string, userId: string) =>
    [...open].filter((connection) => connection.hub === hub && connection.userId === userId);

  return {
    of,
    /** Those that anybody is connected to. */
    hubs: () => [...new Set([...open].map(({ hub }) => hub))].sort(),
    add: (connection: Connection) => open.add(connection),
    remove: (connection: Connection) => open.delete(connection),

    /** Fires an event at every connection that a user has to a hub, and tells how many there were. */
    send(hub: string, userId: string, event: string, ...args: unknown[]) {
      const reached = of(hub, userId);
      for (const connection of reached) connection.send(event, ...args);
      return reached.length;
    },

    dropAll() {
      for (const connection of open) connection.drop();
    },
  };
}

export type Connections = ReturnType<typeof createConnections>;
