import { act, renderHook } from '@testing-library/react-native';
import { appEvents } from '#/core/events/appEvents';
import { keepTrying } from '#/core/hooks/keepTrying';
import type { Poll } from '#/core/hooks/startPoll';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useLatest } from '#/core/hooks/useLatest';
import { usePoll } from '#/core/hooks/usePoll';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { useTimeout } from '#/core/hooks/useTimeout';
import { passTime } from '#/testing/time';

beforeEach(() => void jest.useFakeTimers());

const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));

test('a submit lock drops a second press of the same frame, and opens after a failure', async () => {
  let fail = (_: Error) => {};
  const pay = jest.fn(
    (_isStillThere: IsStillThere, _order: string) =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  const { result } = renderHook(() => useSubmitLock(pay));
  const idle = result.current;
  let first = Promise.resolve();
  act(() => {
    first = result.current('A');
    result.current('B');
  });
  expect([idle.busy, result.current.busy]).toEqual([false, true]);

  await act(async () => {
    fail(new Error('lost'));
    await expect(first).rejects.toThrow('lost');
  });
  expect(result.current.busy).toBe(false);
  act(() => void result.current('C'));
  expect(pay.mock.calls.map(([, order]) => order)).toEqual(['A', 'C']);
});

test('a throttle outlives a redraw, and dropped presses do not extend it', () => {
  const pressed: string[] = [];
  const { result, rerender } = renderHook(
    (name: string) => useThrottledPress(() => pressed.push(name), 1000),
    { initialProps: 'old' },
  );
  result.current();
  rerender('new');
  pass(999);
  result.current();
  pass(1);
  result.current();
  expect(pressed).toEqual(['old', 'new']);
});

test('controls that share a throttled callback do not wait for each other', () => {
  const opened: number[] = [];
  const { result } = renderHook(() =>
    useThrottledPress(
      (level: number) => opened.push(level),
      1000,
      (level) => level,
    ),
  );
  for (const level of [1, 2, 1]) result.current(level);
  expect(opened).toEqual([1, 2]);
});

test('only the latest work is current, and none after a cancel or the unmount', () => {
  const { result, unmount } = renderHook(useLatest);
  const [first, second] = [result.current.begin(), result.current.begin()];
  expect([first(), second()]).toEqual([false, true]);
  result.current.cancel();
  expect(second()).toBe(false);
  unmount();
  expect(result.current.begin()()).toBe(false);
});

test('a countdown follows the clock and ends once; a stopped one does not end', () => {
  const onEnd = jest.fn();
  const { result } = renderHook(() => useCountdown(onEnd));
  act(() => result.current.start(60));
  pass(1000);
  expect(result.current.seconds).toBe(59);

  // Timers stand still in the background.
  jest.setSystemTime(Date.now() + 50_000);
  pass(1000);
  expect(result.current.seconds).toBe(8);
  // The phone corrects its clock.
  jest.setSystemTime(Date.now() - 3_600_000);
  pass(1000);
  expect(result.current.seconds).toBe(7);
  pass(20_000);
  expect(result.current.running).toBe(false);

  act(() => result.current.start(5));
  act(result.current.stop);
  pass(10_000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a new poll ends the old one, and the limit is final', () => {
  const { result } = renderHook(usePoll);
  const oldTick = jest.fn<void, [Poll]>();
  const [onTick, onLimit] = [jest.fn(), jest.fn()];
  result.current.start({ intervalMs: 1000, immediate: true, onTick: oldTick, limitMs: 500, onLimit });
  result.current.start({ intervalMs: 1000, onTick, limitMs: 3000, onLimit });
  expect(oldTick.mock.calls[0]?.[0].isActive()).toBe(false);
  pass(10_000);
  expect([oldTick, onTick, onLimit].map((spy) => spy.mock.calls.length)).toEqual([1, 2, 1]);
});

test('failed retries become rare until the user asks again, and go on after an error', async () => {
  const attempt = jest.fn(() => Promise.reject(new Error('lost')));
  const stop = keepTrying(attempt);
  const triesWithin = async (ms: number) => {
    attempt.mockClear();
    await passTime(ms);
    return attempt.mock.calls.length;
  };
  expect([await triesWithin(60_000), await triesWithin(240_000)]).toEqual([6, 4]);
  appEvents.emit('RetryPressed');
  expect(await triesWithin(30_000)).toBe(3);
  stop();
  expect(await triesWithin(60_000)).toBe(0);
});

test('no timer outlives its component, not even one that a late answer starts', () => {
  const fired = jest.fn();
  const { result, unmount } = renderHook(() => ({
    poll: usePoll(),
    timeout: useTimeout(),
    countdown: useCountdown(fired),
  }));
  const startAll = () => {
    result.current.poll.start({ intervalMs: 1000, onTick: fired });
    result.current.timeout.start(fired, 1000);
    result.current.countdown.start(1);
  };
  act(startAll);
  unmount();
  pass(5000);
  act(startAll);
  pass(5000);
  expect(fired).not.toHaveBeenCalled();
});
