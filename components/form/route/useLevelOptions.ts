import { useState } from 'react';
import type { LevelType } from '#/core/api/game/routes';
import { jointStatus, type Load, type LoadOptions, type LoadStatus, useLoad } from '#/core/hooks/useLoad';
import { type Spelled, searchRoute } from './routeRules';

interface LevelOptions<List> extends LoadOptions {
  /** The load of the levels. Without it, no options show. */
  column: { status: LoadStatus; reload: () => void };
  levelType: LevelType | undefined;
  loadOptions: Load<List>;
}

/** Loads the current level's options, for `RoutePanes`. Never shows those of another level. */
export function useLevelOptions<Option extends Spelled, List extends { options: Option[] }>({
  column,
  levelType,
  loadOptions,
  ...load
}: LevelOptions<List>) {
  const [search, setSearch] = useState('');
  const list = useLoad(loadOptions, load);
  const loads = [column, list];

  return {
    list: list.data,
    panes: {
      options: searchRoute<Option>(list.data?.options ?? [], search, levelType),
      status: load.enabled === false ? ('ready' as const) : jointStatus(loads),
      search,
      setSearch,
      retry() {
        for (const each of loads) if (each.status === 'failed') each.reload();
      },
    },
  };
}
