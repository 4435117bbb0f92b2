import { act, renderHook } from '@testing-library/react-native';
import { appEvents } from '#/core/events/appEvents';
import { FooterState } from '#/core/hooks/pager';
import { keeping, type Page, type PageContext } from '#/core/hooks/pages';
import { useLoad } from '#/core/hooks/useLoad';
import { useCursorList, usePagedList } from '#/core/hooks/usePagedList';
import { useOnFront } from '#/core/navigation/useOnFront';
import { createRefusal, type Failure, type Outcome } from '#/core/request/outcome';
import { leaveAndReturn } from '#/testing/phone';
import { passTime, settle } from '#/testing/time';

const FAILURE: Failure = { ok: false, kind: 'transport' };

/** A service whose answers the test gives, in any order. */
function slowService<Answer>() {
  const asked: string[] = [];
  const waiting: ((answer: Answer) => void)[] = [];
  return {
    asked,
    ask(question: string) {
      asked.push(question);
      return new Promise<Answer>((resolve) => waiting.push(resolve));
    },
    answer: (index: number, answer: Answer) => act(async () => waiting[index]?.(answer)),
  };
}

const start = (action: () => unknown) => act(() => void action());
const announceLogin = () => act(async () => appEvents.emit('UserLoginSuccessNoti'));

describe('a paged list', () => {
  const page = (rows: string, ended = false) => ({ rows: [...rows], ended });

  function setUp(initialProps = { tab: 'a', enabled: true }) {
    const service = slowService<Page<string> | Failure>();
    const hook = renderHook(
      ({ tab, enabled }: typeof initialProps) =>
        usePagedList({
          key: { tab },
          enabled,
          keyOf: (row: string) => row,
          load: (index) => service.ask(`${tab}${index}`),
        }),
      { initialProps },
    );
    return { ...service, ...hook, list: () => hook.result.current };
  }

  test('has one page in flight, repeats a failed one, shows no row twice and stops at the end', async () => {
    const { list, asked, answer } = setUp();
    start(list().loadMore);
    await answer(0, page('AB'));
    start(list().loadMore);
    start(list().loadMore);
    expect(list().footer).toBe(FooterState.Loading);

    await answer(1, FAILURE);
    expect(list()).toMatchObject({ rows: ['A', 'B'], status: 'ready', footer: FooterState.Failed });

    start(list().loadMore);
    await answer(2, page('BC', true));
    start(list().loadMore);
    expect(list()).toMatchObject({ rows: ['A', 'B', 'C'], footer: FooterState.End });
    expect(asked).toEqual(['a1', 'a2', 'a2']);
  });

  test('an empty later page leaves paging open, and the very same rows', async () => {
    const { list, answer } = setUp();
    await answer(0, page('AB'));
    const { rows } = list();
    start(list().loadMore);
    await answer(1, page(''));
    expect(list().rows).toBe(rows);
    expect(list().footer).toBe(FooterState.Idle);
  });

  test('a refresh keeps the rows meanwhile and overtakes the page in flight', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, page('AB'));
    start(list().loadMore);
    start(list().refresh);
    await answer(1, page('CD', true));
    expect(list()).toMatchObject({ rows: ['A', 'B'], refreshing: true, footer: FooterState.Idle });

    await answer(2, page('XY'));
    expect(list()).toMatchObject({ rows: ['X', 'Y'], refreshing: false });
    start(list().loadMore);
    expect(asked).toEqual(['a1', 'a2', 'a1', 'a2']);
  });

  test('reloads all its shown rows at once, also when scrolled after a failure', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, page('AB'));
    start(list().loadMore);
    await answer(1, page('CD'));
    start(list().reload);
    await answer(2, page('XA'));
    expect(list().rows).toEqual([...'ABCD']);
    await answer(3, page('BC'));
    expect(list()).toMatchObject({ rows: [...'XABC'], isExtended: true });
    start(list().reload);
    await answer(4, FAILURE);
    start(list().loadMore);
    await answer(5, page('AB'));
    await answer(6, page('CD'));
    expect(list().rows).toEqual([...'ABCD']);
    start(list().loadMore);
    expect(asked).toEqual(['a1', 'a2', 'a1', 'a2', 'a1', 'a1', 'a2', 'a3']);
  });

  test('reloads a few pages at most, and only the first one when it is started again', async () => {
    const load = jest.fn(async (index: number) => ({ rows: [index], ended: false }));
    const onAnew = jest.fn();
    const { result } = renderHook(() => usePagedList({ load, onAnew }));
    for (let page = 2; page <= 30; page++) await act(() => result.current.loadMore());
    load.mockClear();
    await act(() => result.current.reload());
    expect(load).toHaveBeenCalledTimes(10);
    await act(() => result.current.loadMore());
    expect(result.current).toMatchObject({ rows: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11], isExtended: true });

    expect(onAnew).toHaveBeenCalledTimes(1);
    await act(() => result.current.refresh());
    expect(result.current).toMatchObject({ rows: [1], isExtended: false });
    expect(onAnew).toHaveBeenCalledTimes(2);
  });

  test('is loaded again from its top while the rows of another query are still shown', async () => {
    const load = jest.fn(async (index: number, { query }: { query: string }) => ({
      rows: [`${query}${index}`],
      ended: false,
    }));
    const { result } = renderHook(() => usePagedList<string, string>({ query: 'a', load }));
    for (let page = 2; page <= 5; page++) await act(() => result.current.loadMore());
    await act(async () => {
      void result.current.refresh('b');
      await result.current.reload();
    });
    expect(result.current).toMatchObject({ rows: ['b1'], isExtended: false });
  });

  test('finishes a load before it reloads for a change, however many changes there are', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, page('AB'));
    start(() => list().applyUpdate((rows) => [...rows].reverse()));
    expect([list().rows, asked]).toEqual([['B', 'A'], ['a1']]);

    start(list().loadMore);
    for (const _ of 'many') start(list().reload);
    start(() => list().applyUpdate(() => []));
    await answer(1, page('CD'));
    expect(list().rows).toEqual(['C', 'D']);
    await answer(2, page('XABC'));
    expect(list().rows).toEqual([...'XABC']);
    start(list().reload);
    start(list().reload);
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 20_000);
    start(list().reload);
    now.mockRestore();
    await answer(4, page('Y', true));
    await answer(3, page('from a line that was lost'));
    expect(list().rows).toEqual(['Y']);
    expect(asked).toEqual(['a1', 'a2', 'a1', 'a1', 'a1']);
  });

  test('does not show again what has been deleted since a load began', async () => {
    const { list, answer } = setUp();
    await answer(0, page('ABC'));
    start(() => list().drop((row) => row === 'A'));
    start(() => list().drop((row) => row === 'B'));
    await answer(1, page('BCD'));
    expect(list().rows).toEqual(['C']);
    await answer(2, page('CDE'));
    expect(list().rows).toEqual(['C', 'D', 'E']);

    start(() => list().drop(() => true));
    expect(list().status).toBe('loading');
    await answer(3, page('F', true));
    start(() => list().drop(() => true));
    expect(list()).toMatchObject({ rows: [], status: 'ready' });
  });

  test('a swipe waits for rows that are being reloaded, and shows if they fail to load', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, page('AB'));
    start(list().reload);
    start(list().loadMore);
    expect(list().footer).toBe(FooterState.Loading);
    await answer(1, page('AB'));
    await answer(2, page('CD'));
    expect(list().rows).toEqual([...'ABCD']);

    start(list().reload);
    start(list().loadMore);
    await answer(3, FAILURE);
    expect(list()).toMatchObject({ rows: [...'ABCD'], footer: FooterState.Failed });
    expect(asked).toEqual(['a1', 'a1', 'a2', 'a1']);
  });

  test('a list without an answer is retried in silence, until the user does something', async () => {
    jest.useFakeTimers();
    const load = jest.fn(
      async (_: number, { query, options }: PageContext<string, string>): Promise<Page<string> | Failure> =>
        query === 'dead' ? FAILURE : { rows: [`${query} ${options.isSilent}`], ended: false },
    );
    const { result } = renderHook(() => usePagedList<string, string>({ query: 'a', load }));
    const list = () => result.current;
    const loads = () => load.mock.calls.splice(0).map(([index, { options }]) => [index, options.isSilent]);
    await settle();
    await act(() => list().refresh('dead'));
    expect(list()).toMatchObject({ rows: [], status: 'failed' });
    expect(loads()).toEqual([
      [1, false],
      [1, false],
    ]);

    await passTime(20_500);
    expect(loads()).toEqual([
      [1, true],
      [1, true],
    ]);
    expect(list().status).toBe('failed');

    load.mockReturnValueOnce(new Promise(() => {}));
    await passTime(10_000);
    start(list().reload);
    expect([list().status, loads().at(-1)]).toEqual(['loading', [1, false]]);
    await settle();
    await act(() => list().refresh('b'));
    expect(list().rows).toEqual(['b false']);
    await passTime(30_000);
    expect(loads()).toEqual([[1, false]]);
  });

  test('shows rows with missing details, and loads them again at the next chance', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, { ...page('AB'), additions: [FAILURE] });
    expect(list()).toMatchObject({ rows: ['A', 'B'], status: 'ready' });
    start(list().loadMore);
    await answer(1, page('C'));
    await announceLogin();
    await answer(2, page('ABC'));
    await announceLogin();
    expect(asked).toEqual(['a1', 'a2', 'a1']);
  });

  test.each([
    ['what got no answer', FAILURE, ['a1', 'a1', 'a1']],
    ['no refusal', createRefusal('繁忙'), ['a1']],
  ])(
    'asks by itself for %s that adds to its rows, and only while it has one page',
    async (_, lost, tries) => {
      jest.useFakeTimers();
      const { list, asked, answer } = setUp();
      await answer(0, { ...page('AB'), additions: [lost] });
      await passTime(10_000);
      await answer(1, { ...page('AB'), additions: [lost] });
      await passTime(10_000);
      await answer(2, { ...page('AB'), additions: [lost] });
      expect(asked).toEqual(tries);
      start(list().loadMore);
      await answer(tries.length, page('C'));
      await passTime(30_000);
      expect(asked).toEqual([...tries, 'a2']);
    },
  );

  test('reloaded rows whose details are missing keep the earlier details, and nothing else', async () => {
    interface Row {
      id: number;
      state?: string;
      name?: string;
    }
    const { ask, answer } = slowService<Page<Row>>();
    const { result } = renderHook(() =>
      usePagedList<Row>({ keyOf: ({ id }) => id, recall: keeping('name'), load: () => ask('') }),
    );
    await answer(0, { rows: [{ id: 1, state: '待付款', name: '苍穹剑歌' }], ended: true });
    start(result.current.reload);
    await answer(1, { rows: [{ id: 1 }, { id: 2 }], ended: true, additions: [FAILURE] });
    expect(result.current.rows).toEqual([{ id: 1, name: '苍穹剑歌' }, { id: 2 }]);
  });

  test('after a failed refresh the next load is that refresh, and an empty first page empties the list', async () => {
    const { list, asked, answer } = setUp();
    await answer(0, page('AB'));
    start(list().refresh);
    await answer(1, FAILURE);
    expect(list()).toMatchObject({ rows: ['A', 'B'], refreshing: false, status: 'ready' });

    start(list().loadMore);
    await answer(2, page('', true));
    expect(asked).toEqual(['a1', 'a1', 'a1']);
    expect(list()).toMatchObject({ rows: [], status: 'ready', footer: FooterState.Idle });
  });

  test('starts over for a new key or a login that it lacked, and never mixes in the old key’s rows', async () => {
    const { list, asked, answer, rerender } = setUp();
    await answer(0, page('AB'));
    rerender({ tab: 'a', enabled: true });
    start(list().loadMore);
    rerender({ tab: 'b', enabled: true });
    await answer(1, page('CD'));
    expect(list()).toMatchObject({ rows: [], status: 'loading' });

    await answer(2, FAILURE);
    expect(list().status).toBe('failed');
    await announceLogin();
    await answer(3, page('X'));
    expect(list().rows).toEqual(['X']);
    await announceLogin();
    expect(asked).toEqual(['a1', 'a2', 'b1', 'b1']);
  });

  test('asks every page with the query in force, and never leaves one query’s rows under another', async () => {
    const service = slowService<Page<string> | Failure>();
    const { result } = renderHook(() =>
      usePagedList<string, string>({
        query: 'a',
        load: (index, { query }) => service.ask(`${query}${index}`),
      }),
    );
    const list = () => result.current;
    await service.answer(0, page('AB'));
    start(() => list().refresh('b'));
    start(() => list().refresh('c'));
    await service.answer(1, page('late'));
    expect(list()).toMatchObject({ query: 'c', rows: ['A', 'B'], refreshing: true });

    await service.answer(2, page('C'));
    start(list().loadMore);
    await service.answer(3, FAILURE);
    start(() => list().reload());
    await service.answer(4, FAILURE);
    expect(list()).toMatchObject({ rows: ['C'], status: 'ready' });

    start(() => list().refresh('d'));
    await service.answer(5, FAILURE);
    expect(list()).toMatchObject({ query: 'd', rows: [], status: 'failed', refreshing: false });
    start(() => list().reload());
    await service.answer(6, page('D'));
    expect(list().rows).toEqual(['D']);

    start(() => list().refresh('e'));
    expect(list()).toMatchObject({ rows: ['D'], refreshing: true });
    await service.answer(7, page('', true));
    expect(list()).toMatchObject({ status: 'ready', refreshing: false });
    start(() => list().refresh('f'));
    expect(list()).toMatchObject({ rows: [], status: 'loading', refreshing: false });
    expect(service.asked).toEqual(['a1', 'b1', 'c1', 'c2', 'c1', 'd1', 'd1', 'e1', 'f1']);
  });

  test('waits until it is enabled, and keeps an edit made while a page is on its way', async () => {
    const { list, asked, answer, rerender } = setUp({ tab: 'a', enabled: false });
    expect(asked).toEqual([]);
    rerender({ tab: 'a', enabled: true });
    await answer(0, page('AB'));
    start(list().loadMore);
    start(() => list().setRows((rows) => rows.filter((row) => row !== 'A')));
    await answer(1, page('C'));
    expect(list().rows).toEqual(['B', 'C']);
  });

  test('follows a cursor of its own, and tells a page when the screen has gone', async () => {
    const service = slowService<Page<string> & { next: { year: number } }>();
    let isWanted = () => true;
    const { result, unmount } = renderHook(() =>
      useCursorList({
        first: { year: 2025 },
        load({ year }, { isCurrent }) {
          isWanted = isCurrent;
          return service.ask(String(year));
        },
      }),
    );
    await service.answer(0, { ...page('A'), next: { year: 2023 } });
    start(result.current.loadMore);
    expect([service.asked, isWanted()]).toEqual([['2025', '2023'], true]);
    unmount();
    expect(isWanted()).toBe(false);
  });
});

describe('a load', () => {
  function setUp() {
    const service = slowService<Outcome<string>>();
    const drawn: string[] = [];
    const hook = renderHook(
      (id: string) => {
        const load = useLoad(() => service.ask(id), { key: id });
        if (load.data) drawn.push(`${id}:${load.data}`);
        return load;
      },
      { initialProps: 'a' },
    );
    return { ...service, ...hook, drawn, load: () => hook.result.current };
  }

  test('never draws one key’s data under another', async () => {
    const { load, answer, rerender, drawn } = setUp();
    await answer(0, { ok: true, data: 'A' });
    start(load().reload);
    rerender('b');
    await answer(2, { ok: true, data: 'B' });
    await answer(1, { ok: true, data: 'late A' });
    expect([...new Set(drawn)]).toEqual(['a:A', 'b:B']);
  });

  test('gives way to the user while it retries by itself, so that nothing is replaced while they read', async () => {
    jest.useFakeTimers();
    const { load, answer, drawn } = setUp();
    await answer(0, FAILURE);
    await passTime(10_000);
    start(load().reload);
    await answer(1, { ok: true, data: 'A' });
    await answer(2, { ok: true, data: 'the same A' });
    expect([...new Set(drawn)]).toEqual(['a:the same A']);
  });

  test('fails only while it has nothing to show, and is tried again after a login', async () => {
    const { load, asked, answer } = setUp();
    await answer(0, FAILURE);
    expect(load()).toMatchObject({ status: 'failed', failure: FAILURE });

    await announceLogin();
    expect(load().status).toBe('loading');
    await answer(1, { ok: true, data: 'A' });
    await announceLogin();
    expect(asked).toHaveLength(2);
    start(() => load().setData((data) => `${data}!`));
    start(load().refresh);
    expect(load().refreshing).toBe(true);
    await answer(2, FAILURE);
    expect(load()).toMatchObject({ status: 'ready', data: 'A!', refreshing: false });
  });

  test('shows what comes first, and then only what was asked for last', async () => {
    const { load, asked, answer } = setUp();
    const answers: unknown[] = [];
    const reload = () => start(async () => answers.push(await load().reload()));
    reload();
    await answer(0, { ok: true, data: 'A' });
    expect(load().data).toBe('A');
    reload();
    await answer(1, { ok: true, data: 'A from before the action' });
    expect(load().data).toBe('A');
    await answer(2, { ok: true, data: 'newer A' });
    expect([load().data, asked.length]).toEqual(['newer A', 3]);
    expect(answers).toEqual([undefined, { ok: true, data: 'newer A' }]);
  });

  test('returns a failure only if that does not show', async () => {
    const { load, answer } = setUp();
    const answers: unknown[] = [];
    const reload = () => start(async () => answers.push(await load().reload()));
    reload();
    await answer(0, FAILURE);
    expect(load().status).toBe('loading');
    await answer(1, FAILURE);
    expect(load().status).toBe('failed');
    reload();
    await answer(2, { ok: true, data: 'A' });
    reload();
    await answer(3, FAILURE);
    expect(answers).toEqual([undefined, { ok: true, data: 'A' }, FAILURE]);
  });

  test('returns a failure, too, if an earlier load has arrived meanwhile', async () => {
    const { load, answer } = setUp();
    const answers: unknown[] = [];
    start(async () => answers.push(await load().reload()));
    await answer(0, { ok: true, data: 'A from before the action' });
    await answer(1, FAILURE);
    expect(load().status).toBe('ready');
    expect(answers).toEqual([FAILURE]);
  });

  test('is repeated when an action changes what is shown while an older answer is on its way', async () => {
    const { load, asked, answer } = setUp();
    await answer(0, { ok: true, data: 'A' });
    start(load().reload);
    start(() => load().setData(() => 'changed A'));
    await answer(1, { ok: true, data: 'A' });
    expect(load().data).toBe('changed A');
    await answer(2, { ok: true, data: 'newer A' });
    expect([load().data, asked.length]).toEqual(['newer A', 3]);
  });

  test('shows as failed when it throws, and is not repeated by itself', async () => {
    jest.useFakeTimers();
    const load = jest.fn(() => Promise.reject(new Error('no such field')));
    const { result } = renderHook(() => useLoad(load));
    await passTime(30_000);
    expect([result.current.status, load.mock.calls.length]).toEqual(['failed', 1]);
  });

  test('is tried again on a way back, once, also where the screen does so itself', async () => {
    const { ask, answer, asked } = slowService<Outcome<string>>();
    renderHook(() => {
      const own = useLoad(() => ask('own'));
      useLoad(() => ask('other'));
      useOnFront(own.reload);
    });
    for (const index of [0, 1]) await answer(index, FAILURE);
    await leaveAndReturn();
    expect(asked).toEqual(['own', 'other', 'own', 'other']);
  });
});
