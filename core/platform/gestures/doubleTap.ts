import type { GestureResponderEvent } from 'react-native';
import { hasPassed } from '#/core/dates/spans';

/** Within this time after a tap, another one can be its second half. */
export const DOUBLE_TAP_MS = 400;
const WITHIN_POINTS = 30;

/** What a press event contains. In a browser it is a click, which has more fields. */
interface Tap {
  pageX?: number;
  pageY?: number;
  pointerType?: string;
  /** How many times in a row the mouse has clicked here; 0 for a key press. */
  detail?: number;
}

let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };
let isSecondHalf = false;

/** `Touchable` calls this before it acts on a press. */
export function recordTap(event?: GestureResponderEvent) {
  const { pageX: x, pageY: y, pointerType, detail }: Tap = event?.nativeEvent ?? {};
  isSecondHalf = false;
  if (x === undefined || y === undefined || detail === 0) return;
  const isSamePlace =
    pointerType === 'mouse' ? Number(detail) > 1 : Math.hypot(x - last.x, y - last.y) < WITHIN_POINTS;
  isSecondHalf = isSamePlace && !hasPassed(DOUBLE_TAP_MS, last.at);
  // A dropped tap does not extend the wait, or a user who keeps tapping would never get further.
  if (!isSecondHalf) last = { x, y, at: Date.now() };
}

/**
 * For a press that puts something else in the same place. Ignores the second half of a double tap. It would choose
 * among the next options, or delete the row that has moved up.
 */
export const onFirstTap =
  <Args extends unknown[]>(onPress: (...args: Args) => unknown) =>
  (...args: Args) =>
    isSecondHalf ? undefined : onPress(...args);
