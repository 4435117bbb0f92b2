import { createStore } from '#/core/hooks/createStore';

/** The client of a chat. It outlives the chat until it has sent all that it was given. */
export abstract class ChatClient {
  /** The user has left the chat, or the chat has ended. */
  isStopped = false;
  /** The sends that have not finished. */
  private readonly pendingSends = new Set<Promise<unknown>>();

  get isSendingOn() {
    return this.isStopped && this.pendingSends.size > 0;
  }

  /** Ends the client, once it has sent all that it has been given. */
  stop() {
    this.isStopped = true;
    if (this.pendingSends.size === 0) this.end();
  }

  /** Keeps the client until this send has finished, also once the chat has been left. */
  keepFor(pendingSend: Promise<unknown>) {
    this.pendingSends.add(pendingSend);
    void pendingSend.finally(() => {
      this.pendingSends.delete(pendingSend);
      if (this.isStopped) this.stop();
    });
  }

  /** Call after a logout. */
  protected dropPendingSends() {
    this.pendingSends.clear();
    if (this.isStopped) this.end();
  }

  protected abstract end(): void;
}

/** Creates the clients of one kind of chat, and keeps those still sending, by the chat's key. */
export function createClients<Client extends ChatClient>(create: (chat: string) => Client) {
  const sendingOn = createStore<ReadonlyMap<string, Client>>(new Map());

  return {
    /** Reopening a chat reuses a client that is still sending, so messages stay in order. */
    take(chat: string) {
      const left = sendingOn.get().get(chat);
      return left?.isSendingOn ? left : create(chat);
    },

    leave(chat: string, client: Client) {
      client.stop();
      const clients = new Map(sendingOn.get()).set(chat, client);
      // Drop ended clients: each keeps its whole chat in memory.
      sendingOn.set(new Map([...clients].filter(([, { isSendingOn }]) => isSendingOn)));
    },
  };
}
