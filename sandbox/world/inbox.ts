import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';

const LIFETIME_MINUTES = 10;

interface Addressed {
  /** A phone number or an e-mail address, which decides whether the code goes by SMS or e-mail. */
  to: string;
  /** A code is valid only for the purpose that it was sent for. */
  purpose: string | number;
}

export interface CodeMessage {
  id: number;
  to: string;
  way: 'sms' | 'email';
  purpose: string;
  code: string;
  sentAt: string;
  expiresAt: string;
  spent: boolean;
}

type Verdict = 'valid' | 'wrong' | 'expired';

/** The verification codes that would have gone to phones and mailboxes. */
export function createInbox(clock: Clock, ids: Ids) {
  const messages: CodeMessage[] = [];

  const latest = ({ to, purpose }: Addressed) =>
    messages.findLast((message) => message.to === to && message.purpose === String(purpose));

  /** Only the newest code of an address and purpose is valid. */
  function check(addressed: Addressed, code: string): Verdict {
    const message = latest(addressed);
    if (!message || message.spent || message.code !== code) return 'wrong';
    return clock.now().isAfter(message.expiresAt) ? 'expired' : 'valid';
  }

  return {
    /** Oldest first. */
    all: (): readonly CodeMessage[] => messages,
    latest,
    check,

    send({ to, purpose }: Addressed): CodeMessage {
      const message: CodeMessage = {
        id: ids.next('inbox'),
        to,
        way: to.includes('@') ? 'email' : 'sms',
        purpose: String(purpose),
        code: String(100_000 + (Number.parseInt(ids.hex('code').slice(0, 8), 16) % 900_000)),
        sentAt: clock.stamp(),
        expiresAt: clock.ahead(LIFETIME_MINUTES, 'minute'),
        spent: false,
      };
      messages.push(message);
      return message;
    },

    /** Like `check`, but uses up a valid code. */
    spend(addressed: Addressed, code: string): Verdict {
      const verdict = check(addressed, code);
      const message = latest(addressed);
      if (message && verdict === 'valid') message.spent = true;
      return verdict;
    },
  };
}

export type Inbox = ReturnType<typeof createInbox>;
