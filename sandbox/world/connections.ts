export interface Connection {
  hub: string;
  userId: string;
  /** The query of the connection's address. Its names match in any letter case. */
  query: Record<string, string | undefined>;
  /** Fires a hub event at the client. */
  send(event: string, ...args: unknown[]): void;
  /** Fires an event and closes the connection properly, as a hub does that wants its clients to reconnect. */
  dismiss(event: string): void;
  /** Cuts the connection without a closing message, as a lost network would. */
  drop(): void;
  /** Drops all further messages both ways, without telling either side. */
  silence(): void;
}

/**
 * Who is connected to which hub. This is part of the world, so that any change in the world can be sent to the clients.
 */
export function createConnections() {
  const open = new Set<Connection>();

  const of = (hub: string, userId: string) =>
    [...open].filter((connection) => connection.hub === hub && connection.userId === userId);

  return {
    of,
    /** The hubs that anybody is connected to. */
    hubs: () => [...new Set([...open].map(({ hub }) => hub))].sort(),
    add: (connection: Connection) => open.add(connection),
    remove: (connection: Connection) => open.delete(connection),

    /** Fires an event at every connection that a user has to a hub, and returns their number. */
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
