import { useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { KeyAt, RowFocus } from './rowFocus';

interface Held {
  list: HTMLElement;
  control: HTMLElement;
  /** The index and the key of the control's row. */
  index: number;
  key: string;
}

const rowAround = (control: Element) => control.closest<HTMLElement>('[data-cell]');

/** Focuses the list without the frame that a browser draws after typing, even for a user of the mouse wheel. */
function focusUnframed(list: HTMLElement) {
  list.style.outlineStyle = 'none';
  list.addEventListener('blur', () => list.style.removeProperty('outline-style'), { once: true });
  list.focus({ preventScroll: true });
}

/** Focuses the row itself: keys do nothing there, and Tab moves on to its first control. */
function focusPlace({ list, control, index }: Held) {
  const rowAt = (place: number) => list.querySelector<HTMLElement>(`[data-cell="${place}"]`);
  // Once its row has scrolled away, the control's views belong to a row nearby.
  const row = rowAt(index) ?? (control.isConnected ? rowAround(control) : rowAt(index - 1));
  if (!row) return focusUnframed(list);
  row.tabIndex = -1;
  row.focus({ preventScroll: true });
}

/**
 * Keeps the focus at its place in the list, but on no control. A list reuses the views of a removed row for a new one,
 * whose button would then have the focus. And when a row changes, the focused button may disappear.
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
