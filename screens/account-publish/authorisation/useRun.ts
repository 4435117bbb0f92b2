import { useEffect, useRef, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';

interface Modal {
  visible: boolean;
  onHiddeModal(): void;
}

/**
 * Starts an authorisation when the modal opens, and ends it when the modal closes. `shown` is its state for drawing.
 * `current()` returns the newest state, even before the next render. Both are `undefined` while none runs.
 */
export function useRun<State>(
  { visible, onHiddeModal }: Modal,
  initial: State,
  begin: (isCurrent: () => boolean) => unknown,
) {
  const newest = useRef<State>(undefined);
  const [shown, show] = useState<State>();
  const latest = useLatest();
  const poll = usePoll();

  const change = useStableCallback((next: State | undefined) => {
    newest.current = next;
    show(next);
  });

  const start = useStableCallback(() => {
    const isCurrent = latest.begin();
    change(initial);
    void begin(isCurrent);
  });

  const stop = useStableCallback(() => {
    latest.cancel();
    poll.stop();
    change(undefined);
  });

  const close = useStableCallback(() => {
    stop();
    onHiddeModal();
  });

  useEffect(() => {
    if (!visible) return;
    start();
    return stop;
  }, [visible, start, stop]);

  return { shown, current: useStableCallback(() => newest.current), change, poll, start, close };
}
