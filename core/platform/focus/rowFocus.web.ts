import { useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { KeyAt, RowFocus } from './rowFocus';

interface Held {
  list: HTMLElement;
  control: HTMLElement;
  /** Where the control's row lies, and which it is. */
  index: number;
  key: string;
}

const rowAround = (control: Element) => control.closest<HTMLElement>('[data-cell]');

/** After typing a browser would frame the whole list, also for somebody who only turns the mouse's wheel. */
function focusUnframed(list: HTMLElement) {
  list.style.outlineStyle = 'none';
  list.addEventListener('blur', () => list.style.removeProperty('outline-style'), { once: true });
  list.focus({ preventScroll: true });
}

/** A row does nothing for a key, and the Tab key goes on from it to its first control. */
function focusPlace({ list, control, index }: Held) {
  const rowAt = (place: number) => list.querySelector<HTMLElement>(`[data-cell="${place}"]`);
  // Once the list has scrolled away, the control's views belong to a row that is near.
  const row = rowAt(index) ?? (control.isConnected ? rowAround(control) : rowAt(index - 1));
  if (!row) return focusUnframed(list);
  row.tabIndex = -1;
  row.focus({ preventScroll: true });
}

/**
 * A list draws a new row with the views of one that has gone, and the focus would be on the new one's button. When a
 * row only changes, the focused button may go. Either way the focus stays at its place in the list, but on no control.
 */
export function useRowFocus(keyAt: KeyAt): RowFocus {
  const held = useRef<Held>(undefined);

  return {
    onFocus: useStableCallback(({ target, currentTarget }) => {
      if (!(target instanceof HTMLElement && currentTarget instanceof HTMLElement)) return;
      const row = rowAround(target);
      const index = Number(row?.dataset.cell);
      held.current = row ? { list: currentTarget, control: target, index, key: keyAt(index) } : undefined;
    }),

    onCommitLayoutEffect: useStableCallback(() => {
      if (!held.current) return;
      const { control, key } = held.current;
      const row = control.isConnected && rowAround(control);
      const index = row ? Number(row.dataset.cell) : undefined;
      if (index !== undefined && keyAt(index) === key) {
        held.current.index = index;
        return;
      }
      const isLost = document.activeElement === control || document.activeElement === document.body;
      if (isLost) focusPlace(held.current);
      held.current = undefined;
    }),
  };
}
