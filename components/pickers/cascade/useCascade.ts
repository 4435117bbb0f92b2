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
  /** What shows while a load is open. Dropping it goes back to what was there before the tap. */
  pending?: PickerSelection;
  /** The last load has failed. */
  hasFailed?: boolean;
}

/** Runs a load until a request fails or is overtaken; then it gives nothing and asks nothing more. */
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

    const landed = await attempt(load, isCurrent);
    if (!isCurrent()) return;
    if (landed instanceof DeadEnd) {
      cancel(landed.hidesPicker);
      return ToastUtil.showText(landed.message);
    }
    setState((state) => {
      if (!landed) return { settled: state.settled, hasFailed: true };
      // What was typed while the load was open stays in the box.
      const typed = state.pending?.searchText ?? '';
      return { settled: typed === now.searchText ? landed : { ...landed, searchText: typed } };
    });
  }

  const startOver = () => make(reset(config), EMPTY_SELECTION);

  // A redraw of the host must not wipe a choice in progress: only a showing or another game does.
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
    /** There is nothing to choose from, for want of an answer. */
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
