import { useState } from 'react';
import { searchRoute } from '#/components/form/route/routeRules';
import { LevelType, routesApi } from '#/core/api/game/routes';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { arrangeLevels, parentOf, START, shownLevels, skipChildTypes } from './levels';
import { loadOptions } from './options';

const NAMES: Partial<Record<LevelType, string>> = {
  [LevelType.GoodsType]: '商品类型',
  [LevelType.ChildGoodsType]: '商品子类型',
};

/** Where the seller stands on the way down a game's levels, with the options of that place and no other. */
export function useLevels(gameId: string) {
  const [state, setState] = useState(START);
  const [search, setSearch] = useState('');
  const { routerData, current, visit, walksOn } = state;

  const column = useLoad(() => call(routesApi.levels, { GameId: gameId }), { key: gameId });
  const levels = arrangeLevels(column.data ?? []);
  const shown = shownLevels(levels, state);

  const list = useLoad(
    async (isCurrent) => {
      const goodsType = routerData[LevelType.GoodsType];
      const parentId = parentOf(levels, state, gameId);
      const answer = await loadOptions({ gameId, parentId, level: current, goodsType });
      const isChildless =
        answer.ok && current === LevelType.ChildGoodsType && answer.data.options.length === 0;
      if (isChildless && isCurrent()) setState((now) => skipChildTypes(levels, now));
      return answer;
    },
    { key: visit },
  );

  const statuses = [column.status, list.status];
  const status =
    (['failed', 'loading'] as const).find((each) => statuses.includes(each)) ?? ('ready' as const);
  const position = shown.findIndex((level) => level.LevelType === current);

  return {
    /** What `RoutePanes` draws. */
    panes: {
      levels: shown,
      position,
      choices: shown.map((level) => routerData[level.LevelType]),
      routeName: NAMES[current] ?? shown[position]?.RouteName,
      options: searchRoute(list.data?.options ?? [], search, current),
      status,
      search,
      setSearch,
      retry() {
        for (const load of [column, list]) if (load.status === 'failed') load.reload();
      },
    },
    /** Every level of the game, whether shown or not. */
    levels,
    state,
    /** The option that is about to be chosen by itself. */
    lone: walksOn && status === 'ready' ? list.data?.lone : undefined,
    setState,
  };
}
