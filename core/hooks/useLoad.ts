import { useEffect, useRef, useState } from 'react';
import { guardLoad } from '#/core/hooks/guardLoad';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, hasNoAnswer, isRefused, type Outcome } from '#/core/request/outcome';

/** "failed" only while there is nothing to show: a failed reload keeps the data. */
export type LoadStatus = 'loading' | 'failed' | 'ready';

/** One status for several loads that are needed together. */
export function jointStatus(loads: { status: LoadStatus }[]): LoadStatus {
  if (loads.some(({ status }) => status === 'failed')) return 'failed';
  return loads.every(({ status }) => status === 'ready') ? 'ready' : 'loading';
}

export interface LoadOptions {
  /** What is being loaded, as plain data. When it changes, the loaded data is dropped and loading starts over. */
  key?: unknown;
  /** While this is false, nothing is loaded and the status is "loading". */
  enabled?: boolean;
}

export type Load<Data> = (options: CallOptions, isCurrent: () => boolean) => Promise<Outcome<Data>>;

interface Loaded<Data> {
  subject: string;
  status: LoadStatus;
  data?: Data;
  /** The failure of the latest load. */
  failure?: Failure;
  refreshing: boolean;
}

/** The key as a text, so that an inline key with the same content counts as the same. */
export const subjectOf = ({ key, enabled = true }: LoadOptions) => JSON.stringify([key, enabled]);

const nothingYet = <Data>(subject: string): Loaded<Data> => ({
  subject,
  status: 'loading',
  refreshing: false,
});

/**
 * Loads on mount and whenever `key` changes. Shows the first answer, from whichever load. After that only the latest
 * load counts, since an earlier one may lack what the user has changed. A failed load is repeated at the next chance
 * (`useAutoRetry`).
 *
 * Pass the `options` to each `call`, so that loads in the background show no messages.
 *
 *     const detail = useLoad((options) => call(shopDetailApi.get, { ShopNumber }, options), { key: ShopNumber });
 */
export function useLoad<Data>(load: Load<Data>, setup: LoadOptions = {}) {
  const subject = subjectOf(setup);
  const latest = useLatest();
  const [state, setState] = useState(() => nothingYet<Data>(subject));
  const shown = state.subject === subject ? state : nothingYet<Data>(subject);
  if (shown !== state) setState(shown);
  /** A ref, so that another load that begins in the same moment already sees it. */
  const isAsking = useRef(false);
  /** The key, as a text, while it has no data yet. Until then, the answer of any load counts, not only the latest. */
  const awaited = useRef<string>(undefined);

  const run = useStableCallback(async (asked: string, refreshing: boolean, options?: CallOptions) => {
    if (setup.enabled === false) return undefined;
    const isLatest = latest.begin();
    const isCurrent = () => isLatest() || awaited.current === asked;
    const isSilent = options?.isSilent ?? (!refreshing && shown.status === 'ready');
    isAsking.current = true;
    // A silent load changes nothing on the screen until it has data, not even a failure that is shown.
    if (!isSilent)
      setState((now) => ({ ...now, refreshing, status: now.status === 'ready' ? 'ready' : 'loading' }));
    const outcome = await guardLoad(() => load({ ...options, isSilent }, isCurrent));
    if (isLatest()) isAsking.current = false;
    // A silent retry gives way to a load that the user has started. The retry's late answer would replace what the user
    // has filled in by then.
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
   * Loads again in the background, without a message if that fails. While there is no data yet, this is the retry,
   * which does show its failure. Returns the answer. Returns `undefined` if a newer load has replaced this one, or if
   * the failure shows in place of the data.
   */
  const reload = useStableCallback(() => run(subject, false));
  /** As `reload`, but with the pull indicator, for a user who waits for it. */
  const refresh = useStableCallback(() => run(subject, true));
  /**
   * Edits the loaded data in place, after an action whose result is known. Call `setData` before `reload`: a load that
   * is already under way is started again.
   */
  const setData = useStableCallback((update: (data: Data) => Data) => {
    setState((now) => (now.data === undefined ? now : { ...now, data: update(now.data) }));
    // The answer that is on its way may be older than the action.
    if (isAsking.current) void reload();
  });

  const { status, data, failure, refreshing } = shown;
  useAutoRetry(
    () => failure !== undefined && !isAsking.current,
    // A refusal is shown once, not on every return to the screen.
    (options) => run(subject, false, { ...options, quiet: failure !== undefined && isRefused(failure) }),
    failure !== undefined && hasNoAnswer(failure),
  );

  /** If false, this load waits for another one, or is never needed. */
  const isEnabled = setup.enabled !== false;
  return { status, data, failure, refreshing, isEnabled, reload, refresh, setData };
}
