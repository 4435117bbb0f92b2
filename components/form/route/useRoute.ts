import { useState } from 'react';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { routesApi } from '#/core/api/game/routes';
import { getRoute } from '#/core/catalogue/queries';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import {
  candidatesAroundGoods,
  candidatesByName,
  type GameRouteOption,
  openOptions,
  routeText,
  searchRoute,
  serverLevels,
} from './routeRules';

/** The goods whose route the buyer is to confirm. */
interface Confirmation {
  qu?: string;
  lastId?: string;
  goodsTypeId?: string;
}

interface RouteOptions {
  gameId: string;
  enabled?: boolean;
  confirmation?: Confirmation;
  /** Choosing a level's option a second time keeps the choices below it. */
  keepsLaterChoices?: boolean;
}

async function getGameOtherWithLevel(
  ParentId: string,
  position: number,
  confirmation?: Confirmation,
): Promise<Outcome<{ routeName?: string; options: GameRouteOption[] }>> {
  const answer = await call(routesApi.nodes, { ParentId });
  if (!answer.ok) return answer;
  const all = answer.data?.GameOther ?? [];
  const offer = (options: GameRouteOption[]) =>
    ({ ok: true, data: { routeName: answer.data?.RouteName ?? undefined, options } }) as const;
  if (!confirmation) return offer(openOptions(all));

  const { qu, lastId = '', goodsTypeId } = confirmation;
  const candidates = candidatesByName(all, qu?.split('/')[position]);
  if (candidates) return offer(candidates);

  const lookup = await call(gameInfoApi.entries, [{ LastId: lastId, GoodsTypeId: goodsTypeId }]);
  if (!lookup.ok) return lookup;
  const goodsRoute = lookup.data?.[0]?.GameOther;
  return offer(goodsRoute ? candidatesAroundGoods(all, answer.data.LevelType, goodsRoute) : []);
}

/** One pass down a game's server levels. Only options loaded for the current level and parent are ever offered. */
export function useRoute({ gameId, enabled = true, confirmation, keepsLaterChoices }: RouteOptions) {
  const [choices, setChoices] = useState<GameRouteOption[]>([]);
  // Each visit of a level loads its options afresh.
  const [{ position, visit }, setPlace] = useState({ position: 0, visit: 0 });
  const [search, setSearch] = useState('');

  const column = useLoad(() => getRoute(gameId), { key: gameId, enabled });
  const levels = serverLevels(column.data ?? []);
  const level = levels[position];

  const parentId = choices[position - 1]?.Id ?? gameId;
  const list = useLoad(() => getGameOtherWithLevel(parentId, position, confirmation), {
    key: [parentId, visit],
    enabled,
  });

  function moveTo(next: number) {
    setPlace({ position: next, visit: visit + 1 });
    setSearch('');
  }

  const statuses = enabled ? [column.status, list.status] : [];
  const status =
    (['failed', 'loading'] as const).find((each) => statuses.includes(each)) ?? ('ready' as const);

  return {
    levels,
    position,
    choices,
    text: routeText(choices),
    routeName: list.data?.routeName,
    options: level ? searchRoute(list.data?.options ?? [], search, level.LevelType) : [],
    status,
    search,
    setSearch,

    /** Gives the route's text when this choice completes it. */
    choose(option: GameRouteOption) {
      const isKept = keepsLaterChoices && choices[position]?.Id === option.Id;
      const next = isKept ? choices : [...choices.slice(0, position), option];
      setChoices(next);
      if (level?.IsLast || position === levels.length - 1) {
        setSearch('');
        return routeText(next);
      }
      moveTo(position + 1);
      return undefined;
    },
    openLevel(index: number) {
      moveTo(index);
      column.reload();
    },
    reset() {
      setChoices([]);
      moveTo(0);
      if (column.status === 'failed') column.reload();
    },
    retry() {
      for (const load of [column, list]) if (load.status === 'failed') load.reload();
    },
  };
}
