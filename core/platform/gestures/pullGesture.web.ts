import { swallowNextClick } from '#/core/platform/gestures/swallowNextClick.web';

/** A press that has moved less than this is still a tap. */
const SLOP = 8;

interface PullHandlers {
  onPull(distance: number): void;
  /** The distance is 0 if the browser took the gesture away. */
  onRelease(distance: number): void;
}

const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event);

/** Whether `target`, and everything around it within `frame`, is scrolled to its top. */
function isAtTop(target: EventTarget | null, frame: HTMLElement) {
  for (let node = target; node instanceof Element && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0 || node.matches('input, textarea')) return false;
  }
  return true;
}

/** Reports pulls while the content of `frame` is at its top: downward drags, and Page Up. Returns a stop function. */
export function watchPull(frame: HTMLElement, { onPull, onRelease }: PullHandlers): () => void {
  let origin: { clientX: number; clientY: number } | undefined;
  let distance: number | undefined;

  function start(event: MouseEvent | TouchEvent) {
    const isPrimary = 'touches' in event || event.button === 0;
    origin = isPrimary && isAtTop(event.target, frame) ? pointOf(event) : undefined;
  }

  function move(event: MouseEvent | TouchEvent) {
    const point = pointOf(event);
    if (!origin || !point) return;
    const down = point.clientY - origin.clientY;
    const across = Math.abs(point.clientX - origin.clientX);

    if (distance === undefined) {
      if (Math.max(Math.abs(down), across) < SLOP) return;
      if (down < across) {
        origin = undefined;
        return;
      }
    }
    if (event.cancelable) event.preventDefault();
    getSelection()?.removeAllRanges();
    distance = Math.max(down, 0);
    onPull(distance);
  }

  function end(event: Event) {
    if (distance !== undefined) {
      swallowNextClick();
      onRelease(event.type === 'touchcancel' ? 0 : distance);
    }
    origin = undefined;
    distance = undefined;
  }

  /** At the top, the key that scrolls up by a page has nothing else to do. */
  function pullByKey({ key, repeat, target }: KeyboardEvent) {
    if (key === 'PageUp' && !repeat && isAtTop(target, frame)) onRelease(Number.POSITIVE_INFINITY);
  }

  const watch = new AbortController();
  const options = { signal: watch.signal, capture: true, passive: false };
  frame.addEventListener('touchstart', start, { ...options, passive: true });
  frame.addEventListener('touchmove', move, options);
  frame.addEventListener('touchend', end, options);
  frame.addEventListener('touchcancel', end, options);
  frame.addEventListener('mousedown', start, options);
  frame.addEventListener('keydown', pullByKey, options);
  window.addEventListener('mousemove', move, options);
  window.addEventListener('mouseup', end, options);
  return () => watch.abort();
}
