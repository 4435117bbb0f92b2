import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { PickerConfig } from './config';
import { type Move, reset, tapLevel, tapOption } from './moves';
import {
  type CatalogueOption,
  EMPTY_SELECTION,
  isComplete,
  type PickerResult,
  type PickerSelection,
  resultOf,
} from './selection';
import { type Answer, DeadEnd } from './sources';

const THROTTLE_MS = 1000;

export interface PickerHost {
  visible: boolean;
  /** Also called when the picker closes because nothing is left to choose. */
  cancelClick?: () => void;
}

interface State {
  settled: PickerSelection;
  /** Shown while options load. Removing it returns the picker to its state before the tap. */
  pending?: PickerSelection;
  /** The last load has failed. */
  hasFailed?: boolean;
}

/** Runs a load. If a request fails or a newer load begins, sends no more requests and returns `undefined`. */
async function attempt(load: NonNullable<Move['load']>, isCurrent: () => boolean) {
  const abandoned = new Error('The load was abandoned');
  const answer: Answer = async (request) => {
    const outcome = await request;
    if (!outcome.ok || !isCurrent()) throw abandoned;
    return outcome.data;
  };
  try {
    return await load(answer);
  } catch (error) {
    if (error instanceof DeadEnd) return error;
    if (error === abandoned) return undefined;
    throw error;
  }
}

export function useCascade(
  config: PickerConfig,
  { visible, cancelClick }: PickerHost,
  onConfirm: (result: PickerResult) => void,
) {
  const latest = useLatest();
  const [{ settled, pending, hasFailed }, setState] = useState<State>({ settled: EMPTY_SELECTION });
  const [hasHiddenItself, setHiddenItself] = useState(false);
  if (!visible && hasHiddenItself) setHiddenItself(false);

  const isShown = visible && !hasHiddenItself;
  const selection = pending ?? settled;
  const isBusy = pending !== undefined;

  function cancel(hidesAnyway = false) {
    latest.cancel();
    setState((state) => ({ settled: state.settled }));
    if (hidesAnyway || config.hidesItself) setHiddenItself(true);
    cancelClick?.();
  }

  async function make({ now, load }: Move, fallback: PickerSelection) {
    const isCurrent = latest.begin();
    if (!load) return setState({ settled: now });
    setState({ settled: fallback, pending: now });

    const loaded = await attempt(load, isCurrent);
    if (!isCurrent()) return;
    if (loaded instanceof DeadEnd) {
      cancel(loaded.hidesPicker);
      return ToastUtil.showText(loaded.message);
    }
    setState((state) => {
      if (!loaded) return { settled: state.settled, hasFailed: true };
      // Keep the search text that was typed during the load.
      const typed = state.pending?.searchText ?? '';
      return { settled: typed === now.searchText ? loaded : { ...loaded, searchText: typed } };
    });
  }

  const startOver = () => make(reset(config), EMPTY_SELECTION);

  // Start over only when the picker opens or gets another game. A redraw of the parent must not wipe a choice in
  // progress.
  const onShow = useEffectEvent((_gameId?: string) => startOver());
  useEffect(() => {
    if (!isShown) return;
    onShow(config.gameId);
    return latest.cancel;
  }, [isShown, config.gameId, latest]);

  const pressOption = useThrottledPress(
    (option: CatalogueOption) => make(tapOption(config, selection, option), settled),
    config.throttlesOptions ? THROTTLE_MS : 0,
  );
  const pressLevel = useThrottledPress(
    (position: number) => make(tapLevel(config, selection, position), settled),
    config.guardsLevelTaps ? THROTTLE_MS : 0,
  );

  return {
    isShown,
    isBusy,
    /** There is nothing to choose from, because the load has failed. */
    lacksOptions: hasFailed && selection === EMPTY_SELECTION,
    selection,
    startOver,
    cancel: () => cancel(),

    chooseOption(option: CatalogueOption) {
      if (!isBusy) pressOption(option);
    },

    chooseLevel(position: number) {
      if (!(isBusy && config.guardsLevelTaps)) pressLevel(position);
    },

    setSearch(searchText: string) {
      const searched = { ...selection, searchText, isSearching: true };
      setState(isBusy ? { settled, pending: searched } : { settled: searched });
    },

    confirm() {
      if (isBusy) return;
      if (!config.confirmsUnfinished && !isComplete(selection)) return ToastUtil.showText('您有关键项未选择');
      if (config.hidesItself) setHiddenItself(true);
      onConfirm(resultOf(selection));
    },
  };
}
