import { markUser, onUserReplaced } from '#/core/session/owner';

export interface Poll {
  stop(): void;
  /** Call this after each `await`: an answer that arrives once the poll has ended must be ignored. */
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
 * Calls `onTick` at each interval. Pauses while its user is logged out, since each tick would ask for a login. Ends
 * when another user logs in.
 */
export function startPoll({ intervalMs, onTick, immediate, limitMs, onLimit }: PollOptions): Poll {
  let active = true;
  const poll: Poll = {
    isActive: () => active,
    stop() {
      active = false;
      unsubscribe();
      clearTimeout(limit);
      clearInterval(ticker);
    },
  };
  const unsubscribe = onUserReplaced(poll.stop);
  const isOwnerHere = markUser();
  const giveUp = () => {
    poll.stop();
    onLimit?.();
  };
  const limit = limitMs === undefined ? undefined : setTimeout(giveUp, limitMs);
  const ticker = setInterval(() => isOwnerHere() && onTick(poll), intervalMs);
  if (immediate) onTick(poll);
  return poll;
}
