import { useEffect, useRef, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, isUnheard, type Outcome } from '#/core/request/outcome';

/** "failed" only while there is nothing to show: a failed reload keeps the data. */
export type LoadStatus = 'loading' | 'failed' | 'ready';

/** The status of what needs several loads. */
export function jointStatus(loads: { status: LoadStatus }[]): LoadStatus {
  if (loads.some(({ status }) => status === 'failed')) return 'failed';
  return loads.every(({ status }) => status === 'ready') ? 'ready' : 'loading';
}

export interface LoadOptions {
  /** What is being loaded, as plain data. When it changes, what was loaded goes and loading starts over. */
  key?: unknown;
  /** Nothing is asked while this is false, and the status is "loading". */
  enabled?: boolean;
}

export type Load<Data> = (options: CallOptions, isCurrent: () => boolean) => Promise<Outcome<Data>>;

interface Loaded<Data> {
  subject: string;
  status: LoadStatus;
  data?: Data;
  /** Of the latest load. */
  failure?: Failure;
  refreshing: boolean;
}

/** One text for a key's content, so that a key may be written inline. */
export const subjectOf = ({ key, enabled = true }: LoadOptions) => JSON.stringify([key, enabled]);

const nothingYet = <Data>(subject: string): Loaded<Data> => ({
  subject,
  status: 'loading',
  refreshing: false,
});

/**
 * Loads on mount and whenever `key` changes. What comes first is shown; from then on only the latest load takes effect, since
 * an earlier one may not know of a deed. One that failed is tried again at the next chance (`useNextChance`).
 *
 * Each of its calls takes the `options`: what loads behind something that is on show, or by itself, disturbs nobody.
 *
 *     const detail = useLoad((options) => call(shopDetailApi.get, { ShopNumber }, options), { key: ShopNumber });
 */
export function useLoad<Data>(load: Load<Data>, setup: LoadOptions = {}) {
  const subject = subjectOf(setup);
  const latest = useLatest();
  const [state, setState] = useState(() => nothingYet<Data>(subject));
  const shown = state.subject === subject ? state : nothingYet<Data>(subject);
  if (shown !== state) setState(shown);
  /** Known at once, also to whatever else begins a load in the same moment. */
  const isAsking = useRef(false);
  /** What nothing has been found of yet. */
  const awaited = useRef<string>(undefined);

  const run = useStableCallback(async (asked: string, refreshing: boolean, options?: CallOptions) => {
    if (setup.enabled === false) return undefined;
    const isLatest = latest.begin();
    const isCurrent = () => isLatest() || awaited.current === asked;
    const isSilent = options?.isSilent ?? (!refreshing && shown.status === 'ready');
    isAsking.current = true;
    // What loads by itself leaves all as it is until there is more to see, also a failure that is being read.
    if (!isSilent)
      setState((now) => ({ ...now, refreshing, status: now.status === 'ready' ? 'ready' : 'loading' }));
    const outcome = await load({ isSilent }, isCurrent);
    if (isLatest()) isAsking.current = false;
    // What loads by itself gives way to a press: the later answer would replace what has been filled in by then.
    else if (!isCurrent() || !outcome.ok || options?.isSilent) return undefined;
    if (outcome.ok) awaited.current = undefined;
    setState((now) => {
      if (now.subject !== asked) return now;
      if (outcome.ok) return { subject: asked, status: 'ready', data: outcome.data, refreshing: false };
      return {
        ...now,
        status: now.status === 'ready' ? 'ready' : 'failed',
        failure: outcome,
        refreshing: false,
      };
    });
    return awaited.current === asked ? undefined : outcome;
  });

  useEffect(() => {
    awaited.current = subject;
    run(subject, false);
    return () => {
      latest.cancel();
      awaited.current = undefined;
      isAsking.current = false;
    };
  }, [subject, run, latest]);

  /**
   * Loads again behind what is shown, without a word if that fails; also the retry after a failure. Gives the answer, unless
   * it was overtaken, or is a failure that shows in place of the data.
   */
  const reload = useStableCallback(() => run(subject, false));
  /** The same for a user who waits for it, with the pull indicator. */
  const refresh = useStableCallback(() => run(subject, true));
  /** Edits the loaded data in place, after an action whose result is known. */
  const setData = useStableCallback((update: (data: Data) => Data) =>
    setState((now) => (now.data === undefined ? now : { ...now, data: update(now.data) })),
  );

  const { status, data, failure, refreshing } = shown;
  useNextChance(
    () => failure !== undefined && !isAsking.current,
    (options) => run(subject, false, options),
    failure !== undefined && isUnheard(failure),
  );

  /** Otherwise it waits for another load, or for good. */
  const isEnabled = setup.enabled !== false;
  return { status, data, failure, refreshing, isEnabled, reload, refresh, setData };
}
