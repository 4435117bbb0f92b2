import type { GestureResponderEvent } from 'react-native';
import { hasPassed } from '#/core/dates/spans';

/** Within this time after a tap, another one can be its second half. */
export const DOUBLE_TAP_MS = 400;
const WITHIN_POINTS = 30;

/** What a press tells of itself. In a browser it comes from a click, which knows more. */
interface Tap {
  pageX?: number;
  pageY?: number;
  pointerType?: string;
  /** The mouse's clicks in a row here, and 0 for a press by key. */
  detail?: number;
}

let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };
let isSecondHalf = false;

/** `Touchable` hands each press over before it acts on it. */
export function noteTap(event?: GestureResponderEvent) {
  const { pageX: x, pageY: y, pointerType, detail }: Tap = event?.nativeEvent ?? {};
  isSecondHalf = false;
  if (x === undefined || y === undefined || detail === 0) return;
  const isSamePlace =
    pointerType === 'mouse' ? Number(detail) > 1 : Math.hypot(x - last.x, y - last.y) < WITHIN_POINTS;
  isSecondHalf = isSamePlace && !hasPassed(DOUBLE_TAP_MS, last.at);
  // A dropped tap does not extend the wait, or whoever goes on tapping would never get further.
  if (!isSecondHalf) last = { x, y, at: Date.now() };
}

/**
 * For what brings something else to the same place: the second half of a double tap must not choose among further options,
 * nor delete the row that has moved up.
 */
export const onFirstTap =
  <Args extends unknown[]>(onPress: (...args: Args) => unknown) =>
  (...args: Args) =>
    isSecondHalf ? undefined : onPress(...args);
