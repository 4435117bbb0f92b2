import { useNavigationState } from '@react-navigation/native';
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { closeScreen } from '#/core/navigation/navigate';
import { plannedRoutes } from '#/core/navigation/stackPlan';
import { onUserReplaced } from '#/core/session/owner';

/**
 * Closes the open screens when another user logs in. Rendered outside these screens, since iOS may mount a screen long
 * after it was opened.
 */
export function OwnedScreens() {
  const [, ...screens] = useNavigationState(plannedRoutes);
  return screens.map(({ key }) => <Owned key={key} routeKey={key} />);
}

function Owned({ routeKey }: { routeKey: string }) {
  useEffect(() => onUserReplaced(() => closeScreen(routeKey)), [routeKey]);
  return null;
}

/** Remounts a tab when another user logs in, since a tab cannot be closed. */
export function OwnedTab({ children }: { children: ReactNode }) {
  const [turn, setTurn] = useState(0);
  useEffect(() => onUserReplaced(() => setTurn(turn + 1)), [turn]);
  return <Fragment key={turn}>{children}</Fragment>;
}
