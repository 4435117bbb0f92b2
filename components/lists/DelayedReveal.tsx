import { type ReactNode, useEffect, useState } from 'react';

/** Shows its children a while after it mounts, so that a list that fills quickly never flashes them. */
export function DelayedReveal({ afterMs = 1000, children }: { afterMs?: number; children: ReactNode }) {
  const [delay] = useState(afterMs);
  const [isRevealed, setRevealed] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setRevealed(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);

  return isRevealed ? children : null;
}
