/*
 * Holds the walk through a game's server levels and loads the options of the level it stands on.
 * The levels come from one load and the options from another, whose parent is the choice one level
 * up. Each choice either moves the walk on or completes the route, whose text it then returns.
 * With a confirmation, candidates picked with the goods' own server in mind replace the plain list
 * of open options.
 */
import { useState } from 'react';
import { routesApi } from '#/core/api/game/routes';
import { forget, forgetUnless, goTo, moveOn, startAt, take, type Walk } from '#/core/catalogue/levelWalk';
import { getRoute } from '#/core/catalogue/queries';
import { useLoad } from '#/core/hooks/useLoad';
import { findGamesInOrder } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import {
  candidatesAroundGoods,
  candidatesByName,
  type GameRouteOption,
  openOptions,
  routeText,
  serverLevels,
} from './routeRules';
import { useLevelOptions } from './useLevelOptions';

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
  /** Keeps the choices at later levels when the user taps the option that is already chosen. */
  keepsLaterChoices?: boolean;
}

interface OfferedServers {
  routeName?: string;
  options: GameRouteOption[];
}

async function getGameOtherWithLevel(
  ParentId: string,
  position: number,
  confirmation?: Confirmation,
  options?: CallOptions,
): Promise<Outcome<OfferedServers>> {
  const answer = await call(routesApi.nodes, { ParentId }, options);
  if (!answer.ok) return answer;
  const all = answer.data?.GameOther ?? [];
  const offer = (offered: GameRouteOption[]) =>
    ({ ok: true, data: { routeName: answer.data?.RouteName ?? undefined, options: offered } }) as const;
  if (!confirmation) return offer(openOptions(all));

  const { qu, lastId = '', goodsTypeId } = confirmation;
  // `qu` is read as one name for each level, joined by "/". For "A/B" at position 1, the expected
  // name is "B".
  const candidates = candidatesByName(all, qu?.split('/')[position]);
  if (candidates) return offer(candidates);

  // The name alone did not settle the candidates, so the goods' own route is fetched to match by
  // id.
  const lookup = await findGamesInOrder([{ LastId: lastId, GoodsTypeId: goodsTypeId }], options);
  if (!lookup.ok) return lookup;
  const goodsRoute = lookup.data[0]?.GameInfo?.GameOther;
  // Without a route to compare with, the level offers nothing. A route that is there but empty
  // offers all the options.
  return offer(goodsRoute ? candidatesAroundGoods(all, answer.data.LevelType, goodsRoute) : []);
}

/** Here, a `Walk` identifies each level by its index. */
type ServerWalk = Walk<GameRouteOption>;

/** Chooses a game's server level by level. Only options loaded for the current level and parent are ever offered. */
export function useRoute({ gameId, enabled = true, confirmation, keepsLaterChoices }: RouteOptions) {
  const [walk, setWalk] = useState<ServerWalk>(() => startAt(0));
  const { current: position, visit } = walk;

  const column = useLoad((options) => getRoute(gameId, options), { key: gameId, enabled });
  const levels = serverLevels(column.data ?? []);
  const places = [...levels.keys()];
  const level = levels[position];

  // The first level has no choice before it, so its parent is the game. Its options therefore load
  // without waiting for the levels.
  const parentId = walk.choices[position - 1]?.Id ?? gameId;
  const { list, panes } = useLevelOptions<GameRouteOption, OfferedServers>({
    column,
    levelType: level?.LevelType,
    loadOptions: (options) => getGameOtherWithLevel(parentId, position, confirmation, options),
    key: [parentId, visit],
    enabled,
  });

  // Skips levels without a choice, so an index in the result matches its level only while no
  // earlier level is unchosen.
  const choicesOf = ({ choices }: ServerWalk) => places.flatMap((place) => choices[place] ?? []);

  function moveTo(next: ServerWalk) {
    setWalk(next);
    panes.setSearch('');
  }

  return {
    ...panes,
    levels,
    position,
    choices: choicesOf(walk),
    text: routeText(choicesOf(walk)),
    routeName: list?.routeName,
    options: level ? panes.options : [],

    /** Returns the route's text if this choice completes it. */
    choose(option: GameRouteOption) {
      // What to forget is settled on the old walk, before `take` records the new choice.
      const kept = keepsLaterChoices ? forgetUnless(places, walk, option) : forget(places, walk);
      const chosen = take(kept, option);
      // A level marked as last ends the route even if more levels follow it. The walk then stays
      // on this level.
      const isComplete = level?.IsLast || position === levels.length - 1;
      moveTo(isComplete ? chosen : moveOn(places, chosen));
      return isComplete ? routeText(choicesOf(chosen)) : undefined;
    },
    openLevel(index: number) {
      moveTo(goTo(walk, index));
      column.reload();
    },
    reset() {
      // Clears the choices, but keeps the other fields as `goTo` returns them.
      moveTo({ ...goTo(walk, 0), choices: {} });
      if (column.status === 'failed') column.reload();
    },
  };
}
