import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { closeScreen } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { onOwnerGone } from '#/core/session/owner';

interface Props {
  route: { key: string; name: keyof RootStackParams };
  children: ReactNode;
}

/** Closes a screen when another user takes over from the one for whom it was opened. The tabs begin afresh instead. */
export function OwnedScreen({ route: { key, name }, children }: Props) {
  const [turn, setTurn] = useState(0);

  useEffect(
    () => onOwnerGone(() => (name === 'Tabbar' ? setTurn(turn + 1) : closeScreen(key))),
    [key, name, turn],
  );

  return <Fragment key={turn}>{children}</Fragment>;
}
