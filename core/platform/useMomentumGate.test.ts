import { renderHook } from '@testing-library/react-native';
import { useMomentumGate } from '#/core/platform/useMomentumGate';

test.each([
  ['end end', 0],
  ['fling fling', 0],
  ['fling end end', 1],
  ['end fling', 1],
  ['fling end fling end', 2],
])('"%s" asks for %p further pages', (signals, pages) => {
  const loadMore = jest.fn();
  const { result } = renderHook(() => useMomentumGate(loadMore));
  for (const signal of signals.split(' ')) {
    result.current[signal === 'end' ? 'onEndReached' : 'onMomentumScrollBegin']();
  }
  expect(loadMore).toHaveBeenCalledTimes(pages);
});
