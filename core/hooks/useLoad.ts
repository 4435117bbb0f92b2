import { useEffect, useRef, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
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
 * an earlier one may not know of a deed. One that failed is tried again at the next chance (`useNextChance`). `isRenewal`
 * says that what it will replace is on show, or that nobody has asked for it: pass it to the calls as `isSilent`. Only a load
 * that takes it is tried again while the user stays, since any other would speak each time.
 *
 *     const detail = useLoad(() => call(shopDetailApi.get, { ShopNumber }), { key: ShopNumber });
 */
export function useLoad<Data>(
  load: (isCurrent: () => boolean, isRenewal: boolean) => Promise<Outcome<Data>>,
  options: LoadOptions = {},
) {
  const subject = subjectOf(options);
  const latest = useLatest();
  const [state, setState] = useState(() => nothingYet<Data>(subject));
  const shown = state.subject === subject ? state : nothingYet<Data>(subject);
  if (shown !== state) setState(shown);
  /** Known at once, also to whatever else begins a load in the same moment. */
  const isAsking = useRef(false);
  /** What nothing has been found of yet. */
  const awaited = useRef<string>(undefined);

  const run = useStableCallback(async (asked: string, refreshing: boolean, isSilent?: boolean) => {
    if (options.enabled === false) return undefined;
    const isLatest = latest.begin();
    const isCurrent = () => isLatest() || awaited.current === asked;
    isAsking.current = true;
    // A failure that is being read stays until there is more to see.
    if (!isSilent)
      setState((now) => ({ ...now, refreshing, status: now.status === 'ready' ? 'ready' : 'loading' }));
    const outcome = await load(isCurrent, isSilent === true || (!refreshing && shown.status === 'ready'));
    if (isLatest()) isAsking.current = false;
    else if (!isCurrent() || !outcome.ok) return undefined;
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
   * Loads again behind what is shown; also the retry after a failure. Gives the answer, unless it was overtaken, or is a
   * failure that shows in place of the data.
   */
  const reload = useStableCallback(() => run(subject, false));
  /** The same, with the pull indicator. */
  const refresh = useStableCallback(() => run(subject, true));
  /** Edits the loaded data in place, after an action whose result is known. */
  const setData = useStableCallback((update: (data: Data) => Data) =>
    setState((now) => (now.data === undefined ? now : { ...now, data: update(now.data) })),
  );

  const { status, data, failure, refreshing } = shown;
  useNextChance(
    () => failure !== undefined && !isAsking.current,
    (isSilent) => run(subject, false, isSilent),
    load.length > 1 && failure !== undefined && isUnheard(failure),
  );

  /** Otherwise it waits for another load, or for good. */
  const isEnabled = options.enabled !== false;
  return { status, data, failure, refreshing, isEnabled, reload, refresh, setData };
}
