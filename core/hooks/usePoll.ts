import { useEffect, useState } from 'react';
import { type Poll, type PollOptions, startPoll } from '#/core/hooks/startPoll';
import { useIsMounted } from '#/core/hooks/useIsMounted';

function createSlot(isMounted: () => boolean) {
  let poll: Poll | undefined;
  const stop = () => poll?.stop();
  return {
    start(options: PollOptions) {
      stop();
      if (isMounted()) poll = startPoll(options);
    },
    stop,
  };
}

/** At most one poll, which ends with the component. Starting another stops the one that runs. */
export function usePoll() {
  const isMounted = useIsMounted();
  const [slot] = useState(() => createSlot(isMounted));
  useEffect(() => slot.stop, [slot]);
  return slot;
}
