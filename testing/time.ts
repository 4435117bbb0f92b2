import { act } from '@testing-library/react-native';
import { stepsOfThisTest } from '#/testing/jest/overrun';

/** Lets every answer that is on its way arrive and be drawn. Use it before asserting that nothing happened. */
export const settle = () => act(() => new Promise<void>((resolve) => setImmediate(resolve)));

const SLICE_MS = 250;

/** Moves the clock of `jest.useFakeTimers()` on, in slices, so that what a timer causes can set the next. */
export async function passTime(milliseconds: number) {
  const step = stepsOfThisTest();
  const slice = Math.max(SLICE_MS, Math.ceil(milliseconds / 400));
  await step(settle);
  for (let left = milliseconds; left > 0; left -= slice) {
    await step(() => act(() => jest.advanceTimersByTimeAsync(Math.min(slice, left))));
  }
  await step(settle);
}
