import { type ReactNode, useState } from 'react';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';

/** Shows its children a while after it mounts, so that a list that fills quickly never flashes them. */
export function DelayedReveal({ afterMs = 1000, children }: { afterMs?: number; children: ReactNode }) {
  const [delay] = useState(afterMs);
  const [isRevealed, setRevealed] = useState(false);
  useDelayedEffect(() => setRevealed(true), delay);

  return isRevealed ? children : null;
}
