import type { OutgoingChatMessage } from '#/core/api/imservice/chatMessage';

/** A line can die without a word, so this is how long a sender waits to hear what became of a message. */
const PATIENCE_MS = 10_000;

/** How long the hub may take to answer. It leaves time for a new line to carry what waited behind the message. */
const ANSWER_MS = 7000;

/** What became of a message. */
export interface Delivery {
  /** With false it may have arrived all the same, unless the hub has refused it. */
  isSent: boolean;
  /** The hub's reason. */
  refusal?: string;
}

/** A message on its way. */
interface Parcel {
  message: OutgoingChatMessage;
  /** How often it has been refused for its sign. */
  staleSigns: number;
  /** Resolves in time, and once. */
  delivery: Promise<Delivery>;
  settle(delivery: Delivery): void;
  settleWithin(ms: number): void;
}

function pack(message: OutgoingChatMessage): Parcel {
  let settle: Parcel['settle'] = () => undefined;
  const timers: ReturnType<typeof setTimeout>[] = [];
  const delivery = new Promise<Delivery>((resolve) => {
    settle = (outcome) => {
      for (const timer of timers) clearTimeout(timer);
      resolve(outcome);
    };
  });
  const settleWithin = (ms: number) => void timers.push(setTimeout(() => settle({ isSent: false }), ms));
  settleWithin(PATIENCE_MS);
  return { message, staleSigns: 0, delivery, settle, settleWithin };
}

/** The messages that wait to go out, oldest first. One whose sender has been told that it did not is dropped. */
export class Outbox {
  private waiting: Parcel[] = [];

  get isEmpty() {
    return this.waiting.length === 0;
  }

  /** Tells what became of the message. */
  async add(message: OutgoingChatMessage) {
    const parcel = pack(message);
    this.waiting.push(parcel);
    const delivery = await parcel.delivery;
    this.waiting = this.waiting.filter((each) => each !== parcel);
    return delivery;
  }

  take() {
    const parcel = this.waiting.shift();
    parcel?.settleWithin(ANSWER_MS);
    return parcel;
  }

  putBack = (parcel: Parcel) => void this.waiting.unshift(parcel);

  giveUp() {
    for (const { settle } of this.waiting.splice(0)) settle({ isSent: false });
  }
}
