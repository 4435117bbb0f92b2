import { useEffect } from 'react';
import { lastFocused } from './trail.web';

function fieldBeside(control: Element) {
  for (let part = control.parentElement; part; part = part.parentElement) {
    const field = part.querySelector<HTMLElement>('input:not([readonly])');
    if (field) return field;
  }
  return null;
}

export function useFocusOnwards(isOff: boolean) {
  useEffect(() => {
    const control = lastFocused();
    const isLost = control instanceof HTMLButtonElement && control.disabled;
    const isElsewhere = document.activeElement !== document.body && document.activeElement !== control;
    if (isOff && isLost && !isElsewhere) fieldBeside(control)?.focus();
  }, [isOff]);
}
