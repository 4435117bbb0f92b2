import { useEffect, useState } from 'react';
import type { LevelType } from '#/core/api/game/routes';
import { FeeCalulationClearAllGameNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ask } from './answers';
import { ADDED_SERVICE_LEVEL, type FeeOption, withRoute } from './levels';
import { choose, clearSearch, giveUp, NEW_PICKER, openLevel, reopen, search, shownOptions } from './moves';

const THROTTLE_MS = 1000;

export interface FeePickerHost {
  visible: boolean;
  /** Called for every choice. `endsRoute`: it completes the server route. `isDone`: the sheet can close. */
  selectClick: (option: FeeOption, endsRoute: boolean, isDone: boolean) => void;
  sureClick: () => void;
  /** The user has left the sheet, which clears all choices. */
  closeClick: () => void;
}

export function useFeePicker({ visible, selectClick, sureClick, closeClick }: FeePickerHost) {
  const [picker, setPicker] = useState(NEW_PICKER);
  const { choices, current, wanted } = picker;
  const levels = withRoute(picker.route);
  const latest = useLatest();

  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setPicker(reopen);
  }

  useEffect(() => {
    if (!wanted) return;
    const isCurrent = latest.begin();
    ask(wanted).then(({ complaint, move = giveUp }) => {
      if (!isCurrent()) return;
      if (complaint) ToastUtil.showText(complaint);
      setPicker(move);
    });
    return latest.cancel;
  }, [wanted, latest]);

  const reset = () => setPicker(NEW_PICKER);
  useAppEvent(FeeCalulationClearAllGameNoti, reset);

  const chooseOption = useThrottledPress(
    (option: FeeOption) => {
      const isDone = option.LevelType === ADDED_SERVICE_LEVEL;
      selectClick(option, Boolean(levels.find((level) => level.LevelType === current)?.IsLast), isDone);
      setPicker((now) => choose(now, option));
    },
    THROTTLE_MS,
    // Throttled by position: on a double tap, the next level's option may already lie under the second tap.
    (option) => shownOptions(picker).indexOf(option),
  );

  return {
    ...picker,
    levels,
    isBusy: wanted !== undefined,
    search: (text: string) => setPicker((now) => search(now, text)),
    clearSearch: () => setPicker(clearSearch),

    chooseOption(option: FeeOption) {
      if (!wanted) chooseOption(option);
    },

    openLevel: useThrottledPress(
      (opened: LevelType) => setPicker((now) => openLevel(now, opened)),
      THROTTLE_MS,
      (opened) => opened,
    ),

    reset: useThrottledPress(reset, THROTTLE_MS),

    leave: useThrottledPress(() => {
      reset();
      closeClick();
    }, THROTTLE_MS),

    confirm: useThrottledPress(() => {
      if (choices[ADDED_SERVICE_LEVEL]) return sureClick();
      ToastUtil.showText('您有关键项未选择');
    }, THROTTLE_MS),
  };
}
