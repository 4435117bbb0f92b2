import { useEffect, useRef, useState } from 'react';
import { hasPassed } from '#/core/dates/spans';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { Failure, Outcome } from '#/core/request/outcome';

/** A request that takes longer has probably lost its line, so news waits for it no further. */
export const PATIENCE_MS = 15_000;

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

interface UnderWay {
  since: number;
  /** What is asked for has changed, or may have, since the load began. */
  isOutdated: boolean;
}

const nothingYet = <Data>(subject: string): Loaded<Data> => ({
  subject,
  status: 'loading',
  refreshing: false,
});

/**
 * Loads on mount and whenever `key` changes; only the latest load takes effect. One that failed is tried again after a
 * login, and as the screen or the app comes to the front. `isRenewal` says that what it will replace is on show: where
 * nobody may be disturbed, pass it to the calls as `isSilent`.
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
  const underWay = useRef<UnderWay>(undefined);
  /** Ends with the latest load, and with the one that it is owed. */
  const answer = useRef<Promise<Outcome<Data> | undefined>>(undefined);

  async function ask(asked: string, refreshing: boolean): Promise<Outcome<Data> | undefined> {
    const isCurrent = latest.begin();
    const mine: UnderWay = { since: Date.now(), isOutdated: false };
    underWay.current = mine;
    setState((now) => ({ ...now, refreshing, status: now.status === 'ready' ? 'ready' : 'loading' }));
    const outcome = await load(isCurrent, !refreshing && shown.status === 'ready');
    if (!isCurrent()) return undefined;
    underWay.current = undefined;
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
    return mine.isOutdated ? run(asked, false) : outcome;
  }

  const run = useStableCallback((asked: string, refreshing: boolean) => {
    answer.current = options.enabled === false ? undefined : ask(asked, refreshing);
    return answer.current;
  });

  useEffect(() => {
    run(subject, false);
    return () => {
      latest.cancel();
      underWay.current = undefined;
    };
  }, [subject, run, latest]);

  /**
   * Loads again behind what is shown; also the retry after a failure. A load that is under way ends first: news comes faster
   * than answers, and what always begins anew never arrives. Gives the last answer, unless it was overtaken.
   */
  const reload = useStableCallback(async () => {
    if (!underWay.current || hasPassed(PATIENCE_MS, underWay.current.since)) return run(subject, false);
    underWay.current.isOutdated = true;
    return answer.current;
  });
  /** Begins anew, with the pull indicator. */
  const refresh = useStableCallback(async () => run(subject, true));
  /** Edits the loaded data in place, after an action whose result is known. */
  const setData = useStableCallback((update: (data: Data) => Data) =>
    setState((now) => (now.data === undefined ? now : { ...now, data: update(now.data) })),
  );

  useNextChance(() => shown.failure !== undefined && !underWay.current, reload);

  const { status, data, failure, refreshing } = shown;
  /** Otherwise it waits for another load, or for good. */
  const isEnabled = options.enabled !== false;
  return { status, data, failure, refreshing, isEnabled, reload, refresh, setData };
}
