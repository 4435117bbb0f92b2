import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';
import { swallowNextClick } from '#/core/platform/gestures/swallowNextClick.web';

/** A press that has moved less than this is still a click. */
const SLOP = 6;

const AXES = {
  x: { pointer: 'clientX', offset: 'scrollLeft' },
  y: { pointer: 'clientY', offset: 'scrollTop' },
} as const;

type Axis = keyof typeof AXES;
type Scroller = Pick<ScrollView, 'getScrollableNode'>;

/** Returns a stop function. */
function scrollByMouseDrag(element: HTMLElement, axis: Axis) {
  const { pointer, offset } = AXES[axis];
  let drag: { from: number; scrolled: number; hasMoved: boolean } | undefined;

  function start(event: MouseEvent) {
    if (event.button === 0) drag = { from: event[pointer], scrolled: element[offset], hasMoved: false };
  }

  function move(event: MouseEvent) {
    if (!drag) return;
    drag.hasMoved ||= Math.abs(event[pointer] - drag.from) > SLOP;
    if (!drag.hasMoved) return;
    // A paged view would snap back at every move, instead of following the mouse.
    element.style.scrollSnapType = 'none';
    element[offset] = drag.scrolled + drag.from - event[pointer];
  }

  function end() {
    if (drag?.hasMoved) {
      element.style.scrollSnapType = '';
      swallowNextClick();
    }
    drag = undefined;
  }

  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  element.addEventListener('mousedown', start, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  return () => listening.abort();
}

/** Lets the mouse drag a scroll view, as a finger would. */
export function useMouseDrag(scroller: RefObject<Scroller | null>, axis: Axis) {
  useEffect(() => scrollByMouseDrag(scroller.current?.getScrollableNode(), axis), [scroller, axis]);
}
