/*
 * Stands in for a network socket by passing texts straight to a hub conversation and its replies
 * back through the event callbacks. Opening, incoming messages and the close event are each
 * deferred by a microtask, so the client can attach its callbacks after construction.
 */
import type { Conversation } from '#/sandbox/hubs/protocol';
import type { Sandbox } from '#/sandbox/sandbox';

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

const NORMAL_CLOSURE = 1000;
const ABNORMAL_CLOSURE = 1006;

/** Not a timer, so that messages flow under a fake clock too. */
const soon = (task: () => void) => void Promise.resolve().then(task);

/** The part of `WebSocket` that the hub client uses, connected directly to the sandbox's hubs. */
export function socketClassOf(admit: (address: string) => ReturnType<Sandbox['admit']>) {
  return class InProcessSocket {
    static readonly OPEN = OPEN;

    readyState = CONNECTING;
    onopen?: (event: object) => void;
    onmessage?: (event: { data: string }) => void;
    onclose?: (event: { code: number; wasClean: boolean }) => void;
    conversation?: Conversation;

    constructor(address: string) {
      soon(() => {
        // A socket closed before this task runs never reaches `admit`, so no conversation is left
        // behind.
        if (this.readyState === CLOSED) return;
        this.conversation = admit(address)?.({
          send: (data) => soon(() => this.onmessage?.({ data })),
          cut: () => this.close(ABNORMAL_CLOSURE),
        });
        if (!this.conversation) return this.close(ABNORMAL_CLOSURE);
        this.readyState = OPEN;
        this.onopen?.({});
      });
    }

    send(text: string) {
      this.conversation?.receive(text);
    }

    close(code = NORMAL_CLOSURE) {
      // Makes a second close harmless: `onclose` fires once, even when the hub cuts a connection
      // that the client has closed.
      if (this.readyState === CLOSED) return;
      this.readyState = CLOSED;
      this.conversation?.closed();
      soon(() => this.onclose?.({ code, wasClean: code === NORMAL_CLOSURE }));
    }
  };
}
