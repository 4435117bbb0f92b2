import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { closeScreen } from '#/core/navigation/navigate';
import { onOwnerGone } from '#/core/session/owner';

/** Closes a screen when another user takes over from the one for whom it was opened. */
export function OwnedScreen({ routeKey, children }: { routeKey: string; children: ReactNode }) {
  useEffect(() => onOwnerGone(() => closeScreen(routeKey)), [routeKey]);
  return children;
}

/** A tab cannot be closed, so it begins afresh. */
export function OwnedTab({ children }: { children: ReactNode }) {
  const [turn, setTurn] = useState(0);
  useEffect(() => onOwnerGone(() => setTurn(turn + 1)), [turn]);
  return <Fragment key={turn}>{children}</Fragment>;
}
