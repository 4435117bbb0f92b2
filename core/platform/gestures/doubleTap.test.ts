/*
 * Plays three presses, 300 ms apart on a fake clock, and checks at which times the wrapped
 * callback ran.
 */
import type { GestureResponderEvent } from 'react-native';
import { passTime } from '#/testing/time';
import { onFirstTap, recordTap } from './doubleTap';

const FINGER = { pageX: 100, pageY: 100 };
const MOUSE = { ...FINGER, pointerType: 'mouse' };

// A second tap at 300 ms is within the 400 ms and is dropped. The third counts, since the wait
// still runs from 0. In 'two places', 44 points exceed the limit of 30.
test.each([
  ['a finger that goes on tapping', [FINGER, FINGER, FINGER], [0, 600]],
  ['a mouse that goes on clicking', [1, 2, 3].map((detail) => ({ ...MOUSE, detail })), [0, 600]],
  ['single clicks', [1, 1, 1].map((detail) => ({ ...MOUSE, detail })), [0, 300, 600]],
  ['two places', [FINGER, { pageX: 100, pageY: 144 }, FINGER], [0, 300, 600]],
  ['keys', [{ ...FINGER, detail: 0 }, { ...FINGER, detail: 0 }, {}], [0, 300, 600]],
])('%s, at every 300 ms', async (_, presses, taken) => {
  jest.useFakeTimers();
  const start = Date.now();
  const times: number[] = [];
  const choose = onFirstTap(() => times.push(Date.now() - start));
  for (const nativeEvent of presses) {
    // Must come before `choose`, which reads what this call decided.
    recordTap({ nativeEvent } as GestureResponderEvent);
    choose();
    await passTime(300);
  }
  expect(times).toEqual(taken);
});
