import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { chunk, useChunk } from '#/core/hooks/useChunk';
import type { CheckInDialog } from './CheckInDialog';

const DIALOG = chunk(() => import('./CheckInDialog'));

/** What a check-in has brought. The dialog is fetched once the tab shows, so that the app's start need not wait for it. */
export function CheckInResult(props: ComponentProps<typeof CheckInDialog>) {
  const { checkIn } = props;
  const { module, retry } = useChunk(DIALOG);
  const askAgain = useEffectEvent(retry);
  // The tab stays mounted, so a download that has failed would never be tried again.
  useEffect(() => {
    if (checkIn) askAgain();
  }, [checkIn]);
  return module ? <module.CheckInDialog {...props} /> : null;
}
