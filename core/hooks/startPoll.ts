import { markOwner, onOwnerGone } from '#/core/session/owner';

export interface Poll {
  stop(): void;
  /** Ask it after each `await`: an answer that arrives once the poll has ended is to be dropped. */
  isActive(): boolean;
}

export interface PollOptions {
  intervalMs: number;
  /** Ticks do not wait for each other, so that one unanswered query cannot stall the poll. */
  onTick(poll: Poll): unknown;
  /** Ticks at once as well, not only after the first interval. */
  immediate?: boolean;
  /** Ends the poll after this long, and then calls `onLimit`. */
  limitMs?: number;
  onLimit?(): void;
}

/**
 * Rests while the user for whom it was started is logged out, since each tick would ask for a login, and ends when
 * another takes over.
 */
export function startPoll({ intervalMs, onTick, immediate, limitMs, onLimit }: PollOptions): Poll {
  let active = true;
  const poll: Poll = {
    isActive: () => active,
    stop() {
      active = false;
      disown();
      clearTimeout(limit);
      clearInterval(ticker);
    },
  };
  const disown = onOwnerGone(poll.stop);
  const isOwnerHere = markOwner();
  const giveUp = () => {
    poll.stop();
    onLimit?.();
  };
  const limit = limitMs === undefined ? undefined : setTimeout(giveUp, limitMs);
  const ticker = setInterval(() => isOwnerHere() && onTick(poll), intervalMs);
  if (immediate) onTick(poll);
  return poll;
}
