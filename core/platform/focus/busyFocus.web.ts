/*
 * Returns the focus in an effect's cleanup, when `isBusy` ends or the component unmounts while
 * busy.
 */
import { useEffect } from 'react';
import { returnFocus } from './trail.web';

export function useFocusAfterwards(isBusy: boolean) {
  useEffect(() => (isBusy ? returnFocus : undefined), [isBusy]);
}
