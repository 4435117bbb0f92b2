import { isRecord } from '#/sandbox/gateway/params';
import type { Caller, Hub } from '#/sandbox/hubs/hub';
import type { Connection } from '#/sandbox/world/connections';
import type { World } from '#/sandbox/world/world';

const SEPARATOR = '\u001e';

enum MessageType {
  Invocation = 1,
  Completion = 3,
  Ping = 6,
  Close = 7,
}

/** The way to the client: a real socket, or its in-process twin. */
export interface Transport {
  send(text: string): void;
  cut(): void;
}

/**
 * Speaks SignalR's JSON protocol over one transport. Call `receive` for each arriving text, and `closed` at the end.
 */
export function converse(
  hub: Hub,
  user: Caller,
  world: World,
  transport: Transport,
  query: Connection['query'] = {},
) {
  let greeted = false;
  let isSilent = false;
  const write = (...messages: object[]) =>
    isSilent || transport.send(messages.map((message) => JSON.stringify(message) + SEPARATOR).join(''));
  const closed = () => void world.connections.remove(connection);

  const connection: Connection = {
    hub: hub.name,
    userId: user.id,
    query,
    send: (target, ...args) => write({ type: MessageType.Invocation, target, arguments: args }),
    dismiss(target) {
      closed();
      write({ type: MessageType.Invocation, target, arguments: [] }, { type: MessageType.Close });
    },
    drop() {
      closed();
      transport.cut();
    },
    silence() {
      isSilent = true;
    },
  };

  async function invoke({ target, arguments: args, invocationId }: Record<string, unknown>) {
    const complete = (outcome: object) => {
      if (invocationId !== undefined) write({ type: MessageType.Completion, invocationId, ...outcome });
    };
    const name = String(target).toLowerCase();
    const method = Object.entries(hub.methods ?? {}).find(([key]) => key.toLowerCase() === name)?.[1];
    if (!method) return complete({ error: `The ${hub.name} hub has no method "${target}".` });
    try {
      // Nothing is checked here: the arguments are assumed to be what the method declares.
      complete({ result: await method({ world, user, connection }, ...(args as never[])) });
    } catch (error) {
      complete({ error: String(error) });
    }
  }

  function handle(message: unknown) {
    if (!isRecord(message)) throw new Error('A hub message is an object.');
    if (!greeted) {
      if (message.protocol !== 'json') throw new Error('The hubs speak the JSON protocol.');
      greeted = true;
      write({});
      world.connections.add(connection);
    } else if (message.type === MessageType.Invocation) {
      void invoke(message);
    } else if (message.type === MessageType.Ping) {
      // The client pings well within its own time-out, so echoing keeps it alive without a timer here.
      write({ type: MessageType.Ping });
    } else if (message.type === MessageType.Close) {
      closed();
    }
  }

  return {
    closed,
    receive(text: string) {
      if (isSilent) return;
      try {
        for (const frame of text.split(SEPARATOR).filter(Boolean)) handle(JSON.parse(frame));
      } catch {
        connection.drop();
      }
    },
  };
}

export type Conversation = ReturnType<typeof converse>;
