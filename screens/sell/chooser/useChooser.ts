import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { LevelType } from '#/core/api/game/routes';
import { publishCheckApi } from '#/core/api/merchant/publishCheck';
import { goTo } from '#/core/catalogue/levelWalk';
import { hasPassed } from '#/core/dates/spans';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useLatest } from '#/core/hooks/useLatest';
import { passRealNameGate } from '#/core/navigation/gates';
import { markFront, pushTitled } from '#/core/navigation/navigate';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { goToPublish } from '#/core/publish/goToPublish';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import type { Refusal } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { type ChooserOption, type ChooserState, chooseOption, DEAL_TYPE_LEVEL, touchOption } from './levels';
import { FAST_SHIPPING, RECYCLING } from './options';
import { type ChosenGame, publishParams } from './publishParams';
import { useLevels } from './useLevels';

const WALK_ON_MS = 200;
const REPEAT_MS = 1000;

/** Each tap cancels what an earlier one still waits for: a check, an answer or an automatic choice. */
export function useChooser(game: ChosenGame) {
  const navigation = useNavigation();
  const { panes, levels, state, setState, lone } = useLevels(game.Id);
  const { mayPublish } = usePublishGate();
  const latest = useLatest();
  const [checkingSince, setCheckingSince] = useState<number>();
  const [refusal, setRefusal] = useState<Refusal>();

  useEffect(() => (checkingSince === undefined ? undefined : ToastUtil.showLoading()), [checkingSince]);

  /** Runs a tap's checks behind the loading indicator, which ends with them. */
  async function check(work: (isNewest: () => boolean) => Promise<unknown>) {
    const isNewest = latest.begin();
    setCheckingSince(Date.now());
    await work(isNewest);
    if (isNewest()) setCheckingSince(undefined);
  }

  function dropCheck() {
    latest.cancel();
    setCheckingSince(undefined);
  }

  async function chooseGoodsType(option: ChooserOption, isNewest: () => boolean) {
    setState((now) => touchOption(levels, now, option));
    const answer = await call(publishCheckApi.mayPublish, { GoodsType: option.Id }, { quiet: true });
    if (!isNewest()) return;
    if (answer.ok) setState((now) => chooseOption(levels, now, option));
    else if (answer.kind === 'refusal' && isFilled(answer.envelope.StatusData?.ResultData))
      setRefusal(answer);
    else toastFailure(answer);
  }

  async function publish(chosen: ChooserState, isWanted: () => boolean) {
    if (!(await passRealNameGate({ isStillThere: isWanted }))) return;
    const params = publishParams(game, levels, chosen);
    const { choices: routerData } = chosen;
    if (routerData[DEAL_TYPE_LEVEL]?.Id === FAST_SHIPPING.Id) {
      return pushTitled('FastShipping', '', { ...params, routerData });
    }
    if (await mayPublish(isWanted)) await goToPublish(params);
  }

  function chooseDealType(option: ChooserOption) {
    if (checkingSince !== undefined && !hasPassed(REPEAT_MS, checkingSince)) return;
    const chosen = chooseOption(levels, state, option);
    setState(chosen);
    if (option.GameName === RECYCLING.GameName) {
      dropCheck();
      return pushTitled('ChooseRecycleGame', '选择回收的游戏');
    }
    const isStillThere = markFront();
    void check((isNewest) => publish(chosen, () => isNewest() && isStillThere()));
  }

  function choose(option: ChooserOption) {
    if (!navigation.isFocused()) return;
    panes.setSearch('');
    if (state.current === DEAL_TYPE_LEVEL) return chooseDealType(option);
    if (state.current === LevelType.GoodsType) {
      return void check((isNewest) => chooseGoodsType(option, isNewest));
    }
    setState(chooseOption(levels, state, option));
  }

  function openLevel(position: number) {
    const level = panes.levels[position];
    if (!level) return;
    dropCheck();
    panes.setSearch('');
    setState((now) => goTo(now, level.LevelType));
  }

  useDelayedEffect(() => lone && choose(lone), WALK_ON_MS, lone !== undefined);

  return {
    panes,
    choose: onFirstTap(choose),
    openLevel,
    refusal,
    closeRefusal: () => setRefusal(undefined),
  };
}
