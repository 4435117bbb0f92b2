import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { chunk, useChunk } from '#/core/hooks/useChunk';
import type { CheckInDialog } from './CheckInDialog';

const DIALOG = chunk(() => import('./CheckInDialog'));

/** The dialog with a check-in's rewards. Its code loads when the tab first shows, not when the app starts. */
export function CheckInResult(props: ComponentProps<typeof CheckInDialog>) {
  const { checkIn } = props;
  const { module, retry } = useChunk(DIALOG);
  const askAgain = useEffectEvent(retry);
  // Retry a failed download at each check-in: the tab stays mounted, and only a mount would retry it.
  useEffect(() => {
    if (checkIn) askAgain();
  }, [checkIn]);
  return module ? <module.CheckInDialog {...props} /> : null;
}
