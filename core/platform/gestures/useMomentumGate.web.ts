import { type KeyboardEvent, type MouseEvent, type TouchEvent, useRef, type WheelEvent } from 'react';
import { swallowNextClick } from '#/core/platform/gestures/swallowNextClick.web';

/** How far a finger or the mouse must travel upwards to count as a swipe. */
const SWIPE_DISTANCE = 24;
/** A wheel or a trackpad that has rested this long begins another attempt. */
const WHEEL_REST_MS = 200;
const KEYS_THAT_SCROLL_ON = ['ArrowDown', 'PageDown', 'End', ' '];

const isAtEnd = ({ scrollHeight, scrollTop, clientHeight }: Element) =>
  scrollHeight - scrollTop - clientHeight < 2;

/**
 * The list props that load more rows. A browser reports no flings, so every end of the list counts. But the list
 * reports each end only once. So if a page has failed, or the list is too short to scroll, every attempt to scroll on
 * asks once more.
 */
export function useMomentumGate(loadMore: () => unknown) {
  const attempt = useRef({ hasAsked: false, from: 0, lastTurn: 0 });

  function ask() {
    attempt.current.hasAsked = true;
    loadMore();
  }

  function begin(from = 0) {
    attempt.current.hasAsked = false;
    attempt.current.from = from;
  }

  function scrollOn(list: Element) {
    if (!attempt.current.hasAsked && isAtEnd(list)) ask();
  }

  function dragTo(y: number, list: Element) {
    if (attempt.current.from - y >= SWIPE_DISTANCE) scrollOn(list);
  }

  return {
    onEndReached: ask,

    onWheel({ currentTarget, deltaY, timeStamp }: WheelEvent) {
      if (timeStamp - attempt.current.lastTurn > WHEEL_REST_MS) begin();
      attempt.current.lastTurn = timeStamp;
      if (deltaY > 0) scrollOn(currentTarget);
    },

    onKeyDown({ key, repeat, target, currentTarget, defaultPrevented }: KeyboardEvent) {
      if (repeat || defaultPrevented || !KEYS_THAT_SCROLL_ON.includes(key)) return;
      if (target instanceof Element && target.matches('input, textarea')) return;
      begin();
      scrollOn(currentTarget);
    },

    onTouchStart: ({ touches }: TouchEvent) => begin(touches[0]?.clientY),
    onTouchMove({ touches, currentTarget }: TouchEvent) {
      if (touches[0]) dragTo(touches[0].clientY, currentTarget);
    },

    onMouseDown: ({ clientY }: MouseEvent) => begin(clientY),
    onMouseMove({ buttons, clientY, currentTarget }: MouseEvent) {
      if (buttons === 1) dragTo(clientY, currentTarget);
    },
    onMouseUp({ clientY }: MouseEvent) {
      if (attempt.current.from - clientY >= SWIPE_DISTANCE) swallowNextClick();
    },
  };
}
