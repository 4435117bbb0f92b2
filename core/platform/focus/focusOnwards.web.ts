/*
 * Moves on only if the latest control in the focus trail is a marked, disabled button.
 */
import { useEffect } from 'react';
import { lastFocused, returnFocus } from './trail.web';

/** Spread on the button. */
export const leadsOn = { dataSet: { leadsOn: true } };

export function useFocusOnwards(isOff: boolean) {
  useEffect(() => {
    const control = lastFocused();
    if (!isOff || !control?.matches('[data-leads-on]:disabled')) return;
    // `returnFocus` stops unless the body has the focus, so the button must let go first.
    if (document.activeElement === control) control.blur();
    returnFocus();
  }, [isOff]);
}
