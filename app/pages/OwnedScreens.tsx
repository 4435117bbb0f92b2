import { useNavigationState } from '@react-navigation/native';
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { closeScreen } from '#/core/navigation/navigate';
import { plannedRoutes } from '#/core/navigation/stackPlan';
import { onOwnerGone } from '#/core/session/owner';

/**
 * Closes each screen when another user takes over from the one for whom it was opened. Drawn beside the screens, since
 * iOS may not show one until long after that.
 */
export function OwnedScreens() {
  const [, ...screens] = useNavigationState(plannedRoutes);
  return screens.map(({ key }) => <Owned key={key} routeKey={key} />);
}

function Owned({ routeKey }: { routeKey: string }) {
  useEffect(() => onOwnerGone(() => closeScreen(routeKey)), [routeKey]);
  return null;
}

/** A tab cannot be closed, so it begins afresh. */
export function OwnedTab({ children }: { children: ReactNode }) {
  const [turn, setTurn] = useState(0);
  useEffect(() => onOwnerGone(() => setTurn(turn + 1)), [turn]);
  return <Fragment key={turn}>{children}</Fragment>;
}
