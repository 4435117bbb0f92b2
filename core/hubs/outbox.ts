import type { OutgoingChatMessage } from '#/core/api/imservice/chatMessage';

/** After this time a message counts as not sent, since a connection can die unnoticed. */
const DELIVERY_TIMEOUT_MS = 10_000;

/** How long the hub may take to answer. Then there is still time to send waiting messages over a new connection. */
const ANSWER_TIMEOUT_MS = 7000;

/** The result of sending a message. */
export interface Delivery {
  /** If false, the message may still have arrived, unless the hub has refused it. */
  isSent: boolean;
  /** The hub's reason. */
  refusal?: string;
}

/** A message on its way. */
interface QueuedMessage {
  message: OutgoingChatMessage;
  /** How often the hub has refused the message for its check sign. */
  staleSigns: number;
  /** Resolves once, after ten seconds at most. */
  delivery: Promise<Delivery>;
  settle(delivery: Delivery): void;
  settleWithin(ms: number): void;
}

function toQueued(message: OutgoingChatMessage): QueuedMessage {
  let settle: QueuedMessage['settle'] = () => undefined;
  const timers: ReturnType<typeof setTimeout>[] = [];
  const delivery = new Promise<Delivery>((resolve) => {
    settle = (outcome) => {
      for (const timer of timers) clearTimeout(timer);
      resolve(outcome);
    };
  });
  const settleWithin = (ms: number) => void timers.push(setTimeout(() => settle({ isSent: false }), ms));
  settleWithin(DELIVERY_TIMEOUT_MS);
  return { message, staleSigns: 0, delivery, settle, settleWithin };
}

/** Messages waiting to be sent, oldest first. A message is dropped once its sender has been told that it failed. */
export class Outbox {
  private waiting: QueuedMessage[] = [];

  get isEmpty() {
    return this.waiting.length === 0;
  }

  /** Resolves with the result of sending the message. */
  async add(message: OutgoingChatMessage) {
    const queued = toQueued(message);
    this.waiting.push(queued);
    const delivery = await queued.delivery;
    this.waiting = this.waiting.filter((each) => each !== queued);
    return delivery;
  }

  take() {
    const queued = this.waiting.shift();
    queued?.settleWithin(ANSWER_TIMEOUT_MS);
    return queued;
  }

  putBack = (queued: QueuedMessage) => void this.waiting.unshift(queued);

  giveUp() {
    for (const { settle } of this.waiting.splice(0)) settle({ isSent: false });
  }
}
