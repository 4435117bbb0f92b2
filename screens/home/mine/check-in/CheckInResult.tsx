import type { ComponentProps } from 'react';
import { chunk, useChunk } from '#/core/hooks/useChunk';
import type { CheckInDialog } from './CheckInDialog';

const DIALOG = chunk(() => import('./CheckInDialog'));

/** What a check-in has brought. The dialog is fetched once the tab shows, so that the app's start need not wait for it. */
export function CheckInResult(props: ComponentProps<typeof CheckInDialog>) {
  const { module } = useChunk(DIALOG);
  return module ? <module.CheckInDialog {...props} /> : null;
}
