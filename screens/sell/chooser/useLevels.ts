import { useState } from 'react';
import { useLevelOptions } from '#/components/form/route/useLevelOptions';
import { LevelType, routesApi } from '#/core/api/game/routes';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { arrangeLevels, type ChooserOption, parentOf, START, shownLevels, skipChildTypes } from './levels';
import { loadOptions, type OptionList } from './options';

const NAMES: Partial<Record<number, string>> = {
  [LevelType.GoodsType]: '商品类型',
  [LevelType.ChildGoodsType]: '商品子类型',
};

/** The seller's choices at a game's levels, and the options of the current level, never those of another. */
export function useLevels(gameId: string) {
  const [state, setState] = useState(START);
  const { choices, current, visit, walksOn } = state;

  const column = useLoad((options) => call(routesApi.levels, { GameId: gameId }, options), { key: gameId });
  const levels = arrangeLevels(column.data ?? []);
  const shown = shownLevels(levels, state);
  const position = shown.findIndex((level) => level.LevelType === current);

  const { list, panes } = useLevelOptions<ChooserOption, OptionList>({
    column,
    levelType: current,
    async loadOptions(options, isCurrent) {
      const goodsType = choices[LevelType.GoodsType];
      const parentId = parentOf(levels, state, gameId);
      const answer = await loadOptions({ gameId, parentId, level: current, goodsType }, options);
      const isChildless =
        answer.ok && current === LevelType.ChildGoodsType && answer.data.options.length === 0;
      if (isChildless && isCurrent()) setState((now) => skipChildTypes(levels, now));
      return answer;
    },
    key: visit,
  });

  return {
    /** What `RoutePanes` draws. */
    panes: {
      ...panes,
      levels: shown,
      position,
      choices: shown.map((level) => choices[level.LevelType]),
      routeName: NAMES[current] ?? shown[position]?.RouteName,
    },
    /** Every level of the game, whether shown or not. */
    levels,
    state,
    /** The only option, about to be chosen automatically. */
    lone: walksOn && panes.status === 'ready' ? list?.lone : undefined,
    setState,
  };
}
