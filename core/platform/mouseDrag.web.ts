import { swallowNextClick } from '#/core/platform/swallowNextClick.web';

/** A press that has moved less than this is still a click. */
const SLOP = 6;

/** Lets the mouse drag an element sideways, as a finger would. Returns the way to stop. */
export function scrollByMouseDrag(element: HTMLElement) {
  let drag: { x: number; scrollLeft: number; hasMoved: boolean } | undefined;

  function start({ button, clientX }: MouseEvent) {
    if (button === 0) drag = { x: clientX, scrollLeft: element.scrollLeft, hasMoved: false };
  }

  function move({ clientX }: MouseEvent) {
    if (!drag) return;
    drag.hasMoved ||= Math.abs(clientX - drag.x) > SLOP;
    if (drag.hasMoved) element.scrollLeft = drag.scrollLeft + drag.x - clientX;
  }

  function end() {
    if (drag?.hasMoved) swallowNextClick();
    drag = undefined;
  }

  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  element.addEventListener('mousedown', start, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  return () => listening.abort();
}
