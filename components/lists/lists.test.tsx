/*
 * Tests lists through the states that a user meets: loading, failure, retry, a further page, the
 * end and an empty answer. The `load` functions give prepared answers, with `NO_ANSWER` as the
 * failed one, and the real `usePagedList` turns them into what the list or its footer draws. The
 * last test checks the delay of an empty view on fake timers.
 */
import { act, fireEvent, renderHook, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Page, PageAnswer } from '#/core/hooks/pages';
import { usePagedList } from '#/core/hooks/usePagedList';
import { NO_ANSWER } from '#/core/request/outcome';
import { render } from '#/testing/render';
import { passTime } from '#/testing/time';
import { CommonEmptyView } from './CommonEmptyView';
import { CommonListViewFooter } from './CommonListViewFooter';
import { PagedList } from './PagedList';

function List({ load }: { load: () => PageAnswer<Page<string>> }) {
  const list = usePagedList({ load });
  return <PagedList list={list} emptyTitle="暂无订单" renderItem={({ item }) => <Text>{item}</Text>} />;
}

test('a paged list goes from loading through a failure and its retry to its end', async () => {
  // The first call fails and later calls succeed, so the row can appear only if the button really
  // loads again.
  const load = jest
    .fn()
    .mockResolvedValueOnce(NO_ANSWER)
    .mockResolvedValue({ rows: ['订单 1'], ended: true });
  render(<List load={load} />);
  expect(screen.getByLabelText('加载中')).toBeOnTheScreen();

  fireEvent.press(await screen.findByRole('button', { name: '重新加载' }));
  expect(await screen.findByText('订单 1')).toBeOnTheScreen();
  expect(screen.getByText('没有更多了')).toBeOnTheScreen();
});

test('a further page that has failed says so, and a press asks for it again', async () => {
  const load = jest
    .fn()
    .mockResolvedValueOnce({ rows: ['订单 1'], ended: false })
    .mockResolvedValueOnce(NO_ANSWER)
    .mockResolvedValue({ rows: ['订单 2'], ended: true });
  // The hook runs without a list, so no end-of-list signal can use up a prepared answer. The test
  // itself asks for the second page, which fails.
  const { result } = renderHook(() => usePagedList({ load }));
  await waitFor(() => expect(result.current.rows).toHaveLength(1));
  await act(() => result.current.loadMore());
  render(<CommonListViewFooter state={result.current.footer} onRetry={result.current.loadMore} />);
  await userEvent.press(screen.getByRole('button', { name: '加载失败，点击重试' }));
  expect(result.current.rows).toEqual(['订单 1', '订单 2']);
});

test('an empty list says so, without an end text', async () => {
  render(<List load={async () => ({ rows: [], ended: true })} />);
  expect(await screen.findByText('暂无订单')).toBeOnTheScreen();
  // The wait above matters: while the list is still loading, a missing end text would prove
  // nothing.
  expect(screen.queryByText('没有更多了')).toBeNull();
});

test('redrawing does not move the reveal of an empty view', async () => {
  jest.useFakeTimers();
  render(<CommonEmptyView times={3000} />);
  // Redraws 100 ms before the reveal is due. If a redraw started the wait again, the text would
  // come at 5900 ms instead of 3000, and the last check would fail.
  await passTime(2900);
  screen.rerender(<CommonEmptyView times={3000} title="" />);
  expect(screen.queryByText('什么都没找到呢～')).toBeNull();
  await passTime(100);
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
});
