import { createStore } from '#/core/hooks/createStore';

/** The client of a chat. It outlives the chat until it has sent all that it was given. */
export abstract class ChatClient {
  /** The chat has been left. */
  protected isStopped = false;
  /** What has yet to be sent. */
  private readonly errands = new Set<Promise<unknown>>();

  get isSendingOn() {
    return this.isStopped && this.errands.size > 0;
  }

  /** Ends the client, once it has sent all that it has been given. */
  stop() {
    this.isStopped = true;
    if (this.errands.size === 0) this.end();
  }

  /** Keeps the client for what `errand` will give it to send. */
  keepFor(errand: Promise<unknown>) {
    this.errands.add(errand);
    void errand.finally(() => {
      this.errands.delete(errand);
      if (this.isStopped) this.stop();
    });
  }

  /** For a user who has signed out. */
  protected dropErrands() {
    this.errands.clear();
    if (this.isStopped) this.end();
  }

  protected abstract end(): void;
}

/** The clients of a kind of chat, each by its chat's name. */
export function createClients<Client extends ChatClient>(create: (chat: string) => Client) {
  const sendingOn = createStore<ReadonlyMap<string, Client>>(new Map());

  return {
    /** Whoever comes back takes over the client they left, so that what they send next goes out behind the rest. */
    take(chat: string) {
      const left = sendingOn.get().get(chat);
      return left?.isSendingOn ? left : create(chat);
    },

    leave(chat: string, client: Client) {
      client.stop();
      const clients = new Map(sendingOn.get()).set(chat, client);
      // One that has ended would still hold all that its chat has shown.
      sendingOn.set(new Map([...clients].filter(([, { isSendingOn }]) => isSendingOn)));
    },
  };
}
